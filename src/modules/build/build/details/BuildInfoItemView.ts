import { formatCount } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { InfoRow } from '../records/details.ts';
import { BuildInfoItemSkin } from './BuildInfoItemSkin.ts';

/** One thing that a building gives at its level. */
export class BuildInfoItemView extends rowOf(BuildInfoItemSkin)<InfoRow> {
  protected override dataChanged(): void {
    const { key, value = '', isSuburbOutput = false } = this.data;
    const text = typeof value === 'number' ? formatCount(value) : value;
    const isHourly = isSuburbOutput && typeof value === 'number';
    this.descLb.textFlow = StringUtils.formatTextFlow(App.tr(1354, key));
    this.numLb.textFlow = StringUtils.formatTextFlow(App.tr(isHourly ? 1387 : 1353, text));
  }
}
