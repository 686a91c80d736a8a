import { SystemId } from '#framework/ids/SystemId.ts';
import type { Lord } from '../../core/Lord.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import { beatable } from './defence.ts';
import { shieldOf } from './places.ts';
import { worldOf } from './surroundings.ts';
import { visitors, visits } from './visitors.ts';

/** Seconds from one neighbour who attacks by himself to the next: each comes at another time of the day. */
const rest = 30 * 3600;

/** Newcomers can't be attacked: the world isn't open to them. */
export const isInReach = ({ record, realm }: Lord): boolean => record.lv >= levelToOpen(realm, SystemId.world);

/** Whoever is away is attacked once, however long he stays away. */
function isSpared(lord: Lord): boolean {
  const isStruck = !lord.send && (lord.left?.at ?? 0) < lord.of(visitors).lastFoe;
  return isStruck || shieldOf(lord) > 0 || !isInReach(lord);
}

/** From now on neighbours attack the lord now and then, with no more than he can beat off. */
export function awaitFoes(lord: Lord, seconds = rest): void {
  const { agenda } = worldOf(lord);
  agenda.after(seconds, () => {
    if (!isSpared(lord)) visits.attack(lord, undefined, (army) => beatable(lord, army));
    agenda.goOn(() => awaitFoes(lord));
  });
}
