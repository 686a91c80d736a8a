import { toNumbers, toPairList } from '#common/cells/pairs.ts';
import { attrTypeOf, type GearAttr } from '#modules/equip/attributes/gearAttrs.ts';
import { DevicesUpType } from './DevicesConst.ts';
import type { DeviceRow, DeviceStarRow, DeviceSuitRow } from './rows.ts';

/** What devices give and cost. The local server reckons with the same figures that the screens show. */

/** "203,1,12;204,1,9" */
export const attrsIn = (cell: string): GearAttr[] =>
  cell
    .split(';')
    .filter(Boolean)
    .map((entry) => {
      const [attrId = 0, type = 0, value = 0] = toNumbers(entry);
      return { attrId, type: attrTypeOf(type), value };
    });

export function deviceAttrs({ attr, strengadd }: DeviceRow, level: number, starRatio: number): GearAttr[] {
  const steps = toNumbers(strengadd);
  return attrsIn(attr).map((line, at) => ({
    ...line,
    value: (line.value + level * (steps[at] ?? 0)) * (1 + starRatio),
  }));
}

export const starRatio = (row: DeviceStarRow | undefined, star: number): number =>
  toPairList(row?.starpram, true).find(({ k }) => k === star)?.v ?? 0;

/** The price of each star, from the first. */
export const starCosts = (row: DeviceStarRow | undefined): ReadonlyMap<number, string> =>
  new Map(
    (row?.starcost ?? '')
      .split('|')
      .filter(Boolean)
      .map((entry) => {
        const comma = entry.indexOf(',');
        return [Number(entry.slice(0, comma)), entry.slice(comma + 1)];
      }),
  );

/** The level or the stars that each device of a set must have. */
const reachOf = ({ type, level, starlv }: DeviceSuitRow): number => (type === DevicesUpType.Strength ? level : starlv);

/** How many devices count for the set. */
export const countFor = (row: DeviceSuitRow, worn: readonly { readonly lv: number; readonly slv: number }[]): number =>
  worn.filter(({ lv, slv }) => (row.type === DevicesUpType.Strength ? lv : slv) >= reachOf(row)).length;

/** Finds the bonus that counts among those of one kind, from the weakest to the strongest: the last one that is reached. */
export const activeSuit = (
  rows: readonly DeviceSuitRow[],
  worn: readonly { readonly lv: number; readonly slv: number }[],
): DeviceSuitRow | undefined => rows.findLast((row) => countFor(row, worn) >= row.equipnum);
