import { StringUtils } from '#common/text/StringUtils.ts';
import type { Label } from '#engine/display/Label.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { LevelCells } from '../records/details.ts';
import { BuildMoreInfoItemSkin } from './BuildMoreInfoItemSkin.ts';
import { setColumns } from './columns.ts';

interface LevelRow {
  readonly cells: LevelCells;
  /** The building has this level. */
  readonly isReached: boolean;
}

/** What a building gives at one of its levels: the level first, the power last. */
export class BuildMoreInfoItemView extends rowOf(BuildMoreInfoItemSkin)<LevelRow> {
  protected override dataChanged(): void {
    const { cellGrp } = this;
    const { cells, isReached } = this.data;
    setColumns(cellGrp, cells.length);
    this.bgDiImg.visible = Number(cells[0]) % 2 === 1;
    this.nowImg.visible = isReached;
    for (const [index, value] of cells.entries()) {
      const text = index === 0 ? 1323 : index === cells.length - 1 ? 1355 : 1324;
      (cellGrp.children[index] as Label).textFlow = StringUtils.formatTextFlow(App.tr(text, value));
    }
  }
}
