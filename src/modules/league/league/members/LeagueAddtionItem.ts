import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { columnOf, columnWidth, jobRowSkin } from './jobTable.ts';

const value = <const Name extends string>(name: Name, job: number) =>
  label(name, { left: columnOf(job), top: 0, width: columnWidth, height: 50, look: 'c s good b' });

const LeagueAddtionItemSkin = jobRowSkin(
  value('addLabel1', 1),
  value('addLabel2', 2),
  value('addLabel3', 3),
  value('addLabel4', 4),
);

/** How much each job raises an attribute. */
export class LeagueAddtionItem extends rowOf(LeagueAddtionItemSkin)<number> {
  protected override dataChanged(): void {
    this.nameLb.text = AttrConfig.getAttrDBData(this.data)?.name ?? '';
    this.stripe.visible = this.index % 2 === 1;
    for (const job of [1, 2, 3, 4] as const)
      this[`addLabel${job}`].text = `+${LeagueConfig.getAddValue(job, this.data)}`;
  }
}
