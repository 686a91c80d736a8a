import { StringUtils } from '#common/text/StringUtils.ts';
import type { Label } from '#engine/display/Label.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { LevelCells } from '../records/details.ts';
import { BuildMoreInfoItemSkin } from './BuildMoreInfoItemSkin.ts';
import { setColumns } from './columns.ts';

/** What a building gives at one of its levels: the level first, the power last. */
export class BuildMoreInfoItemView extends rowOf(BuildMoreInfoItemSkin)<LevelCells> {
  protected override dataChanged(): void {
    const { data, cellGrp } = this;
    setColumns(cellGrp, data.length);
    this.bgDiImg.visible = Number(data[0]) % 2 === 1;
    for (const [index, value] of data.entries()) {
      const text = index === 0 ? 1323 : index === data.length - 1 ? 1355 : 1324;
      (cellGrp.children[index] as Label).textFlow = StringUtils.formatTextFlow(App.tr(text, value));
    }
  }
}
