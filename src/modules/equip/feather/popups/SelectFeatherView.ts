import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { SelectArtifactViewSkin } from '../../widgets/SelectArtifactViewSkin.ts';
import { FeatherConfig } from '../FeatherConfig.ts';
import { FeatherItemType, FeatherShowType, FeatherSortType } from '../FeatherConst.ts';
import type { FeatherController } from '../FeatherController.ts';
import { storeGrid } from '../icons/FeatherStoreItem.ts';
import type { FeatherVo } from '../records/FeatherVo.ts';
import type { SoulVo } from '../records/SoulVo.ts';

/** All wings or all souls, of which the player chooses one. */
export class SelectFeatherView extends viewOf(SelectArtifactViewSkin('', storeGrid))<FeatherController> {
  /** `who`: the hero who is to get wings, or the uid of the wings whose `socket` is to get a soul. */
  override open(kind: FeatherItemType, who: number | string, socket?: number): void {
    super.open();
    const { model } = this.controller;
    const isWings = kind === FeatherItemType.Feather;
    const things = model.sortFeather<FeatherVo | SoulVo>(
      isWings ? model.getFeatherVos() : model.getSoulVos(),
      FeatherSortType.w_back,
    );
    this.dlg.title = App.tr(isWings ? 20740 : 20741);
    this.list.refreshList(
      things.map((vo) => ({
        vo,
        callBack: () => FeatherConfig.openDetailView(vo, FeatherShowType.operate, who, socket),
      })),
    );
    this.emptyGp.visible = things.length === 0;
  }
}
