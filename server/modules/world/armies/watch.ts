import { TaskState } from '#modules/world/world/WorldEnums.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Army } from '../../fight/battle/Army.ts';
import { fight } from '../../fight/battle/fight.ts';
import { worldOf } from '../surroundings.ts';
import type { FieldArmy } from './FieldArmy.ts';

/** Shares of an army, and what part of the one that is beaten comes. */
const [shares, ease] = [[1, 0.7, 0.5, 0.35, 0.25, 0.15, 0.1], 0.7];

/** The part of a foe's army that comes, so that he is beaten off; nothing if he would be too strong with any. */
export function weakened(foe: Army, isBeaten: (part: Army) => boolean): Army | undefined {
  const part = (share: number) => ({
    ...foe,
    units: foe.units.map((unit) => ({ ...unit, trp: Math.ceil(unit.trp * share) })),
  });
  const share = shares.find((each) => isBeaten(part(each)));
  return share === undefined ? undefined : part(share * ease);
}

/** The same for a foe whom an army of the lord meets where it stands guard. */
export const weakerThan = ({ lord, army }: FieldArmy, foe: Army): Army | undefined =>
  weakened(foe, (part) => !fight(lord.realm, part, army).won);

/** Whoever is away is spared after the first foe. */
const isSpared = (lord: Lord): boolean => !lord.send && (lord.left?.at ?? 0) < worldOf(lord).lastRaid;

/**
 * Foes come now and then to where an army stands guard, as long as it does. `raid` brings one, and tells whether anybody has
 * come; `rest` are the seconds between two of them.
 */
export function keepWatch(army: FieldArmy, raid: () => boolean, rest = 1800): void {
  const { lord } = army;
  const world = worldOf(lord);
  world.agenda.after(rest, () => {
    if (army.state !== TaskState.garrison) return;
    if (!isSpared(lord) && raid()) world.lastRaid = world.agenda.now;
    world.agenda.goOn(() => keepWatch(army, raid, rest));
  });
}
