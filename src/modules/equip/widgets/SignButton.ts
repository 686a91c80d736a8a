/*
 * Draws a round sign over a caption and plays the button sound on a tap; what the tap does is up
 * to the owner, who listens for it too. Icon and caption can come from the layout through
 * `signButton` or be set later, and `showLock` sets both at once. `share` passes the sign itself
 * along, so that the dialog can be placed by it.
 */
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { CommonConst } from '#framework/ids/CommonConst.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';

const SignButtonSkin = skin(
  { width: 76, height: 76 },
  image({ source: 'ui/medal-night', at: [11, 0, 54, 54] }),
  image('signImg', { at: [22, 9, 32, 32] }),
  label('captionLb', { at: [-4, 54, 84, 22], look: 'c x b' }),
);

/** A small round sign with its caption, as the details of a piece have for sharing and locking. */
class SignButton extends withSkin(Component, SignButtonSkin) {
  override touchEnabled = true;
  /**
   * The pictures and the caption take no touches of their own, so a tap on them counts for the
   * whole sign.
   */
  override touchChildren = false;

  protected override childrenCreated(): void {
    this.on('tap', () => App.SoundManager?.playEffect(SoundConst.button_effect));
  }

  set icon(source: string) {
    // The setter may run before the parts exist, so they are made before `signImg` is touched.
    this.make();
    this.signImg.source = source;
  }

  set caption(text: string) {
    this.make();
    this.captionLb.text = text;
  }

  showLock(isLocked: boolean, caption: string): void {
    this.icon = isLocked ? 'v1_img_yibaohu_png' : 'v1_img_weibaohu_png';
    this.caption = caption;
  }

  /** Opens the share dialog beside this sign. */
  share(shareType: ShareType, uid: string): void {
    // Equipment is named by `uuid` in the share call, every other kind by `uid`.
    const piece = shareType === ShareType.EQUIP ? { uuid: uid } : { uid };
    App.ControllerManager.applyFunc(ControllerConst.Common, CommonConst.SHOW_SHARE, {
      view: this,
      shareType,
      ...piece,
    });
  }
}

export const signButton = leaf<SignButton, { icon?: string; caption?: string }>(SignButton);
