import { checkFirstGift } from '#common/jumps/checkFirstGift.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { AvatarController } from '../AvatarController.ts';
import { eventTabs } from './tabs.ts';
import { VipPrivilegeGiftView } from './VipPrivilegeGiftView.ts';
import { VipPrivilegeIntroduceView } from './VipPrivilegeIntroduceView.ts';
import { VipPrivilegeSkin } from './VipPrivilegeSkin.ts';
import { VipPrivilegeWelfareView } from './VipPrivilegeWelfareView.ts';

const { VipPrivilege, VipPrivilegeIntroduce, VipPrivilegeGift, VipPrivilegeWelfare } = ViewConst;

/** What VIP levels bring: rights, a pack to buy and a free gift each. */
export class VipPrivilegeView extends viewOf(VipPrivilegeSkin)<AvatarController> {
  protected override _resGroup = 'release_vip';

  protected override childrenCreated(): void {
    App.ViewManager.registerSub(VipPrivilege, VipPrivilegeIntroduce, { VipPrivilegeIntroduceView }, this.pageGrp);
    App.ViewManager.registerSub(VipPrivilege, VipPrivilegeGift, { VipPrivilegeGiftView }, this.pageGrp);
    App.ViewManager.registerSub(VipPrivilege, VipPrivilegeWelfare, { VipPrivilegeWelfareView }, this.pageGrp);
    for (const { id, page } of eventTabs())
      App.ViewManager.registerSub(VipPrivilege, id as never, page as never, this.pageGrp);
    this.tabs.onSelectHandler = (page) => this.openPage(page);
    this.rechargeBtn.on('tap', () => {
      checkFirstGift();
      App.ViewManager.closeView(this);
    });
  }

  override open(page: number = VipPrivilegeIntroduce): void {
    super.open();
    this.showTabs();
    this.openPage(page);
    this.refresh();
  }

  override updateByModel(model: BaseModel): void {
    const ofEvents = eventTabs();
    if (model === this.controller.model || ofEvents.some((tab) => model === tab.model())) this.refresh();
    else if (ofEvents.length > 0) this.renewTabs();
  }

  private showTabs(): void {
    const running = eventTabs().filter((tab) => tab.model()?.isExist);
    const tabs: [page: number, name: number][] = [
      [VipPrivilegeIntroduce, 10175],
      ...running.map(({ id, name }): [number, number] => [id, name]),
      [VipPrivilegeGift, 10218],
      [VipPrivilegeWelfare, 10346],
    ];
    this.tabs.views = tabs.map(([page]) => page);
    this.tabs.names = tabs.map(([, name]) => App.tr(name));
  }

  /** An event has begun or ended. */
  private renewTabs(): void {
    const page = this.tabs.getCurView();
    this.showTabs();
    this.openPage(this.tabs.views.includes(page) ? page : VipPrivilegeIntroduce);
  }

  private openPage(page: number): void {
    // Marks the tab also if its page is open already, as after a change of the tabs.
    this.tabs.openSeclect(page);
    this.tabs.openSeclectView(page);
    this.showDots();
  }

  private refresh(): void {
    const { avatarInfo } = this.controller.model;
    if (avatarInfo) this.head.show(avatarInfo);
    this.showDots();
  }

  private showDots(): void {
    const { model } = this.controller;
    this.tabs.updateBtnRedPoint(VipPrivilegeWelfare, model.getFreeGiftNum() ?? 0);
    this.tabs.updateBtnRedPoint(VipPrivilegeGift, model.getVipGiftRed());
    for (const tab of eventTabs()) this.tabs.updateBtnRedPoint(tab.id, tab.getRed());
  }

  override close(): void {
    super.close();
    // The city's bars show the same dots.
    this.controller.model.notify();
  }
}
