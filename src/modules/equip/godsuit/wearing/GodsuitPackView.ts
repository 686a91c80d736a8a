import { askPrice } from '#common/alerts/askPrice.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { cabinet } from '#common/lists/shelves.ts';
import { button, leadButton } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { readable } from '#common/text/templates.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { Toast } from '#common/tips/Toast.ts';
import { assign } from '#engine/assign.ts';
import { emptyNote, price } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { DepotPlace } from '../../widgets/DepotPlace.ts';
import { leaveForWorkshop } from '../../widgets/leaveForWorkshop.ts';
import { reached } from '../../widgets/reached.ts';
import { GodsuitConfig } from '../GodsuitConfig.ts';
import { GodsuitConst } from '../GodsuitConst.ts';
import type { GodsuitController } from '../GodsuitController.ts';

const GodsuitPackSkin = skin(
  { width: '100%', height: '100%' },
  group('cabinetGp', whole, cabinet('list', { row: DepotPlace, top: 176, bottom: 182 })),
  emptyNote(
    'emptyGp',
    { scene: 'goods', title: tr(21081), line: tr(21082) },
    leadButton('teamWarBtn', { label: tr(21083), play: [SystemId.teamWar, ViewConst.TeamwarMainView] }),
  ),
  footer(
    128,
    label('roomLb', { at: [24, 10, 250, 34], look: 'c night b' }),
    price('priceLb', { at: [294, 10, 250, 34], align: 'center' }),
    footButtons(
      18,
      button('resolveBtn', { colour: 'blue', label: tr(7216) }),
      button('expandBtn', { colour: 'jade', label: tr(21071) }),
    ),
  ),
);

/** The tip for a bag that can't become larger. */
const noMoreRoom = 783;

/** The spare pieces, and the room for them. */
export class GodsuitPackView extends viewOf(GodsuitPackSkin)<GodsuitController> {
  protected override childrenCreated(): void {
    this.resolveBtn.on('tap', () => leaveForWorkshop(ViewConst.GodsuitMainView, ProResolveCategroy.godsuit, 10629));
    this.expandBtn.on('tap', this.expand, this);
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    const [pieces, room] = [model.getPackList(), GodsuitConfig.getLimitVolume(model.num ?? 0) ?? 0];
    const cost = GodsuitConfig.getPackCost(model.num ?? 0);
    this.list.refreshList(
      pieces.map((piece) => ({
        id: piece.id,
        uid: piece.uid,
        show: () => App.ViewManager.open(ViewConst.GodsuitPerView, piece, true, false),
      })),
    );
    this.cabinetGp.visible = pieces.length > 0;
    this.emptyGp.visible = pieces.length === 0;
    this.roomLb.textFlow = readable(App.tr(21050, reached(pieces.length < room), pieces.length, room));
    this.priceLb.visible = cost !== undefined;
    this.expandBtn.does = room;
    if (cost) assign(this.priceLb, { icon: ItemConfig.getItemIcon(cost.id), text: formatCount(cost.c) });
  }

  private expand(): void {
    const bought = this.controller.model.num ?? 0;
    const [cost, slots] = [GodsuitConfig.getPackCost(bought), GodsuitConfig.getPackNextVal(bought)];
    if (!cost || !slots) {
      Toast.showTipsDownToUp(TipsConfig.getTipContent(noMoreRoom) ?? '');
      return;
    }
    askPrice({ k: ItemIds.COIN, v: cost.c }, App.tr(10531, formatCount(cost.c), slots), () => {
      // What was bought before may only have come now, and the next places cost more.
      if ((this.controller.model.num ?? 0) !== bought) this.expand();
      else this.applyFunc(GodsuitConst.GODSUIT_CAPACIYT_REQ);
    });
  }
}
