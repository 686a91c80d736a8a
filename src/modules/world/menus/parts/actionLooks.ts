/*
 * Holds two constant tables, keyed by action, from which `WorldDotMenuBtn.setBtnData` dresses a
 * button. `looks` must have an entry for every action or the types fail, while an action absent
 * from `itemOfAction` simply uses up no item and shows no stock.
 */
import type { Medal } from '#common/bars/RoundSign.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { WorldActionType as Action } from '../../world/WorldEnums.ts';

/** What attacks is red, what is done at once jade or gold, what only shows something blue. */
type Look = readonly [icon: string, text: number, medal: Medal];

/**
 * The order within an entry counts, since the button unpacks it by position. The number goes to
 * `App.tr`, and the medal becomes part of a picture's name, `ui/medal-red` for instance, so a new
 * colour needs its picture. `attack` and `goAttack` look the same to the player, as do `check` and
 * `gain`, yet a tap still reports which of the two it was.
 */
export const looks: Readonly<Record<Action, Look>> = {
  [Action.attack]: ['icon/attack', 21370, 'red'],
  [Action.goAttack]: ['icon/attack', 21370, 'red'],
  [Action.teamAtk]: ['icon/army', 21371, 'red'],
  [Action.loar]: ['icon/crown', 21372, 'lake'],
  [Action.detect]: ['icon/scout', 21373, 'lake'],
  [Action.protect]: ['icon/shieldPeace', 21374, 'jade'],
  [Action.signName]: ['icon/edit', 21375, 'violet'],
  [Action.backCity]: ['icon/palace', 21376, 'lake'],
  [Action.BuildDecorate]: ['icon/firework', 21377, 'violet'],
  [Action.detail]: ['icon/info', 21378, 'lake'],
  [Action.occupy]: ['icon/flag', 21379, 'gold'],
  [Action.retreat]: ['icon/retreat', 21380, 'lake'],
  [Action.check]: ['icon/search', 21381, 'lake'],
  [Action.gain]: ['icon/search', 21381, 'lake'],
  [Action.garrison]: ['icon/camp', 21382, 'jade'],
  [Action.battleGround]: ['icon/swords', 21383, 'red'],
  [Action.goBack]: ['icon/retreat', 21384, 'lake'],
  [Action.collect]: ['icon/gather', 21385, 'jade'],
  [Action.getRes]: ['icon/chest', 21386, 'lake'],
  [Action.saveRes]: ['icon/warehouse', 21387, 'gold'],
  [Action.build]: ['icon/hammer', 21388, 'gold'],
  [Action.migration]: ['icon/castle', 21389, 'gold'],
  [Action.migrationRandom]: ['icon/dice', 21390, 'lake'],
  [Action.dongZhuoCall]: ['icon/drum', 21391, 'violet'],
  [Action.dissolve]: ['icon/banner', 21392, 'red'],
  [Action.target]: ['icon/target', 21393, 'lake'],
  [Action.addSpeedPer25]: ['icon/speedup', 21394, 'jade'],
  [Action.addSpeedPer50]: ['icon/speedup', 21395, 'gold'],
};

/** The item that an action uses up. */
export const itemOfAction: Readonly<Partial<Record<Action, number>>> = {
  [Action.migration]: ItemIds.HIGH_MIGRATION,
  [Action.migrationRandom]: ItemIds.LOW_MIGRATION,
  [Action.addSpeedPer25]: ItemIds.FAST_MOVE,
  [Action.addSpeedPer50]: ItemIds.FASTER_MOVE,
};
