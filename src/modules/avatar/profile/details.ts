import { toNumbers } from '#common/cells/pairs.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { AvatarDetailKind } from '#framework/ids/AvatarDetailKind.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { reportMissing } from '#framework/reportMissing.ts';
import { AvatarConfig } from './AvatarConfig.ts';
import type { DetailRow } from './config/rows.ts';

/** What the lord and all that is his can do: the lines of `avatar_details`, and where their values come from. */

/** A section of the details. */
export interface AvatarDetails {
  readonly kind: number;
  readonly title: string;
  readonly list: readonly DetailRow[];
  /** Whether its lines are shown. */
  open: boolean;
}

const titles: Readonly<Record<number, number>> = {
  [AvatarDetailKind.STRENGTH]: 10393,
  [AvatarDetailKind.SOLDIER]: 10394,
  [AvatarDetailKind.RES]: 10395,
  [AvatarDetailKind.CITYDEF]: 10396,
  [AvatarDetailKind.OTHERSUP]: 10397,
};

export const getAvatarDetailTitle = (kind: number): string => (titles[kind] ? App.tr(titles[kind]) : '');

export const getAvatarDetails = (): AvatarDetails[] =>
  [...AvatarConfig.getAvatarDetailsDic()]
    .map(([kind, list]) => ({ kind, title: getAvatarDetailTitle(kind), list, open: false }))
    .sort((a, b) => a.kind - b.kind);

type Value = () => number | undefined;

/** Lines with a rule of their own; all others add up buffs. */
const values: Record<number, Value> = {
  1: () => modelOf(ControllerConst.Avatar)?.getAvatarStrength(),
  6: () => modelOf(ControllerConst.Avatar)?.getArmyStrength(),
  7: () => 0,
};

/** A module brings the lines that only it can work out, by their ids in `avatar_details`. */
export const addDetailValues = (own: Readonly<Record<number, Value>>): void => void assign(values, own);

/** The attribute that a line of the troops is about. */
function attributeOf(line: number): number | undefined {
  if (line >= 8 && line <= 11) return AttrIds.TROOPS;
  if (line >= 12 && line <= 15) return AttrIds.TACTATK;
  return line >= 16 && line <= 19 ? AttrIds.TACTDEF : undefined;
}

export function getAvatarDetailVal(line: number): number {
  const rule = values[line];
  if (rule) return rule() ?? 0;
  const { buff, officertype } = AvatarConfig.getDetail(line) ?? {};
  if (!buff && !officertype) reportMissing(`line ${line} of the lord's details`);
  const buffs = modelOf(ControllerConst.Buff)?.getBuffAddByEffectIds(toNumbers(buff), attributeOf(line)) ?? 0;
  return buffs + (modelOf(ControllerConst.Hero)?.getOfficialAddById(officertype) ?? 0);
}
