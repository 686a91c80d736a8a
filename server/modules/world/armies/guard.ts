import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { DotRecord } from '#modules/world/world/records/wire.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import type { Army, Outcome } from '../../fight/battle/Army.ts';
import { armyOf, isNeighbourCity } from '../neighbours.ts';
import { dotOf } from '../places.ts';
import { fileReport } from '../reports.ts';
import { worldOf } from '../surroundings.ts';
import type { Errand } from './Errand.ts';
import type { FieldArmy } from './FieldArmy.ts';
import { keepWatch, weakerThan } from './watch.ts';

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

/** The nearest one who is no ally of the city. */
function neighbourComes(army: FieldArmy): boolean {
  const { lord, target } = army;
  const city = worldOf(lord).land.nearest(
    target.dot,
    (each) => isNeighbourCity(each) && each.dot.lid !== target.dot.lid,
  );
  const foe = city?.neighbour && weakerThan(army, armyOf(lord, city.neighbour));
  if (foe) standGuard(army, foe, city.dot);
  return !!foe;
}

/** A foe strikes where the army stands guard. Its lord reads how it went; beaten, it comes home. */
export function standGuard(army: FieldArmy, foe: Army, from: DotRecord): Outcome {
  const { lord, target } = army;
  const battle = army.defend(foe);
  fileReport(lord, { kind: 'defence', dot: dotOf(lord, target), from, foe, battles: [battle] });
  if (battle.won) army.goHome();
  return battle;
}
