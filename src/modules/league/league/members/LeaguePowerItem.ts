import { image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { columnOf, columnWidth, jobRowSkin } from './jobTable.ts';

const tick = <const Name extends string>(name: Name, job: number) =>
  image(name, { source: 'ui/met', left: columnOf(job) + (columnWidth - 30) / 2, centerY: 0, width: 30 });

const LeaguePowerItemSkin = jobRowSkin(tick('tick1', 1), tick('tick2', 2), tick('tick3', 3), tick('tick4', 4));

/** Which jobs have a right. */
export class LeaguePowerItem extends rowOf(LeaguePowerItemSkin)<number> {
  protected override dataChanged(): void {
    this.nameLb.text = LeagueConfig.getPowerNameById(this.data) ?? '';
    this.stripe.visible = this.index % 2 === 1;
    for (const job of [1, 2, 3, 4] as const) this[`tick${job}`].visible = LeagueConfig.isPower(job, this.data) === 1;
  }
}
