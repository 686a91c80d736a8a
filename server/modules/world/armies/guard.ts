import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { DotRecord } from '#modules/world/world/records/wire.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { meetEnemy } from '../../chat/social.ts';
import type { Army, Outcome } from '../../fight/battle/Army.ts';
import { passTowers } from '../../league/towers.ts';
import { challenge, keepWatch, way } from '../foes.ts';
import { dotOf } from '../places.ts';
import { fileReport } from '../reports.ts';
import { worldOf } from '../surroundings.ts';
import type { Errand } from './Errand.ts';
import type { FieldArmy } from './FieldArmy.ts';
import { after } from './troops.ts';

/** Stands guard in an ally's city until it is recalled. */
export const guard: Errand = {
  target: ViewDotType.playerCity,
  cost: 'singleFightCost',

  check(lord, { dot, neighbour }) {
    const { alliance } = worldOf(lord);
    if (!alliance) refuse(Reason.noAlliance);
    if (!neighbour || dot.lid !== alliance?.id) refuse(Reason.unknown);
  },

  arrive(army) {
    army.stayAs({ state: TaskState.garrison, told: () => ({}), leave() {} });
    keepWatch(army, () => neighbourComes(army));
  },
};

function neighbourComes(army: FieldArmy): boolean {
  const { lord, state } = army;
  const foe = challenge(army);
  foe?.march.walk(TaskState.go, way, () => {
    foe.army = passTowers(lord, foe.march, foe.army).left;
    if (army.state === state) foe.army = after(foe.army, standGuard(army, foe.army, foe.place.dot).attacker);
    foe.goHome();
  });
  return !!foe;
}

/** A foe strikes where the army stands guard. Its lord reads how it went; beaten, it comes home. */
export function standGuard(army: FieldArmy, foe: Army, from: DotRecord): Outcome {
  const { lord, target } = army;
  const battle = army.defend(foe);
  if (foe.id) meetEnemy(lord, foe.id);
  fileReport(lord, { kind: 'defence', dot: dotOf(lord, target), from, foe, battles: [battle] });
  if (battle.won) army.goHome();
  return battle;
}
