import { showDetail } from '#common/items/icons/showDetail.ts';
import { cabinet } from '#common/lists/shelves.ts';
import { button, buttonList, leadButton } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { readable } from '#common/text/templates.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { DepotPlace, type Stored } from '../../widgets/DepotPlace.ts';
import { leaveForWorkshop } from '../../widgets/leaveForWorkshop.ts';
import { FeatherConfig } from '../FeatherConfig.ts';
import { FeatherItemType, FeatherShowType } from '../FeatherConst.ts';
import type { FeatherController } from '../FeatherController.ts';
import type { FeatherVo } from '../records/FeatherVo.ts';
import type { SoulVo } from '../records/SoulVo.ts';

const { Feather, Soul } = FeatherItemType;

const FeatherStoreSkin = skin(
  { width: '100%', height: '100%' },
  buttonList('storeTabs', {
    tabType: TabType.SECTAB,
    names: [tr(20725), tr(20734)],
    views: [Feather, Soul],
    at: [38, 174, 564, 54],
  }),
  group('cabinetGp', whole, cabinet('storeList', { row: DepotPlace, top: 238, bottom: 138 })),
  emptyNote(
    'noWings',
    { scene: 'goods', title: tr(20731), line: tr(20762) },
    leadButton('drawBtn', { label: tr(20764), to: ViewMapingIndex.FeatherBuy }),
  ),
  emptyNote(
    'noSouls',
    { scene: 'goods', title: tr(20732), line: tr(20763) },
    leadButton('drawSoulsBtn', { label: tr(20764), to: ViewMapingIndex.FeatherBuy }),
  ),
  footer(
    84,
    label('roomLb', { at: [24, 8, 326, 34], look: 'night b' }),
    label({ at: [24, 42, 326, 28], look: 'night x muted', text: tr(20730) }),
    footButtons(12, button('operateBtn', { colour: 'jade', label: tr(20729) })),
  ),
);

/** The wings and souls that are not in use, and the items that feed souls. */
export class FeatherStoreView extends viewOf(FeatherStoreSkin)<FeatherController> {
  protected override childrenCreated(): void {
    this.storeTabs.on('change', () => {
      this.updateView();
      this.storeList.scrollToTop();
    });
    this.operateBtn.on('tap', () => leaveForWorkshop(ViewConst.FeatherMain, ProResolveCategroy.feather));
  }

  override open(kind: FeatherItemType = Feather): void {
    super.open();
    this.storeTabs.openSeclect(kind);
    this.updateView();
  }

  override updateByModel(): void {
    this.updateView();
  }

  private updateView(): void {
    const { model } = this.controller;
    const showsWings = this.storeTabs.getCurView() === Feather;
    const items = showsWings ? [] : (modelOf(ControllerConst.Pack)?.getFeatherEXPItems() ?? []);
    const things = model.sortFeather<FeatherVo | SoulVo>(
      showsWings ? model.getStoreFeatherVos() : model.getStoreSoulVos(),
    );
    const cells: Stored[] = [
      ...items.map(({ id, c }) => ({ id, count: c, show: () => showDetail(id) })),
      ...things.map((vo) => ({
        id: vo.id,
        uid: vo.uid,
        show: () => FeatherConfig.openDetailView(vo, FeatherShowType.operateJump),
      })),
    ];
    const limit = FeatherConfig.getStoreLimit(showsWings ? Feather : Soul);
    this.storeList.refreshList(cells);
    this.roomLb.textFlow = readable(App.tr(20733, App.tr(cells.length <= limit ? 1419 : 1420, cells.length), limit));
    this.noWings.visible = showsWings && cells.length === 0;
    this.noSouls.visible = !showsWings && cells.length === 0;
    this.cabinetGp.visible = cells.length > 0;
  }
}
