import { viewOf } from '#framework/view/BaseUiView.ts';
import { ScienceConfig } from '../ScienceConfig.ts';
import type { TnolyController } from '../TnolyController.ts';
import { TnolyKind } from '../TnolyKind.ts';
import { TnolyUtils } from '../TnolyUtils.ts';
import type { TreeRow } from './TnolysGroup.ts';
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
  }

  override close(): void {
    super.close();
    this.treeList.refreshList([]);
  }
}
