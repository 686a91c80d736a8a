import { BuildCDType } from '../BuildCDType.ts';
import { BuildConfig } from '../BuildConfig.ts';
import { featureOf } from '../features.ts';
import type { BuildVo } from '../records/BuildVo.ts';

/** A work of a building: seconds left, and seconds in all. */
export interface Work<Building extends BuildVo> {
  readonly kind: BuildCDType;
  readonly icon: string;
  left(building: Building): number;
  total(building: Building): number;
}

const growth: Work<BuildVo> = {
  kind: BuildCDType.LVUP,
  icon: 'icon/hammer',
  left: (building) => building.getUpLeftTime(),
  total: ({ level, id }) => BuildConfig.getBuildUpTime(level + 1, id),
};

/** All that a building can work on; the work on itself comes first. */
const worksOf = (building: BuildVo): Work<BuildVo>[] => [growth, featureOf(building)?.work].filter((work) => !!work);

export const workOf = (building: BuildVo, kind: BuildCDType): Work<BuildVo> =>
  worksOf(building).find((work) => work.kind === kind) ?? growth;

/** What runs in a building now. */
export const runningIn = (building: BuildVo): BuildCDType[] =>
  worksOf(building).flatMap((work) => (work.left(building) > 0 ? work.kind : []));
