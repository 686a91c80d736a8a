/** What is proposed to a lord who does nothing. */

import { toNumbers } from '#common/cells/pairs.ts';
import { assign } from '#engine/assign.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { reportMissing } from '#framework/reportMissing.ts';
import type { FreeRow } from '#modules/avatar/profile/config/rows.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';

/** The conditions of a hint. */
export const TaskFreeGuide = {
  sowar_create: 1,
  sowar_free: 2,
  infantry_create: 3,
  infantry_free: 4,
  archer_create: 5,
  archer_free: 6,
  schemer_create: 7,
  schemer_free: 8,
  tnoly_create: 9,
  tnoly_research: 10,
  tnoly_free: 11,
  production_create: 12,
  production_free: 13,
  buyhero_unlock: 14,
  buyhero_free: 15,
  hospital_create: 16,
  hospital_have: 17,
  hospital_free: 18,
} as const;

const building = (id: number) => modelOfCity().getBuildDataById(id);
const stands = (id: number) => () => building(id)?.isCreated;

type Conditions = Readonly<Record<number, () => unknown>>;

const conditions: Record<number, () => unknown> = {
  [TaskFreeGuide.sowar_create]: stands(BuildId.SOWAR),
  [TaskFreeGuide.infantry_create]: stands(BuildId.INFANTRY),
  [TaskFreeGuide.archer_create]: stands(BuildId.ARCHER),
  [TaskFreeGuide.schemer_create]: stands(BuildId.SCHEMER),
  [TaskFreeGuide.tnoly_create]: stands(BuildId.TECHNOLOGY),
  [TaskFreeGuide.production_create]: stands(BuildId.SMELTERY),
  [TaskFreeGuide.buyhero_unlock]: () => !building(BuildId.HEROS)?.isLock,
  // The reverse of the other buildings' conditions.
  [TaskFreeGuide.hospital_create]: () => !building(BuildId.HOSPITAL)?.isCreated,
};

/** A module brings the conditions that only it can tell of. */
export const addIdleConditions = (own: Conditions): void => void assign(conditions, own);

/** One that nobody has brought holds. */
export const conditionOf = (code: number): (() => unknown) =>
  conditions[code] ?? reportMissing(`condition ${code} of the idle hints`) ?? (() => true);

const holds = ({ condition }: FreeRow): boolean => toNumbers(condition, ';').every((code) => conditionOf(code)());

/** Draws by weight until a row's conditions hold. */
export function drawIdleHint(rows: readonly FreeRow[]): FreeRow | undefined {
  if (rows.length === 0) return undefined;
  let rest = Math.ceil(Math.random() * rows.reduce((sum, { weig1 }) => sum + weig1, 0));
  const drawn = rows.find(({ weig1 }) => {
    rest -= weig1;
    return rest <= 0;
  });
  return !drawn || holds(drawn) ? drawn : drawIdleHint(rows.filter((row) => row !== drawn));
}
