import { AttrIds } from '#framework/ids/AttrIds.ts';
import type { Army } from './Army.ts';

const attributes = {
  attack: [AttrIds.PHYATK, AttrIds.TACTATK],
  defence: [AttrIds.PHYDEF, AttrIds.TACTDEF],
} as const;

/** An army that is stronger in some battles only, by a share of 1. */
export function raised(army: Army, what: keyof typeof attributes, share: number): Army {
  const units = army.units.map((unit) => {
    const raise = attributes[what].map((id) => [id, (unit.attributes[id] ?? 0) * (1 + share)]);
    return { ...unit, attributes: { ...unit.attributes, ...Object.fromEntries(raise) } };
  });
  return { ...army, units };
}
