import { commonList } from '#common/lists/nodes.ts';
import { fullDlg } from '#common/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { FeatherConfig } from '../FeatherConfig.ts';
import { FeatherItemType, FeatherShowType, FeatherSortType } from '../FeatherConst.ts';
import type { FeatherController } from '../FeatherController.ts';
import { storeGrid } from '../icons/FeatherStoreItem.ts';
import type { FeatherVo } from '../records/FeatherVo.ts';
import type { SoulVo } from '../records/SoulVo.ts';

const SelectFeatherSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    {},
    commonList('list', { ...storeGrid, ...between(120, 0) }),
    label('emptyLb', { at: [38, 480, 564, 40], look: 'c h muted' }),
  ),
);

/** All wings or all souls, of which the player chooses one. */
export class SelectFeatherView extends viewOf(SelectFeatherSkin)<FeatherController> {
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
    Object.assign(this.emptyLb, { text: App.tr(isWings ? 20731 : 20732), visible: things.length === 0 });
  }
}
