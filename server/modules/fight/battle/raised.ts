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

/** The same heroes with that many times their power. */
export function scaled(army: Army, times: number): Army {
  const { units } = raised(raised(army, 'attack', times - 1), 'defence', times - 1);
  const more = (troops = 0) => Math.ceil(times * troops);
  return {
    ...army,
    units: units.map((unit) => ({
      ...unit,
      trp: more(unit.trp),
      attributes: { ...unit.attributes, [AttrIds.TROOPS]: more(unit.attributes[AttrIds.TROOPS]) },
    })),
  };
}
