import { formatCount } from '#common/text/numbers.ts';
import { BuildActionType } from '#modules/build/build/BuildActionType.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { BuildState } from '#modules/build/build/BuildState.ts';
import { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import type { InfoRow, LevelCells } from '#modules/build/build/records/details.ts';
import { CityWallUtil } from './CityWallUtil.ts';

const { INFO, LVUP, LVUPSPEED, CITYDEFEND, CITYTRAP, CITYTRAPSPEED } = BuildActionType;

/** Names that the table of all levels has columns for. */
const columns = 3;

/** The building of the wall. Its armies and traps belong to the wall's own model. */
export class CityWallBuildVo extends BuildVo {
  override getBuildActionBtns(): BuildActionType[] | undefined {
    const { isLock, isCreated, canUp, state } = this;
    if (isLock || !isCreated) return super.getBuildActionBtns();
    const own = [CITYDEFEND, CityWallUtil.getCwvo()?.getHasTrapMaking() ? CITYTRAPSPEED : CITYTRAP];
    if (canUp !== 1) return [INFO, ...own];
    if (state === BuildState.UPING) return [INFO, LVUPSPEED, ...own];
    return this.isReachMaxLevel() ? [INFO, ...own] : [INFO, LVUP, ...own];
  }

  override getBuildInfoByIntroduction(level: number): InfoRow[] {
    const { helpdefen = 0, trapnum = 0, produce = 0 } = BuildConfig.wall[level] ?? {};
    const values = [helpdefen, trapnum, produce];
    return (this.introduction ?? []).slice(0, columns).map((key, at) => ({ key, value: Number(values[at]) }));
  }

  protected override makeMoreInfo(): LevelCells[] | undefined {
    if (this.introduction?.length !== columns) return undefined;
    return Object.entries(BuildConfig.wall)
      .map(([key, { wall, helpdefen, trapnum, produce }]) => {
        const strength = Math.floor((BuildConfig.data[Number(key)]?.strength ?? 0) * this.strengthPram);
        return [wall, helpdefen, trapnum, produce, formatCount(strength)];
      })
      .sort(([a], [b]) => Number(a) - Number(b));
  }
}
