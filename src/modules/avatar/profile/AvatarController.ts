/*
 * Wires the lord's module together: it creates the model and four proxies, registers the handlers
 * that the rest of the game reaches by AvatarConst keys, and registers the module's views. A
 * request travels from a registered key to a proxy, whose answer goes into the model, which then
 * notifies its listeners. The loaded record comes back through roleLoadRes, which stores it and
 * starts a one-second timer. That timer compares the countdowns in the record with the clock and
 * has the proxy ask the server for whatever has run out. Spending helpers and the offline earnings
 * view use the same model, so they depend on the record being loaded.
 */
import { client } from '#boot/client.ts';
import { LoginUtil } from '#boot/LoginUtil.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import type { LoginView } from '#boot/views/LoginView.ts';
import { LoginViewIds } from '#boot/views/LoginViewIds.ts';
import type { CostRequest } from '#common/alerts/costType.ts';
import { itemIdParseCostTp } from '#common/alerts/costType.ts';
import { Log } from '#engine/Log.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Messages } from '#framework/net/Messages.ts';
import type { TimerHandler } from '#framework/time/TimerHandler.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import { AvatarConst } from './AvatarConst.ts';
import { AvatarModel } from './AvatarModel.ts';
import { AvatarProxy } from './AvatarProxy.ts';
import { AvatarUtil } from './AvatarUtil.ts';
import { NameProxy } from './names/NameProxy.ts';
import { PurchaseProxy } from './recharge/PurchaseProxy.ts';
import { openCommonCostView, openCostTip } from './spending.ts';
import { TalentProxy } from './talents/TalentProxy.ts';
import { views } from './views.ts';

/**
 * Types only, nothing at run time: a lookup in Modules under ControllerConst.Avatar is thereby
 * known to give this controller.
 */
declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Avatar]: AvatarController;
  }
}

/** The lord: his record, what he buys for himself, his talents, his names. */
export class AvatarController extends BaseController<AvatarModel> {
  /**
   * Field initialisers run right after super() and before the rest of the constructor, so the
   * proxies are created before the AvatarModel below is assigned. A proxy must therefore not read
   * the model while it is being constructed, only later in its handlers.
   */
  readonly avatarProxy = new AvatarProxy(this);
  private readonly names = new NameProxy(this);
  private readonly talents = new TalentProxy(this);
  private readonly purchases = new PurchaseProxy(this);
  /**
   * Undefined while no timer runs. Opening and closing both rely on that, so it must be reset
   * whenever the timer is removed.
   */
  private timerHandler: TimerHandler | undefined;

  constructor() {
    super();
    this.model = new AvatarModel(this);
    // Both functions look into the model when they are called, not now. Until the record is loaded
    // they return undefined, and callers have to expect that.
    client.getAvatar = () => this.model.avatarInfo;
    client.getRoleInfo = () => this.model.getRoleInfo();
    this.bindRequests();
    App.ViewManager.registerAll(views, this);

    // Other modules can start and stop the countdown timer by these keys. Starting it by key goes
    // through the same check as the start after a login, so the two do not add up to two timers.
    this.registerFunc(AvatarConst.AVATAR_OPEN_TIMER_HANDLER, this.openTimerHandler);
    this.registerFunc(AvatarConst.AVATAR_CLOSE_TIMER_HANDLER, this.closeTimerHandler);
    this.registerFunc(AvatarConst.openOfflineView, this.openOfflineView);
    this.registerFunc(AvatarConst.openAvatarCreateView, () => void App.ViewManager.open(ViewConst.AvatarCreate));
    this.registerFunc(AvatarConst.closeAvatarCreateView, () => App.ViewManager.close(ViewConst.AvatarCreate));
    this.registerFunc(AvatarConst.openAvatarMainView, () => {
      // The check stands here and not with the callers, so whoever asks for the main view by this
      // key is held to the same unlock condition.
      if (AvatarUtil.getIsSysOpen(SystemId.lordProfile)) App.ViewManager.open(ViewConst.AvatarMain);
    });
    this.registerFunc(AvatarConst.closeAvatarMainView, () => App.ViewManager.close(ViewConst.AvatarMain));
    // Passes the talent on only while the list view is open; otherwise the call does nothing.
    this.registerFunc(AvatarConst.onTalentItemChange, (talent) =>
      App.ViewManager.getOpenView(ViewConst.TalentListView)?.onTalentItemChange(talent),
    );
  }

