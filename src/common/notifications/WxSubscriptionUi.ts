import { FireEventType } from '#boot/platform/FireEventType.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { later } from '#framework/later.ts';
import { WxSubscriptionUiSkin } from './WxSubscriptionUiSkin.ts';
import type { WxUtils } from './WxUtils.ts';

/** A box beside something that takes its time: ticked, the channel tells the player when it is over. */
export class WxSubscriptionUi extends withSkin(Component, WxSubscriptionUiSkin) {
  confId = 0;

  constructor(private readonly notices: typeof WxUtils) {
    super();
  }

  protected override childrenCreated(): void {
    this.touchGp.on('tap', this.tapped, this);
  }

  setData(id: number): void {
    this.make();
    this.confId = id;
    this.contentLb.text = later.AvatarConfig?.wxSubscribe[id]?.ticktext ?? '';
    if (this.notices.isLoaded) this.updateTick(this.notices.getIsConfigIdTick(id));
    else this.notices.initAllTempDatas();
  }

  updateTick(ticked: boolean): void {
    this.tickImg.visible = ticked;
  }

  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    if (onStage) this.notices.addWxSubscribeListen(this);
    else this.notices.removeWxSubscribeListen(this);
  }

  /** The channel asks for leave if it has to, and then has the tick changed. */
  private tapped(): void {
    const template = later.AvatarConfig?.wxSubscribe[this.confId]?.subscribeid;
    if (template !== undefined) void platform.fireEvent(FireEventType.SUBSCRIBE, template);
  }
}
