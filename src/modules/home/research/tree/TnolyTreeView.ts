import { lightUp, noteLevel } from '#common/growth/growth.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ScienceConfig } from '../ScienceConfig.ts';
import type { TnolyController } from '../TnolyController.ts';
import { TnolyKind } from '../TnolyKind.ts';
import { TnolyUtils } from '../TnolyUtils.ts';
import { TnolysGroup, type TreeRow } from './TnolysGroup.ts';
import { TnolyTreeSkin } from './TnolyTreeSkin.ts';

/** One tree of studies. It opens with its kind, or with a study and true to begin there. */
export class TnolyTreeView extends viewOf(TnolyTreeSkin)<TnolyController> {
  private kind: TnolyKind = TnolyKind.CITY;

  override open(id: number, isScience = false): void {
    super.open();
    const science = isScience ? ScienceConfig.getScienceById(id) : undefined;
    this.kind = science?.type ?? (id as TnolyKind);
    this.updateByModel();
    if (science) this.treeList.itemList.scrollToIndex(science.row);
  }

  override updateByModel(): void {
    this.dlg.title = TnolyUtils.getTnolyClassifyStr(this.kind);
    const rows = ScienceConfig.getTnolyTreeByKind(this.kind);
    this.treeList.refreshList(rows.map((list, index): TreeRow => ({ list, nxt: rows[index + 1]?.length ?? 0 })));
    for (const [row, list] of rows.entries())
      for (const [at, { id }] of list.entries())
        if (noteLevel(this, id, this.controller.model.getTnolyLv(id))) this.lightNode(row, at);
  }

  private lightNode(row: number, at: number): void {
    const shown = this.treeList.itemList.rowAt(row);
    if (shown instanceof TnolysGroup) lightUp(shown.pictureAt(at));
  }

  override close(): void {
    super.close();
    this.treeList.refreshList([]);
  }
}
