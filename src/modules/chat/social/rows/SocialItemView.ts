import { askFirst } from '#common/alerts/askFirst.ts';
import { fingerAt } from '#common/guide.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { button } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { rowDone } from '#engine/layout/furniture/lists.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { lordRowSkin, rowEnd, showLord } from '../../lordRows/lordRow.ts';
import { SocialConfig } from '../SocialConfig.ts';
import { SocialConst, SocialTab } from '../SocialConst.ts';
import type { SocialEntry } from '../SocialModel.ts';
import { takeGifts } from '../takeGifts.ts';

const SocialItemViewSkin = lordRowSkin(
  iconLabel('giftLb', { right: 142, bottom: 14, height: 30, iconSize: 28, look: 'b' }),
  rowDone('doneLb', { ...rowEnd }),
  button('actionBtn', { ...rowEnd }),
);

const { FRIEND, VITGIFT, BLACK } = SocialTab;

/** A friend, a giver of stamina, or a blocked lord. */
export class SocialItemView extends rowOf(SocialItemViewSkin)<SocialEntry> {
  protected override childrenCreated(): void {
    this.bgImg.on('tap', () => WorldUtils.getPlayerInfo(this.data.avatar.id));
    this.actionBtn.on('tap', this.act, this);
  }

  protected override dataChanged(): void {
    const { avatar, tabType, isHadSend, isHadGet, newguide } = this.data;
    const isDone = tabType === FRIEND ? isHadSend : tabType === VITGIFT && isHadGet;
    const { id, c } = SocialConfig.getSendPowerOnce();
    showLord(this, avatar);
    assign(this.doneLb, { visible: isDone, text: App.tr(tabType === FRIEND ? 1828 : 1406) });
    assign(this.giftLb, { visible: tabType === VITGIFT && !isDone, icon: ItemConfig.getItemIcon(id), text: c });
    const label = App.tr(tabType === FRIEND ? 12091 : tabType === VITGIFT ? 12092 : 12093);
    assign(this.actionBtn, { visible: !isDone, label, colour: tabType === BLACK ? 'red' : 'jade' });
    fingerAt(this.actionBtn, newguide && 'friend_power_btn');
  }

  private act(): void {
    const { avatar, tabType } = this.data;
    const ask = (request: typeof SocialConst.SOCIAL_GIFT_REQ) =>
      App.ControllerManager.applyFunc(ControllerConst.Social, request, avatar.id);
    if (tabType === FRIEND) ask(SocialConst.SOCIAL_GIFT_REQ);
    else if (tabType === VITGIFT) takeGifts(avatar.id);
    else askFirst(App.tr(12107), () => ask(SocialConst.SOCIAL_BLOCK_UN_REQ));
  }
}
