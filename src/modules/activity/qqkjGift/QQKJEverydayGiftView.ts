/*
 * Lists the daily gifts by member level and lets the player claim the one of his own level. Rows
 * are filled from two sources: the event's record gives the gifts, their worth and whether today's
 * was taken, while the membership gives the player's level. The claim names no level, as it is
 * sent from the one row whose button is visible.
 */
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { rewardSlots } from '#common/rewards/RewardSlots.ts';
import { formatCount } from '#common/text/numbers.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { LevelGift } from './messages.ts';
import { isMember, membership } from './models.ts';
import { QQKJEverydayGiftConst } from './QQKJGiftConst.ts';

const record = () => modelOf(ControllerConst.QQKJEverydayGift)?.actData;

const QQKJEverydayGiftItemSkin = skin(
  { width: 564, height: 132 },
  rowPanel('bgImg', {}),
  label('titleLb', { at: [16, 8, 300, 30], look: 'b' }),
  iconLabel('worthLb', { at: [330, 6, 218, 34], align: 'end', look: 's b', iconSize: 26 }),
  rewardSlots('itemList', { at: [14, 46, 400, 76] }),
  button('getBtn', { colour: 'jade', at: [424, 58, 128, 58] }),
);

/** The gift of a member's level. Only that of the player's own has a button. */
class QQKJEverydayGiftItem extends rowOf(QQKJEverydayGiftItemSkin)<LevelGift> {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () =>
      App.ControllerManager.applyFunc(ControllerConst.QQKJEverydayGift, QQKJEverydayGiftConst.YELLOWDAYLV_REWARD_REQ),
    );
  }

  protected override dataChanged(): void {
    const { t, rw } = this.data;
    const { confs = [], op = '', dayGet } = record() ?? {};
    // `op` lists the worths in the order of `confs`, divided by semicolons: with "10;20;30" the
    // second gift gets "20". A gift that is not found has index -1, which gives undefined and
    // hides the label.
    const worth = op.split(';')[confs.findIndex((gift) => gift.t === t)];
    this.titleLb.text = App.tr(21142, t);
    this.itemList.show(rw);
    this.worthLb.visible = !!worth;
    this.worthLb.icon = ItemConfig.getItemIcon(ItemIds.GOLD) ?? '';
    this.worthLb.text = worth ? `${App.tr(7726)} ${formatCount(Number(worth))}` : '';
    // Both tests are needed: a level alone does not show the button to someone who is not a
    // member.
    this.getBtn.visible = isMember() && membership()?.yellow_level === t;
    // `dayGet` 1 turns the button off and changes its label, but it stays visible in the player's
    // row.
    this.getBtn.enabled = dayGet !== 1;
    // This reads the two button states set just above, so it must come after them. The row stands
    // out only while its gift can be claimed.
    this.bgImg.source = this.getBtn.visible && this.getBtn.enabled ? 'ui/panel-chosen' : 'ui/panel-light';
    this.getBtn.label = App.tr(dayGet === 1 ? 1406 : 1482);
  }
}

const QQKJEverydayGiftSkin = skin(
  { width: '100%', height: '100%' },
  commonList('list', { row: QQKJEverydayGiftItem, gap: 8, isNest: true, ...whole }),
);

/** A tab of the privileges. */
export class QQKJEverydayGiftView extends viewOf(QQKJEverydayGiftSkin) {
  override open(): void {
    super.open();
    // The list is filled first, so that the row to scroll to is already in it.
    this.updateByModel();
    // Someone who is not a member counts as level 0.
    const own = (isMember() && membership()?.yellow_level) || 0;
    // Levels count from 1 and rows from 0, so level 3 scrolls to `confs[2]`. This relies on
    // `confs` being in order of level without gaps. Level 0 looks up index -1 and passes
    // undefined.
    this.list.scrollToItem(record()?.confs[own - 1]);
  }

  /**
   * Without a record the list is emptied.
   */
  override updateByModel(): void {
    this.list.refreshList(record()?.confs ?? []);
  }
}
