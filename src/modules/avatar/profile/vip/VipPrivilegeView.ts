import { FunctionID } from '#boot/platform/FunctionID.ts';
import { checkFirstGift } from '#common/jumps/checkFirstGift.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { QQKJEverydayGiftView as DailyGiftView } from '#modules/activity/qqkjGift/QQKJEverydayGiftView.ts';
import type { AvatarController } from '../AvatarController.ts';
import { VipPrivilegeGiftView } from './VipPrivilegeGiftView.ts';
import { VipPrivilegeIntroduceView } from './VipPrivilegeIntroduceView.ts';
import { VipPrivilegeSkin } from './VipPrivilegeSkin.ts';
import { VipPrivilegeWelfareView } from './VipPrivilegeWelfareView.ts';

const { VipPrivilege, VipPrivilegeIntroduce, VipPrivilegeGift, VipPrivilegeWelfare, QQKJEverydayGiftView } = ViewConst;

/** The channel whose members get a gift each day. */
const hasDailyGift = () => !platform.enableFunc(FunctionID.QQKJ);
const dailyGift = () => modelOf(ControllerConst.QQKJEverydayGift);

/** What VIP levels bring: rights, a pack to buy and a free gift each. */
export class VipPrivilegeView extends viewOf(VipPrivilegeSkin)<AvatarController> {
  protected override _resGroup = 'release_vip';

  protected override childrenCreated(): void {
    App.ViewManager.registerSub(VipPrivilege, VipPrivilegeIntroduce, { VipPrivilegeIntroduceView }, this.pageGrp);
    App.ViewManager.registerSub(VipPrivilege, VipPrivilegeGift, { VipPrivilegeGiftView }, this.pageGrp);
    App.ViewManager.registerSub(VipPrivilege, VipPrivilegeWelfare, { VipPrivilegeWelfareView }, this.pageGrp);
    if (hasDailyGift()) {
      App.ViewManager.registerSub(
        VipPrivilege,
        QQKJEverydayGiftView,
        { QQKJEverydayGiftView: DailyGiftView },
        this.pageGrp,
      );
    }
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
    if (model === this.controller.model || model === dailyGift()) this.refresh();
    else if (hasDailyGift()) this.renewTabs();
  }

  private showTabs(): void {
    const tabs: [page: number, name: number][] = [
      [VipPrivilegeIntroduce, 10175],
      ...(hasDailyGift() && dailyGift()?.isExist ? [[QQKJEverydayGiftView, 21139] as [number, number]] : []),
      [VipPrivilegeGift, 10218],
      [VipPrivilegeWelfare, 10346],
    ];
    this.tabs.views = tabs.map(([page]) => page);
    this.tabs.names = tabs.map(([, name]) => App.tr(name));
  }

  /** The event with the daily gift has begun or ended. */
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
    this.tabs.updateBtnRedPoint(QQKJEverydayGiftView, model.getHzGiftRed());
  }

  override close(): void {
    super.close();
    // The city's bars show the same dots.
    this.controller.model.notify();
  }
}
