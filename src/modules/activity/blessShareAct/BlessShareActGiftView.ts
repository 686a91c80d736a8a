import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BlessShareActConst } from './BlessShareActConst.ts';
import { BlessShareActGiftItem } from './BlessShareActGiftItem.ts';

const GiftsSkin = skin(
  { width: '100%', height: '100%' },
  group(
    { at: [38, 480, 564, 36] },
    frame('ui/heading'),
    label({ at: [40, 0, 60, 36], look: 'b', text: tr(20972) }),
    label({ at: [100, 0, 280, 36], look: 's muted', text: tr(20973) }),
    label({ at: [380, 0, 164, 36], look: 'r s muted', text: tr(20974) }),
  ),
  commonList('giftList', { row: BlessShareActGiftItem, gap: 8, ...between(524, 84) }),
  emptyNote('noneGp', { scene: 'goods', title: tr(1434), line: tr(20144), top: 524 }),
  emptyNote('aloneGp', { scene: 'alliance', title: tr(21354), line: tr(20145), top: 524 }),
  footer(
    84,
    label({ at: [22, 12, 330, 60], look: 'night s', text: tr(20975) }),
    footButtons(12, button('getBtn', { colour: 'gold', label: tr(12126) })),
  ),
);

/** Gifts from the alliance. They go when their time is up. */
export class BlessShareActGiftView extends viewOf(GiftsSkin) {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () =>
      App.ControllerManager.applyFunc(ControllerConst.BlessShareAct, BlessShareActConst.GRT_GIFT_REQ),
    );
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const isMember = !!modelOf(ControllerConst.League)?.getLeague();
    const gifts = isMember ? (modelOf(ControllerConst.BlessShareAct)?.actData?.vs ?? []) : [];
    this.aloneGp.visible = !isMember;
    this.noneGp.visible = isMember && gifts.length === 0;
    this.getBtn.enabled = gifts.length > 0;
    this.giftList.refreshList(gifts);
  }
}