  private bindRequests(): void {
    // The requests of AvatarProxy are arrow functions kept in fields, so they keep their own
    // `this` when handed over detached as below. One rewritten as an ordinary method would lose
    // that.
    const { avatarProxy: proxy, names, talents, purchases } = this;
    this.registerFunc(AvatarConst.AVATAR_LOAD_REQ, proxy.roleLoadReq);
    this.registerFunc(AvatarConst.AVATAR_LOAD_TALENT_REQ, talents.avatarLoadTalentReq);
    this.registerFunc(AvatarConst.AVATAR_ACTOR_LOAD_REQ, proxy.avatarActorLoadReq);
    this.registerFunc(AvatarConst.AVATAR_PRESTIGE_UP_REQ, proxy.avatarPrestigeUpReq);
    this.registerFunc(AvatarConst.AVATAR_MILITARYGET_REQ, proxy.avatarMilitaryGetReq);
    this.registerFunc(AvatarConst.AVATAR_RENAME_REQ, names.avatarRenameReq);
    this.registerFunc(AvatarConst.AVATAR_RENAMEMISSION_REQ, names.avatarRenameMissionReq);
    this.registerFunc(AvatarConst.AVATAR_SIGN_CHANGE_REQ, names.avatarSignChangeReq);
    this.registerFunc(AvatarConst.AVATAR_TITLE_CHANGE_REQ, proxy.avatarTitleChangeReq);
    this.registerFunc(AvatarConst.AVATAR_ICON_CHANGE_REQ, proxy.avatarIconChangeReq);
    this.registerFunc(AvatarConst.AVATAR_WIDGET_CHANGE_REQ, proxy.avatarWidgetChangeReq);
    this.registerFunc(AvatarConst.AVATAR_UPGRADE_TALENT_REQ, talents.avatarUpgradeTalentReq);
    this.registerFunc(AvatarConst.AVATAR_ACTIVITY_TALENTPAGE_REQ, talents.avatarActivityTalentPageReq);
    this.registerFunc(AvatarConst.AVATAR_RESET_TALENTPAGE_REQ, talents.avatarResetTalentPageReq);
    this.registerFunc(AvatarConst.AVATAR_TALENT_USE_REQ, talents.avatarTalentUseReq);
    this.registerFunc(AvatarConst.AVATAR_ENERGYBUY_REQ, proxy.avatarEnergyBuyReq);
    this.registerFunc(AvatarConst.AVATAR_ENERGY_REFRESH_REQ, proxy.avatarEnergyRefreshReq);
    this.registerFunc(AvatarConst.AVATAR_SHAS_BUY_REQ, proxy.avatarShasBuyReq);
    this.registerFunc(AvatarConst.AVATAR_SHAS_REFRESH_REQ, proxy.avatarShasRefreshReq);
    this.registerFunc(AvatarConst.AVATAR_PROSPERITY_BUY_REQ, proxy.avatarProsperityBuyReq);
    this.registerFunc(AvatarConst.AVATAR_PROSPERITY_REFRESH_REQ, proxy.avatarProsperityRefreshReq);
    this.registerFunc(AvatarConst.AVATAR_VIP_GIFT_BUY_REQ, purchases.avatarVipGiftBuyReq);
    this.registerFunc(AvatarConst.AVATAR_FREE_VIPGIFT_REQ, purchases.avatarFreeVipGiftReq);
    this.registerFunc(AvatarConst.AVATAR_PLAYSPED_REQ, proxy.avatarPlaySpedReq);
    this.registerFunc(AvatarConst.AVATAR_SETTINGUPDATE_REQ, proxy.avatarSettingUpdateReq);
    this.registerFunc(AvatarConst.AVATAR_GUIDERECORD_REQ, proxy.avatarGuideRecordReq);
    this.registerFunc(AvatarConst.AVATAR_GUIDEFIGHT_REQ, proxy.avatarGuideFightReq);
    this.registerFunc(AvatarConst.SUBSCRIBE_LOAD_REQ, proxy.subscribeLoadReq);
    this.registerFunc(AvatarConst.SUBSCRIBE_RESET_REQ, proxy.subscribeResetReq);
    this.registerFunc(AvatarConst.AVATAR_RATING_REWARD_REQ, proxy.avatarRatingRewardReq);
    this.registerFunc(AvatarConst.AVATAR_GET_RECHGOLD_REQ, purchases.getRechGoldReq);
    this.registerFunc(AvatarConst.ACCOUNT_ORDER_REQ, purchases.accountOrderReq);
  }

