import { formatCount, formatPercent } from '#common/text/numbers.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import type { InfoRow, LevelCells } from '#modules/build/build/records/details.ts';

const percent = (share: number): string | number => (share > 0 ? formatPercent(share) : 0);

/** The building of the prison. Who lies there is the prison's own model's. */
export class PrisonBuildVo extends BuildVo {
  override getBuildInfoByIntroduction(level: number): InfoRow[] {
    const { captive = 0, labour = 0, capparm = 0, escapeparm = 0 } = BuildConfig.getJailDataByLv(level) ?? {};
    const values = [captive, labour, percent(capparm), percent(escapeparm)];
    return (this.introduction ?? []).slice(0, values.length).map((key, at) => ({ key, value: values[at] ?? 0 }));
  }

  protected override makeMoreInfo(): LevelCells[] {
    return Object.entries(BuildConfig.jail)
      .map(([key, { level, captive, labour, capparm, escapeparm }]) => [
        level,
        formatCount(captive),
        formatCount(labour),
        percent(capparm),
        percent(escapeparm),
        formatCount(Math.floor((BuildConfig.data[Number(key)]?.strength ?? 0) * this.strengthPram)),
      ])
      .sort(([a], [b]) => Number(a) - Number(b));
  }
}
