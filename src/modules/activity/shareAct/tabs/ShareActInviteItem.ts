/*
 * Draws one cell of the invitation grid, which is either a friend with his reward or a free place
 * with its number. The class of the data decides between the two, and each change of data sets the
 * parts for both cases, so nothing of a former friend stays visible. A tap on the button passes
 * the friend's account and level to the event's controller, which sends the claim.
 */
import { avatarIcon } from '#common/heads/nodes.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { button } from '#common/nodes.ts';
import { formatTimes } from '#common/text/numbers.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { rowDone, rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ShareActConst } from '../ShareActConst.ts';
import { ShareActInviteVo } from '../ShareActInviteVo.ts';
import type { FreePlace } from '../ShareActVo.ts';

const ShareActInviteItemSkin = skin(
  { width: 180, height: 232 },
  rowPanel({}),
  label('nameLb', { at: [8, 8, 164, 26], look: 'c b' }),
  avatarIcon('head', { at: [50, 38, 80, 80] }),
  group(
    'waitGp',
    { at: [50, 38, 80, 80] },
    image({ source: 'ui/slot-empty', at: [0, 0, 80, 80] }),
    label({ at: [0, 22, 80, 36], look: 'c h muted', text: '?' }),
  ),
  iconLabel('rewardLb', { at: [8, 124, 164, 36], iconSize: 32, align: 'center', look: 's b' }),
  button('getBtn', { colour: 'jade', at: [20, 168, 140, 50] }),
  rowDone('gotImg', { at: [20, 168, 140, 50], text: tr(1406) }),
);

/** A friend with what his next level brings, or a place for one. */
export class ShareActInviteItem extends rowOf(ShareActInviteItemSkin)<ShareActInviteVo | FreePlace> {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', this.claim, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    const friend = data instanceof ShareActInviteVo ? data : undefined;
    const isDone = friend?.getIsGetTotalReward() ?? false;
    const isReady = friend?.getNowTarIsFinish() ?? false;
    // A free place shows the event's first reward, as a lure for what a friend there would bring.
    // Without a record there is no reward, and icon and text are emptied.
    const [reward] = friend?.getShowReward() ?? modelOf(ControllerConst.ShareAct)?.actData?.getFirReward() ?? [];
    // The class is checked on `data` itself once more, since `friend` doesn't narrow its type and
    // `friIndex` exists only on a free place.
    this.nameLb.text = data instanceof ShareActInviteVo ? data.n : App.tr(12159, data.friIndex);
    this.waitGp.visible = !friend;
    this.head.visible = !!friend;
    if (friend) this.head.setNpcIcon({ icon: friend.img });
    this.rewardLb.icon = reward ? (ItemConfig.getItemIcon(reward.k) ?? '') : '';
    this.rewardLb.text = reward ? formatTimes(reward.v) : '';
    // Button and mark lie on the same spot, so just one of them shows. A free place is neither
    // done nor ready and gets the disabled button.
    this.getBtn.visible = !isDone;
    this.getBtn.enabled = isReady;
    this.getBtn.label = App.tr(isReady ? 12170 : 12163);
    this.gotImg.visible = isDone;
  }

  /**
   * The level is worked out at the tap: a friend of level 10 whose 5 is claimed sends 10. With a
   * free place, or a friend who has no level due, nothing is sent.
   */
  private claim(): void {
    const { data } = this;
    const level = data instanceof ShareActInviteVo ? data.getTarRewardTag() : undefined;
    if (!(data instanceof ShareActInviteVo) || level === undefined) return;
    App.ControllerManager.applyFunc(
      ControllerConst.ShareAct,
      ShareActConst.SHARE_INVITE_SUC_REWARD_REQ,
      data.acc,
      level,
    );
  }
}