  /**
   * Called by the answer to roleLoadReq. The record is stored before anyone is notified, because
   * listeners and countDown read it from the model. A later load replaces the record, while the
   * timer that already runs is kept.
   */
  roleLoadRes(record: Messages['AVATAR_LOAD_RES']): void {
    this.model.initAvatarData(record);
    this.model.notify(ProtoType.AVATAR_LOAD_RES);
    this.openTimerHandler();
    const login = LoginUtil.getOpenView(LoginViewIds.LoginView) as LoginView | undefined;
    // The login view may already be closed when the answer comes, hence the optional access. Its
    // picture is shown only for a record whose cr is 1.
    if (login?.heroImg && record.cr === 1) login.heroImg.visible = true;
    // An account whose rl is missing or empty is reported to the platform as a registration. The
    // result of the event is not waited for.
    if (!LoginUtil.accountData?.rl?.length) void platform.fireEvent(FireEventType.UPDATEROLE, 'register');
  }

  /** From the first login on it runs for good, and always looks at the present record. */
  private openTimerHandler(): void {
    // `??=` creates a timer only if there is none. Without it each new load would add another one,
    // and every countdown would be checked several times a second.
    this.timerHandler ??= App.TimerManager.doTimer(1000, 0, this.countDown, this);
  }

  private closeTimerHandler(): void {
    App.TimerManager.removeByHandler(this.timerHandler);
    // Forgetting the handler lets the next openTimerHandler create a new timer; with the old value
    // left here, `??=` would keep it and nothing would run.
    this.timerHandler = undefined;
  }

  /** What has come back by now, the server knows: it is asked as soon as a countdown is over. */
  private countDown(): void {
    const { model } = this;
    const record = model.avatarInfo;
    if (!record) {
      Log.warn('avatarModel.avatarInfo is null');
      return;
    }
    // A value of 0 means that nothing is being waited for, and the model reports 0 seconds left
    // for it too. Without the first condition, a lord whose stock needs no refill would cause a
    // request on every tick.
    const isOver = (value: number, left: number) => value > 0 && left === 0;
    // With ecd 600 that arrived at second 5000, one second is left at 5599 and none at 5600, when
    // the request goes out. The condition stays true on the following ticks until an update brings
    // a new ecd, which also restarts its countdown.
    if (isOver(record.ecd, model.getEnergyLeftTime())) this.avatarProxy.avatarEnergyRefreshReq();
    if (isOver(record.scd, model.getShasLeftTime())) this.avatarProxy.avatarShasRefreshReq();
    if (isOver(record.pcd, model.getProsperityLeftTime())) this.avatarProxy.avatarProsperityRefreshReq();
    // Soul balls belong to the Build module, so this request goes through its controller and not
    // through a proxy of this one.
    if (isOver(record.hcd, model.getRefreshSoulBallTime()))
      this.applyControllerFunc(ControllerConst.Build, BuildConst.BUILD_SOUL_REQ);
  }

  // ---- every spend of gold or coins passes here ----

  /** Asks before gold or coins are spent, if the player wants to be asked. Whoever has too little learns how to get more. */
  openCommonCostView(request: CostRequest): void {
    // Inside the method the bare name means the function imported from spending.ts, so this is no
    // recursion. The record is passed along as it is now, and is undefined before the first load.
    openCommonCostView(request, this.model.avatarInfo);
  }

  /** Asks even those who can't pay. */
  openCostTip(request: CostRequest): void {
    openCostTip(request, this.model.avatarInfo);
  }

  itemIdParseCostTp = itemIdParseCostTp;

  /** What the city has done without its lord is told when he enters it, but not after a lost connection. */
  private openOfflineView(): void {
    // The flag is set by AVATAR_OFFDATA_PUSH and cleared below only once the view has been opened,
    // so one push opens the view at most once however often the city is entered.
    if (!this.model.getIsNeedShowOfflineEarn() || LoginUtil.accountData?.reconnect) return;
    App.ViewManager.open(ViewConst.OfflineEarn);
    this.model.setIsNeedShowOfflineEarn(false);
  }
}
