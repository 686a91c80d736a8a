/*
 * Sends the requests about the lord's record and puts the answers into the model. Answers arrive
 * by two routes: some requests carry a callback of their own, while others are sent bare and
 * answered by the listeners that the constructor sets up. Both mostly end in merge, which updates
 * the record, notifies the listeners of the message key and may show a text. Anyone adding a
 * request has to choose one route, as a bare one without a listener here leaves the record
 * unchanged.
 */
import { RecordConst } from '#boot/platform/RecordConst.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { WxUtils } from '#common/notifications/WxUtils.ts';
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { copyTab } from '#common/records/copyTab.ts';
import { say } from '#common/tips/say.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { MessageKey } from '#framework/net/Messages.ts';
import { recordData } from '#framework/start/recordData.ts';
import { FightConst } from '#modules/fight/fight/FightConst.ts';
import type { AvatarController } from './AvatarController.ts';
import { AvatarUtil } from './AvatarUtil.ts';
import type { AvatarUpdate, Setting } from './messages.ts';
import { recordUpdated } from './recordUpdated.ts';

/** The messages of the lord's record. His names, talents and purchases have proxies of their own. */
export class AvatarProxy extends BaseProxy<AvatarController> {
  /**
   * The listeners are set up once, and read the model only when a message arrives, by which time
   * the controller has created it.
   */
  constructor(controller: AvatarController) {
    super(controller);
    // General updates go through recordUpdated instead of merge, as does nothing else here.
    this.listen('AVATAR_UPDATE_PUSH', (update) => recordUpdated(this.model, update));
    this.listen('AVATAR_LVUP_PUSH', (update, key) => {
      // The old values have to be taken before merge, which writes the new ones into the same
      // record. Before the record is loaded there is nothing to compare with, and no level-up view
      // is queued.
      const before = copyTab(this.model.avatarInfo);
      if (before) SequeneceUtils.showLvUpView(before, update.lv, update.ob);
      this.merge(update, key);
    });
    this.listen('AVATAR_OFFDATA_PUSH', (earnings, key) => {
      // Earnings and flag are both in place before the notification, so a listener that reacts to
      // it finds them up to date.
      this.model.setOfflineEarnData(earnings);
      // To who can't be told yet it would come later, in the midst of play.
      this.model.setIsNeedShowOfflineEarn(AvatarUtil.getIsSysOpen(SystemId.offlineEarnings, false));
      this.model.notify(key);
    });
    // Answers that change the record without a word to the player. The refresh answers also
    // restart the countdowns whose values they carry.
    this.listen(
      [
        'AVATAR_TITLE_CHANGE_RES',
        'AVATAR_ENERGY_REFRESH_RES',
        'AVATAR_SHAS_REFRESH_RES',
        'AVATAR_PROSPERITY_REFRESH_RES',
        'AVATAR_PROSPERITY_BUY_RES',
        'AVATAR_PLAYSPED_RES',
        'AVATAR_SETTINGUPDATE_RES',
      ],
      (update, key) => this.merge(update, key),
    );
    // The number is the text that merge shows after the record has changed.
    this.listen('AVATAR_ICON_CHANGE_RES', (update, key) => this.merge(update, key, 10353));
    this.listen('AVATAR_ENERGYBUY_RES', (update, key) => this.merge(update, key, 10314));
    this.listen('AVATAR_SHAS_BUY_RES', (update, key) => this.merge(update, key, 10255));
    // The update is merged whatever suc says; it decides only which message is shown.
    this.listen('AVATAR_PRESTIGE_UP_RES', (update, key) => {
      this.merge(update, key);
      Toast.showTipsDownToUp(update.suc === 1 ? 'Success' : App.tr(10372));
    });
    this.listen('AVATAR_GUIDERECORD_RES');
    // The home scene is entered in the callback handed to playReport, not right after the call, so
    // the two records mark the start of the report and the step into the city.
    this.listen('AVATAR_GUIDEFIGHT_RES', ({ rpt }) => {
      recordData(RecordConst.START_REPORT_PLAY);
      this.applyControllerFunc(ControllerConst.Fight, FightConst.playReport, rpt, 1000, () => {
        recordData(RecordConst.ENTER_HOME);
        App.SceneManager.runScene(SceneConsts.HOME);
      });
    });
  }

  // ---- loads ----

