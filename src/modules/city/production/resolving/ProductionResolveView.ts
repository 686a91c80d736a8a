import { sumListItem } from '#common/cells/pairs.ts';
import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { FeatherConst } from '#modules/equip/feather/FeatherConst.ts';
import { ProductionConfig } from '../ProductionConfig.ts';
import { ProductionConst } from '../ProductionConst.ts';
import { refundsOf, type Selection } from '../refunds.ts';
import { itemsIn, piecesIn } from './ownedThings.ts';

const ProductResolveSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(9098) },
    windowMiddle(
      'midGrp',
      {},
      label('countLb', { width: 524, look: 'c lines' }),
      rowGroup('refunds', {
        row: CommIconRender,
        flow: 'tile',
        width: 524,
        gap: 8,
        gapY: 8,
        rowWidth: 124,
        rowHeight: 136,
        align: 'center',
      }),
      label('shareLb', { width: 524, look: 'c s muted lines' }),
    ),
    windowButtons(
      button('cancelBtn', { colour: 'blue', label: tr(9092) }),
      button('okBtn', { colour: 'red', label: tr(9096) }),
    ),
  ),
);

/** The part of what was spent on them that comes back. */
function shareText(category: ProResolveCategroy): string {
  if (category === ProResolveCategroy.book) return App.tr(9080, ProductionConfig.getReturnPercent('splitReturnBook'));
  return category === ProResolveCategroy.equip ? App.tr(9082, ProductionConfig.getReturnPercent('splitReturn')) : '';
}

/** Tells what comes of the chosen things, and takes them apart. */
export class ProductionResolveView extends viewOf(ProductResolveSkin) {
  private selection: Selection = new Map();
  private category: ProResolveCategroy = ProResolveCategroy.item;

  protected override childrenCreated(): void {
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.okBtn.on('tap', () => {
      this.send();
      App.ViewManager.closeView(this);
    });
  }

  override open(selection: Selection, category: ProResolveCategroy): void {
    super.open();
    this.selection = selection;
    this.category = category;
    const isWings = category === ProResolveCategroy.feather;
    const amount = [...selection.values()].reduce((total, each) => total + each, 0);
    const share = shareText(category);
    const refunds = isWings ? [] : sumListItem(refundsOf(category)(selection));
    this.countLb.text = isWings ? App.tr(20759) : App.tr(9073, formatCount(amount));
    this.refunds.data = ItemConfig.getDropsData2(refunds);
    this.refunds.visible = refunds.length > 0;
    assign(this.shareLb, { text: share, visible: share !== '' });
    fitWindow(this.dlg, this.midGrp);
  }

  private send(): void {
    const { selection, category } = this;
    const { PRODUCTION_DECOMPOSE_REQ } = ProductionConst;
    if (category === ProResolveCategroy.feather)
      this.applyControllerFunc(ControllerConst.Feather, FeatherConst.FEATHER_RESLOVED_REQ, piecesIn(selection));
    else if (category === ProResolveCategroy.item)
      this.applyFunc(PRODUCTION_DECOMPOSE_REQ, category, itemsIn(selection));
    else this.applyFunc(PRODUCTION_DECOMPOSE_REQ, category, piecesIn(selection), itemsIn(selection));
  }
}
