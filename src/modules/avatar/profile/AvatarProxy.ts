import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { AvatarConst } from './AvatarConst.ts';
import type { Setting } from './messages.ts';
import type { PayOrder } from './payment.ts';
import type { TalentSkillUse } from './TalentSkillUse.ts';

/** One method a request. Its reply goes to the function of the module that has the same name with `_RES`. */
export class AvatarProxy extends BaseProxy {
  constructor(controller: BaseController) {
    super(controller);
    this.receiveServerMsg(ProtoType.AVATAR_UPDATE_PUSH, AvatarConst.AVATAR_UPDATE_PUSH);
    this.receiveServerMsg(ProtoType.AVATAR_LVUP_PUSH, AvatarConst.AVATAR_LVUP_PUSH);
    this.receiveServerMsg(ProtoType.AVATAR_TALENT_PAGE_UNLOCK_PUSH, AvatarConst.AVATAR_TALENT_PAGE_UNLOCK_PUSH);
    this.receiveServerMsg(ProtoType.AVATAR_TALENT_PUSH, AvatarConst.AVATAR_TALENT_PUSH);
    this.receiveServerMsg(ProtoType.AVATAR_RECHARGE_PUSH, AvatarConst.AVATAR_RECHARGE_PUSH);
    this.receiveServerMsg(ProtoType.AVATAR_OFFDATA_PUSH, AvatarConst.AVATAR_OFFDATA_PUSH);
  }

  roleLoadReq = (): Promise<string> => {
    const { gameId: gc } = App.gameCfg;
    return this.request('AVATAR_LOAD_REQ', { gc }, AvatarConst.AVATAR_LOAD_RES).done();
  };

  avatarLoadTalentReq = () => this.request('AVATAR_LOAD_TALENT_REQ', {}, AvatarConst.AVATAR_LOAD_TALENT_RES);
  avatarActorLoadReq = () => this.request('AVATAR_ACTOR_LOAD_REQ', {}, AvatarConst.AVATAR_ACTOR_LOAD_RES);

  avatarPrestigeUpReq = (times: number) =>
    this.request('AVATAR_PRESTIGE_UP_REQ', { times }, AvatarConst.AVATAR_PRESTIGE_UP_RES);
  avatarMilitaryGetReq = (lv: number) =>
    this.request('AVATAR_MILITARYGET_REQ', { lv }, AvatarConst.AVATAR_MILITARYGET_RES);

  avatarRenameReq = (name: string) => this.request('AVATAR_RENAME_REQ', { name }, AvatarConst.AVATAR_RENAME_RES);
  avatarRenameMissionReq = (name: string) =>
    this.request('AVATAR_RENAMEMISSION_REQ', { name }, AvatarConst.AVATAR_RENAMEMISSION_RES);
  avatarSignChangeReq = (sign: string) =>
    this.request('AVATAR_SIGN_CHANGE_REQ', { sign }, AvatarConst.AVATAR_SIGN_CHANGE_RES);

  avatarTitleChangeReq = (id: number) =>
    this.request('AVATAR_TITLE_CHANGE_REQ', { id }, AvatarConst.AVATAR_TITLE_CHANGE_RES);
  avatarIconChangeReq = (id: number) =>
    this.request('AVATAR_ICON_CHANGE_REQ', { id }, AvatarConst.AVATAR_ICON_CHANGE_RES);
  avatarWidgetChangeReq = (id: number, isGetOFF = false) =>
    this.request('AVATAR_WIDGET_CHANGE_REQ', { id }, AvatarConst.AVATAR_WIDGET_CHANGE_RES, { isGetOFF });

  avatarUpgradeTalentReq = (pIdx: number, code: number, isFull = false) =>
    this.request(
      'AVATAR_UPGRADE_TALENT_REQ',
      { pIdx, code, isFull: isFull ? 1 : 0 },
      AvatarConst.AVATAR_UPGRADE_TALENT_RES,
    );
  avatarActivityTalentPageReq = (pIdx: number) =>
    this.request('AVATAR_ACTIVITY_TALENTPAGE_REQ', { pIdx }, AvatarConst.AVATAR_ACTIVITY_TALENTPAGE_RES);
  avatarResetTalentPageReq = (pIdx: number) =>
    this.request('AVATAR_RESET_TALENTPAGE_REQ', { pIdx }, AvatarConst.AVATAR_RESET_TALENTPAGE_RES);
  avatarTalentUseReq = (tid: number, use?: TalentSkillUse) => {
    const { talentSkill, ...given } = use ?? {};
    const body = use ? { tid, param: JSON.stringify(given) } : { tid };
    return this.request('AVATAR_TALENT_USE_REQ', body, AvatarConst.AVATAR_TALENT_USE_RES, { talentSkill });
  };