  /** A refusal shows nothing here: the start sees that there is no player, and says so. */
  roleLoadReq = () =>
    this.requestAlways(
      'AVATAR_LOAD_REQ',
      { gc: App.gameCfg.gameId },
      (record) => this._controller.roleLoadRes(record),
      () => {},
    ).done();
  /**
   * Replaces the lists of owned portraits, titles and frames as a whole, unlike the updates that
   * change single parts.
   */
  avatarActorLoadReq = () =>
    this.requestAlways('AVATAR_ACTOR_LOAD_REQ', {}, (owned, key) => {
      this.model.initAvatarActors(owned);
      this.model.notify(key);
    });

  // ---- rank and looks ----

  avatarPrestigeUpReq = (times: number) => this.request('AVATAR_PRESTIGE_UP_REQ', { times });
  /**
   * This answer is not merged like the others: hasG goes to the model by updateMlgs, and listeners
   * are notified before the items received are shown.
   */
  avatarMilitaryGetReq = (lv: number) =>
    this.request('AVATAR_MILITARYGET_REQ', { lv }, ({ hasG, ob }, key) => {
      this.model.updateMlgs(hasG);
      this.model.notify(key);
      ItemUtils.showItems(ob);
    });
  avatarTitleChangeReq = (id: number) => this.request('AVATAR_TITLE_CHANGE_REQ', { id });
  avatarIconChangeReq = (id: number) => this.request('AVATAR_ICON_CHANGE_REQ', { id });
  /**
   * Putting on and taking off send the same message. isGetOFF stays on the client and only picks
   * the text, 10358 or 10357, which is why the answer is handled here: a listener would not know
   * the flag.
   */
  avatarWidgetChangeReq = (id: number, isGetOFF = false) =>
    this.request('AVATAR_WIDGET_CHANGE_REQ', { id }, (update, key) =>
      this.merge(update, key, isGetOFF ? 10358 : 10357),
    );

  // ---- what comes back with time ----

  avatarEnergyBuyReq = (times: number) => this.request('AVATAR_ENERGYBUY_REQ', { times });
  /**
   * Sent by the controller's timer when ecd has run out; the answer is merged by the listener
   * above.
   */
  avatarEnergyRefreshReq = () => this.requestSilently('AVATAR_ENERGY_REFRESH_REQ', {});
  avatarShasBuyReq = (times: number) => this.request('AVATAR_SHAS_BUY_REQ', { times });
  avatarShasRefreshReq = () => this.requestSilently('AVATAR_SHAS_REFRESH_REQ', {});
  avatarProsperityBuyReq = (percent: 10 | 50 | 100) => this.request('AVATAR_PROSPERITY_BUY_REQ', { percent });
  avatarProsperityRefreshReq = () => this.requestSilently('AVATAR_PROSPERITY_REFRESH_REQ', {});

  // ---- settings, tutorial, channel ----

  avatarPlaySpedReq = (spd: number) => this.request('AVATAR_PLAYSPED_REQ', { spd });
  /**
   * Nothing is changed locally when this is sent. The setting enters the record when an update
   * carrying su is merged.
   */
  avatarSettingUpdateReq = (k: Setting['k'], v: Setting['v']) => this.requestOnce('AVATAR_SETTINGUPDATE_REQ', { k, v });
  avatarGuideRecordReq = (step: number) => this.requestSilently('AVATAR_GUIDERECORD_REQ', { step });
  avatarGuideFightReq = () => this.request('AVATAR_GUIDEFIGHT_REQ', {});
  /**
   * Turns the list of ids into a lookup: [3, 7] becomes { 3: true, 7: true }, and a missing list
   * becomes an empty object.
   */
  subscribeLoadReq = () =>
    this.requestAlways('SUBSCRIBE_LOAD_REQ', {}, ({ subIds = [] }) =>
      WxUtils.loadWxSubscribes(Object.fromEntries(subIds.map((id) => [id, true]))),
    );
  subscribeResetReq = (tovUid: string, pkgCode: string | number, subIds: string) =>
    this.request('SUBSCRIBE_RESET_REQ', { tovUid, pkgCode, subIds });
  avatarRatingRewardReq = () =>
    this.request('AVATAR_RATING_REWARD_REQ', {}, (update, key) => this.merge(update, key)).done();

  /**
   * The order matters: listeners read the record as soon as they are notified, so it has to be
   * updated first. Without a text number nothing is said.
   */
  private merge(update: AvatarUpdate, key: MessageKey, text?: number): void {
    this.model.updateAvatarData(update);
    this.model.notify(key);
    if (text) say(text);
  }
}
