import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { worldOf } from '../surroundings.ts';
import type { Errand } from './Errand.ts';

/** Stands guard in an ally's city until it is recalled. */
export const guard: Errand = {
  target: ViewDotType.playerCity,
  cost: 'singleFightCost',

  check(lord, { dot, neighbour }) {
    const { alliance } = worldOf(lord);
    if (!alliance) refuse(Reason.noAlliance);
    if (!neighbour || dot.lid !== alliance?.id) refuse(Reason.unknown);
  },

  arrive: (army) => army.stayAs({ state: TaskState.garrison, told: () => ({}), leave() {} }),
};
