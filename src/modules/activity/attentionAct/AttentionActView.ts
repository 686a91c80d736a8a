import { FireEventType } from '#boot/platform/FireEventType.ts';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { isWeChat } from '#common/game/isWeChat.ts';
import { ProfileButton } from '#common/game/ProfileButton.ts';
import { button } from '#common/nodes.ts';
import { awardList } from '#common/rewards/AwardList.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { eventHead } from '../activity/hub/nodes.ts';
import { AttentionActConst } from './AttentionActConst.ts';

const AttentionActSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head'),
  view(
    { top: 416, bottom: 138 },
    // In a low window its things move up, clear of the box.
    backdrop({ source: 'v1_img_scfenxiang_png', ...whole, above: 1 }),
    image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 240 }),
    // On WeChat the runtime lays its own button over it.
    group(
      'newBannerGp',
      { left: 12, top: 12, width: 440, height: 52 },
      frame('ui/plate'),
      label({ left: 20, right: 20, top: 0, bottom: 0, look: 'night s', text: tr(21342) }),
    ),
    image('authImg', { source: 'icon/mirror', right: 16, top: 16, width: 64, height: 64 }),
    group(
      { left: 12, right: 12, bottom: 12, height: 170 },
      frame('ui/panel-light'),
      label({ left: 12, right: 12, top: 10, height: 30, look: 'c b', text: tr(21461) }),
    ),
    awardList('itemList', { centerX: 0, bottom: 26, height: 108 }),
  ),
  footer(
    84,
    button('contactBtn', { colour: 'blue', label: tr(20130), at: [16, 12, 166, 60] }),
    button('copyBtn', { colour: 'blue', icon: 'icon/notice', label: tr('复制'), at: [201, 12, 166, 60] }),
    button('getBtn', { colour: 'gold', at: [386, 12, 166, 60] }),
  ),
);

const request = (id: typeof AttentionActConst.ATTENTIONACT_ATT_REQ) =>
  App.ControllerManager.applyFunc(ControllerConst.AttentionAct, id);

/** The page of the event. It asks the channel whether the player follows by now. */
export class AttentionActView extends viewOf(AttentionActSkin) {
  protected override _resGroup = 'release_10030';
  private profileButton: ProfileButton | undefined;
  private reported: ServerRequest | undefined;
  private claimed: ServerRequest | undefined;

  protected override childrenCreated(): void {
    this.profileButton = ProfileButton.inPlaceOf(this, this.authImg, () => {});
    this.getBtn.on('tap', this.claim, this);
    this.copyBtn.on('tap', () => platform.copyToClipboard(App.tr(21342)));
    // The one channel where players look for the page by a text.
    for (const part of [this.copyBtn, this.newBannerGp]) part.visible = platform.getName() === PlatformAdapter.newwx;
    const handler = () => void platform.fireEvent(FireEventType.CUSTOMERSERVICE);
    this.contactBtn.on('tap', () =>
      App.ViewManager.open(ViewConst.CommonAlert, {
        title: App.tr(20130),
        content: App.tr('是否联系客服？'),
        handler,
        btnStr: App.tr(3107),
      }),
    );
  }

  override open(): void {
    super.open();
    this.authImg.visible = isWeChat();
    this.profileButton?.show();
    this.updateByModel();
  }

  override updateByModel(_model?: BaseModel, notice?: Notice): void {
    const model = modelOf(ControllerConst.AttentionAct);
    const record = model?.actData;
    if (!record) return;
    this.head.show(record);
    this.itemList.showCentred(record.show);
    this.getBtn.label = App.tr(record.take === 1 ? 5510 : 5514);
    this.getBtn.enabled = record.att === 1 && record.take === 0 && !this.claimed?.waiting;
    // The answer to a report is no reason for another one.
    if (record.att === 1 || notice === ProtoType.ATTENTIONACT_ATT_RES) return;
    if (!isWeChat()) void platform.fireEvent(FireEventType.GETH5ATTETIONSTATUS, () => this.report(), this);
    else {
      // WeChat answers later: what it has said the last time counts.
      void platform.fireEvent(FireEventType.GETATTENTIONSTATUS, model);
      if (model.isAttention === 1) this.report();
    }
  }

  private report(): void {
    const { att, take } = modelOf(ControllerConst.AttentionAct)?.actData ?? {};
    if (att === 0 && take === 0 && !this.reported?.waiting)
      this.reported = request(AttentionActConst.ATTENTIONACT_ATT_REQ);
  }

  /** If the server refuses, the player can try again. */
  private claim(): void {
    this.claimed = request(AttentionActConst.ATTENTIONACT_GETAWARD_REQ);
    this.getBtn.enabled = false;
    void this.claimed?.done().then(() => this.isShow() && this.updateByModel());
  }
}