  avatarEnergyBuyReq = (times: number) =>
    this.request('AVATAR_ENERGYBUY_REQ', { times }, AvatarConst.AVATAR_ENERGYBUY_RES);
  avatarEnergyRefreshReq = () => this.request('AVATAR_ENERGY_REFRESH_REQ', {}, AvatarConst.AVATAR_ENERGY_REFRESH_RES);
  avatarShasBuyReq = (times: number) => this.request('AVATAR_SHAS_BUY_REQ', { times }, AvatarConst.AVATAR_SHAS_BUY_RES);
  avatarShasRefreshReq = () => this.request('AVATAR_SHAS_REFRESH_REQ', {}, AvatarConst.AVATAR_SHAS_REFRESH_RES);
  avatarProsperityBuyReq = (percent: 10 | 50 | 100) =>
    this.request('AVATAR_PROSPERITY_BUY_REQ', { percent }, AvatarConst.AVATAR_PROSPERITY_BUY_RES);
  avatarProsperityRefreshReq = () =>
    this.request('AVATAR_PROSPERITY_REFRESH_REQ', {}, AvatarConst.AVATAR_PROSPERITY_REFRESH_RES);

  avatarVipGiftBuyReq = (v: number) =>
    this.request('AVATAR_VIP_GIFT_BUY_REQ', { v }, AvatarConst.AVATAR_VIP_GIFT_BUY_RES, { v });
  avatarFreeVipGiftReq = (v: number) =>
    this.request('AVATAR_FREE_VIPGIFT_REQ', { v }, AvatarConst.AVATAR_FREE_VIPGIFT_RES);

  avatarPlaySpedReq = (spd: number) => this.request('AVATAR_PLAYSPED_REQ', { spd }, AvatarConst.AVATAR_PLAYSPED_RES);
  avatarSettingUpdateReq = (k: Setting['k'], v: Setting['v']) =>
    this.request('AVATAR_SETTINGUPDATE_REQ', { k, v }, AvatarConst.AVATAR_SETTINGUPDATE_RES);
  avatarGuideRecordReq = (step: number) =>
    this.request('AVATAR_GUIDERECORD_REQ', { step }, AvatarConst.AVATAR_GUIDERECORD_RES);
  avatarGuideFightReq = () => this.request('AVATAR_GUIDEFIGHT_REQ', {}, AvatarConst.AVATAR_GUIDEFIGHT_RES);

  subscribeLoadReq = () => this.request('SUBSCRIBE_LOAD_REQ', {}, AvatarConst.SUBSCRIBE_LOAD_RES);
  subscribeResetReq = (tovUid: string, pkgCode: string | number, subIds: string) =>
    this.request('SUBSCRIBE_RESET_REQ', { tovUid, pkgCode, subIds }, AvatarConst.SUBSCRIBE_RESET_RES);
  avatarRatingRewardReq = (): Promise<string> =>
    this.request('AVATAR_RATING_REWARD_REQ', {}, AvatarConst.AVATAR_RATING_REWARD_RES).done();

  getRechGoldReq = (pid: number): ServerRequest =>
    this.request('AVATAR_GET_RECHGOLD_REQ', { pid }, AvatarConst.AVATAR_GET_RECHGOLD_RES, pid);

  accountOrderReq = (order: PayOrder): void => {
    const { createOrderURI } = App.gameCfg;
    if (!createOrderURI) {
      this.applyFunc(AvatarConst.ACCOUNT_ORDER_RES, {}, order);
      return;
    }
    this.receiveServerMsgOnce(createOrderURI, AvatarConst.ACCOUNT_ORDER_RES, this, order);
    this.sendHttpMsg(createOrderURI, { ...order });
  };
}

registerClass('AvatarProxy', AvatarProxy);
