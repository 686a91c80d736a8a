/*
 * Offers a packet that can still be grabbed. It takes the sender and the id from the detail that
 * the proxy has just stored in the model, and a tap on the button sends the grab. The view closes
 * without waiting: the answer opens the detail by itself.
 */
import { avatarIcon } from '#common/heads/nodes.ts';
import { button } from '#common/nodes.ts';
import { bare } from '#engine/layout/furniture/surfaces.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { RedPacketConst } from '../RedPacketConst.ts';
import type { RedPacketController } from '../RedPacketController.ts';

/**
 * Places are counted in a width of 640, so the button at 200 with a width of 240 has its middle at
 * 320, like the name above it.
 */
const UnpackRedPacketSkin = skin(
  { width: '100%', height: '100%' },
  bare(
    640,
    0.82,
    image({ source: 'ui/rays', centerX: 0, top: -20, width: 640 }),
    avatarIcon('head', { centerX: 0, top: 0, width: 96, height: 96 }),
    label('nameLb', { at: [120, 104, 400, 34], look: 'c lit h gilt' }),
    label({ at: [120, 138, 400, 30], look: 'c lit', text: tr(1829) }),
    image({ source: 'v1_img_qianghongbao_hb2_png', centerX: 0, top: 190, height: 290 }),
    button('openBtn', { colour: 'gold', label: tr(1800), at: [200, 510, 240, 64] }),
    button('closeBtn', { face: 'ui/sign-close', at: [500, 0, 60, 60] }),
  ),
);

/** A packet of which the player can still grab a share. */
export class UnpackRedPacketView extends viewOf(UnpackRedPacketSkin)<RedPacketController> {
  /**
   * Kept from `open` until the tap, as the model's detail may be replaced in between.
   */
  private packet = 0;

  protected override childrenCreated(): void {
    for (const part of [this.cover, this.closeBtn]) part.on('tap', () => App.ViewManager.closeView(this));
    this.openBtn.on('tap', () => {
      // The id is read at the moment of the tap, so the listener, set up once, serves whichever
      // packet was opened last.
      this.applyFunc(RedPacketConst.ENVELOPE_GRAB_REQ, this.packet);
      App.ViewManager.closeView(this);
    });
  }

  override open(): void {
    super.open();
    const { redId = 0, icon, sendName = '' } = this.controller.model.getRedPacketGrabDetail() ?? {};
    this.packet = redId;
    // The portrait is optional in the message; without one, the name is hidden along with it.
    this.head.visible = this.nameLb.visible = !!icon;
    if (icon) this.head.setInfoData(icon);
    this.nameLb.text = App.tr(1832, sendName);
  }
}
