/*
 * Shows the next envelope of share coins from a friend and lets the lord take it, by a tap on the
 * envelope or on the button below. The record's pack decides the whole picture: with one, the
 * giver's head, name and amount; without, a question mark. Opening draws the known state first and
 * then requests the same refresh as the invitation tab, which covers the packs too.
 */
import { avatarIcon } from '#common/heads/nodes.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { button, tapGroup } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ShareActConst } from '../ShareActConst.ts';
import { shareFoot } from '../ShareLine.ts';

/**
 * `askGp` and `head` have the same place on the envelope, so `updateByModel` must show one and
 * hide the other. `openBtn` lies outside `packGp` and therefore needs a listener of its own.
 */
const ShareActRedPackSkin = skin(
  { width: '100%', height: '100%' },
  view(
    { top: 480, bottom: 138 },
    image({ source: 'hero/stage-5', ...whole }),
    group(
      { left: 12, right: 12, top: 12, height: 44 },
      frame('ui/plate'),
      iconLabel('countLb', { left: 16, top: 0, width: 240, height: 44, look: 'night s b', iconSize: 28 }),
      label('tipLb', { right: 16, top: 0, width: 290, height: 44, look: 'r night s' }),
    ),
    tapGroup(
      'packGp',
      { centerX: 0, centerY: 4, width: 320, height: 340 },
      image({ source: 'v1_img_qianghongbao_hb2_png', ...whole }),
      group(
        'askGp',
        { centerX: 0, top: 68, width: 116, height: 116 },
        image({ source: 'ui/slot-empty', ...whole }),
        label({ ...whole, look: 'c title lit', text: '?' }),
      ),
      avatarIcon('head', { centerX: 0, top: 68, width: 116, height: 116 }),
      label('nameLb', { left: 10, right: 10, top: 190, height: 30, look: 'c lit b' }),
      label('giverLb', { left: 20, right: 20, top: 220, height: 30, look: 'c lit s' }),
      // On the gold lines of the envelope.
      group(
        'amountGp',
        { centerX: 0, top: 256, width: 140, height: 48 },
        frame('ui/plate'),
        iconLabel('amountLb', { ...whole, look: 'night h', iconSize: 34, align: 'center' }),
      ),
    ),
    button('openBtn', { colour: 'jade', centerX: 0, centerY: 214, width: 200, height: 56, label: tr(1800) }),
  ),
  shareFoot(),
);

/** Share coins that a friend has sent. */
export class ShareActRedPackView extends viewOf(ShareActRedPackSkin) {
  protected override childrenCreated(): void {
    // Both labels count the same coin, so the icon is set once here and later updates change only
    // the texts.
    const icon = ItemConfig.getItemIcon(ItemIds.SHAREFRI_COIN) ?? '';
    this.countLb.icon = icon;
    this.amountLb.icon = icon;
    for (const part of [this.packGp, this.openBtn]) part.on('tap', this.take, this);
  }

  override open(): void {
    super.open();
    this.updateByModel();
    this.dataReloaded();
  }

  override dataReloaded(): void {
    App.ControllerManager.applyFunc(ControllerConst.ShareAct, ShareActConst.SHARE_REFRESH_INVITE_INFO_REQ);
  }

  /**
   * Looked up at each use, so no old record is kept after the model gets another. It may be
   * undefined, and both users allow for that.
   */
  private get record() {
    return modelOf(ControllerConst.ShareAct)?.actData;
  }

  /**
   * Without a record the view stays as it is. Without a pack, name and amount are emptied and
   * hidden parts keep their last icon, while the two totals above the envelope and the share line
   * are still brought up to date.
   */
  override updateByModel(): void {
    const { record } = this;
    if (!record) return;
    const pack = record.getRedPackData();
    this.countLb.text = `${App.tr(21000)} ${formatCount(record.is)}`;
    this.tipLb.text = App.tr(12164, formatCount(record.ra));
    this.askGp.visible = !pack;
    this.head.visible = !!pack;
    if (pack) this.head.setNpcIcon({ icon: pack.img });
    this.nameLb.text = pack?.n ?? '';
    this.giverLb.text = App.tr(pack ? 12166 : 12167);
    this.amountGp.visible = this.openBtn.visible = !!pack;
    this.amountLb.text = formatCount(pack?.m ?? 0);
    this.share.show(record);
  }

  /**
   * The pack is read anew at the tap and not remembered from the last drawing. Once it has been
   * taken and no other waits, a further tap only brings a message, and no request goes out for a
   * pack that is gone.
   */
  private take(): void {
    const pack = this.record?.getRedPackData();
    if (pack) App.ControllerManager.applyFunc(ControllerConst.ShareAct, ShareActConst.SHARE_TAKE_RED_REQ, pack.id);
    else say(12165);
  }
}
