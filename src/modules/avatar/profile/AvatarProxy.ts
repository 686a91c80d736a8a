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
    return this.requestById('AVATAR_LOAD_REQ', { gc }, AvatarConst.AVATAR_LOAD_RES).done();
  };

  avatarLoadTalentReq = () => this.requestById('AVATAR_LOAD_TALENT_REQ', {}, AvatarConst.AVATAR_LOAD_TALENT_RES);
  avatarActorLoadReq = () => this.requestById('AVATAR_ACTOR_LOAD_REQ', {}, AvatarConst.AVATAR_ACTOR_LOAD_RES);

  avatarPrestigeUpReq = (times: number) =>
    this.requestById('AVATAR_PRESTIGE_UP_REQ', { times }, AvatarConst.AVATAR_PRESTIGE_UP_RES);
  avatarMilitaryGetReq = (lv: number) =>
    this.requestById('AVATAR_MILITARYGET_REQ', { lv }, AvatarConst.AVATAR_MILITARYGET_RES);

  avatarRenameReq = (name: string) => this.requestById('AVATAR_RENAME_REQ', { name }, AvatarConst.AVATAR_RENAME_RES);
  avatarRenameMissionReq = (name: string) =>
    this.requestById('AVATAR_RENAMEMISSION_REQ', { name }, AvatarConst.AVATAR_RENAMEMISSION_RES);
  avatarSignChangeReq = (sign: string) =>
    this.requestById('AVATAR_SIGN_CHANGE_REQ', { sign }, AvatarConst.AVATAR_SIGN_CHANGE_RES);

  avatarTitleChangeReq = (id: number) =>
    this.requestById('AVATAR_TITLE_CHANGE_REQ', { id }, AvatarConst.AVATAR_TITLE_CHANGE_RES);
  avatarIconChangeReq = (id: number) =>
    this.requestById('AVATAR_ICON_CHANGE_REQ', { id }, AvatarConst.AVATAR_ICON_CHANGE_RES);
  avatarWidgetChangeReq = (id: number, isGetOFF = false) =>
    this.requestById('AVATAR_WIDGET_CHANGE_REQ', { id }, AvatarConst.AVATAR_WIDGET_CHANGE_RES, { isGetOFF });

  avatarUpgradeTalentReq = (pIdx: number, code: number, isFull = false) =>
    this.requestById(
      'AVATAR_UPGRADE_TALENT_REQ',
      { pIdx, code, isFull: isFull ? 1 : 0 },
      AvatarConst.AVATAR_UPGRADE_TALENT_RES,
    );
  avatarActivityTalentPageReq = (pIdx: number) =>
    this.requestById('AVATAR_ACTIVITY_TALENTPAGE_REQ', { pIdx }, AvatarConst.AVATAR_ACTIVITY_TALENTPAGE_RES);
  avatarResetTalentPageReq = (pIdx: number) =>
    this.requestById('AVATAR_RESET_TALENTPAGE_REQ', { pIdx }, AvatarConst.AVATAR_RESET_TALENTPAGE_RES);
  avatarTalentUseReq = (tid: number, use?: TalentSkillUse) => {
    const { talentSkill, ...given } = use ?? {};
    const body = use ? { tid, param: JSON.stringify(given) } : { tid };
    return this.requestById('AVATAR_TALENT_USE_REQ', body, AvatarConst.AVATAR_TALENT_USE_RES, { talentSkill });
  };

  avatarEnergyBuyReq = (times: number) =>
    this.requestById('AVATAR_ENERGYBUY_REQ', { times }, AvatarConst.AVATAR_ENERGYBUY_RES);
  avatarEnergyRefreshReq = () =>
    this.requestById('AVATAR_ENERGY_REFRESH_REQ', {}, AvatarConst.AVATAR_ENERGY_REFRESH_RES);
  avatarShasBuyReq = (times: number) =>
    this.requestById('AVATAR_SHAS_BUY_REQ', { times }, AvatarConst.AVATAR_SHAS_BUY_RES);
  avatarShasRefreshReq = () => this.requestById('AVATAR_SHAS_REFRESH_REQ', {}, AvatarConst.AVATAR_SHAS_REFRESH_RES);
  avatarProsperityBuyReq = (percent: 10 | 50 | 100) =>
    this.requestById('AVATAR_PROSPERITY_BUY_REQ', { percent }, AvatarConst.AVATAR_PROSPERITY_BUY_RES);
  avatarProsperityRefreshReq = () =>
    this.requestById('AVATAR_PROSPERITY_REFRESH_REQ', {}, AvatarConst.AVATAR_PROSPERITY_REFRESH_RES);

  avatarVipGiftBuyReq = (v: number) =>
    this.requestById('AVATAR_VIP_GIFT_BUY_REQ', { v }, AvatarConst.AVATAR_VIP_GIFT_BUY_RES, { v });
  avatarFreeVipGiftReq = (v: number) =>
    this.requestById('AVATAR_FREE_VIPGIFT_REQ', { v }, AvatarConst.AVATAR_FREE_VIPGIFT_RES);

  avatarPlaySpedReq = (spd: number) =>
    this.requestById('AVATAR_PLAYSPED_REQ', { spd }, AvatarConst.AVATAR_PLAYSPED_RES);
  avatarSettingUpdateReq = (k: Setting['k'], v: Setting['v']) =>
    this.requestById('AVATAR_SETTINGUPDATE_REQ', { k, v }, AvatarConst.AVATAR_SETTINGUPDATE_RES);
  avatarGuideRecordReq = (step: number) =>
    this.requestById('AVATAR_GUIDERECORD_REQ', { step }, AvatarConst.AVATAR_GUIDERECORD_RES);
  avatarGuideFightReq = () => this.requestById('AVATAR_GUIDEFIGHT_REQ', {}, AvatarConst.AVATAR_GUIDEFIGHT_RES);

  subscribeLoadReq = () => this.requestById('SUBSCRIBE_LOAD_REQ', {}, AvatarConst.SUBSCRIBE_LOAD_RES);
  subscribeResetReq = (tovUid: string, pkgCode: string | number, subIds: string) =>
    this.requestById('SUBSCRIBE_RESET_REQ', { tovUid, pkgCode, subIds }, AvatarConst.SUBSCRIBE_RESET_RES);
  avatarRatingRewardReq = (): Promise<string> =>
    this.requestById('AVATAR_RATING_REWARD_REQ', {}, AvatarConst.AVATAR_RATING_REWARD_RES).done();

  getRechGoldReq = (pid: number): ServerRequest =>
    this.requestById('AVATAR_GET_RECHGOLD_REQ', { pid }, AvatarConst.AVATAR_GET_RECHGOLD_RES, pid);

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
