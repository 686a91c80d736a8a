/*
 * Shows a popup with a text field and a button, and on a tap sends a made-up friend to the login
 * controller, with the typed text as the inviter's id. The number of places and the link version
 * come from the event's record, with 0 and an empty text where they are absent.
 */
import { LoginUtil } from '#boot/LoginUtil.ts';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { button, popupDlg } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { textInput } from '#engine/input/nodes.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LoginConst } from '#framework/login/LoginConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ShareActController } from './ShareActController.ts';

/**
 * The input lies over the field's image and is a little smaller: 46 to 474 across within 32 to
 * 488, which leaves 14 at either side. Moving one means moving the other.
 */
const ShareActTestUseSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { title: tr(12151), dlgHeight: 260 },
    image({ source: 'ui/field', at: [32, 86, 456, 56] }),
    textInput('input', { at: [46, 88, 428, 52], prompt: tr('邀请者id') }),
    popupButtons(button('okBtn', { colour: 'gold', label: tr(3107) })),
  ),
);

/** For developers: reports an invitation that nobody has made. */
export class ShareActTestUseView extends viewOf(ShareActTestUseSkin)<ShareActController> {
  protected override childrenCreated(): void {
    this.okBtn.on('tap', this.report, this);
  }

  private report(): void {
    const record = this.controller.model.actData;
    // The platform is checked before the record, so outside the debug platform the player reads
    // that message even when the event is closed too. Both checks end in a message and send
    // nothing.
    if (platform.getName() !== PlatformAdapter.debug) say('非测试');
    else if (!record) say('活动没开');
    else
      App.ControllerManager.applyFunc(ControllerConst.Login, LoginConst.RECORD_WX_FRIEND_REQ, {
        account: LoginUtil.accountData?.account,
        wxNick: App.tr('对方微信名'),
        fromAid: this.input.text,
        imgPath: 'v1_img_zhanyi_png',
        top: record.invCn.k ?? 0,
        ver: record.sv ?? '',
      });
  }
}
