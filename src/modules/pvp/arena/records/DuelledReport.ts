import type { TroopSums } from '#modules/mail/fights/VersusView.ts';
import type { ArenaFighterVo } from './ArenaFighterVo.ts';

const sum = (fighters: readonly ArenaFighterVo[], troops: (fighter: ArenaFighterVo) => number): number =>
  fighters.reduce((total, fighter) => total + troops(fighter), 0);

/** What the reports of arena, blood war and king's duel have in common: two armies and their troops. */
export abstract class DuelledReport implements TroopSums {
  /** The attackers, or the side of the lord whose report it is. */
  protected abstract readonly own: readonly ArenaFighterVo[];
  abstract readonly df: readonly ArenaFighterVo[];

  getAtkTroops = (): number => sum(this.own, (fighter) => fighter.getTroopsMax());
  getDefTroops = (): number => sum(this.df, (fighter) => fighter.getTroopsMax());
  getAtkLose = (): number => sum(this.own, ({ lost }) => lost);
  getDefLose = (): number => sum(this.df, ({ lost }) => lost);
  getAtkCurTroops = (): number => sum(this.own, ({ trp }) => trp);
  getDefCurTroops = (): number => sum(this.df, ({ trp }) => trp);
}
