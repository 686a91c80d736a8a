import { LoginUtil } from '#boot/LoginUtil.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import { FunctionID } from '#boot/platform/FunctionID.ts';
import { GameUtils } from '#common/game/GameUtils.ts';
import { isWeChat } from '#common/game/isWeChat.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BindPhoneConst } from '#modules/activity/bindPhone/BindPhoneConst.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';

/** An entry that some channels have. */
interface ChannelEntry {
  readonly part: string;
  isShown(): boolean;
  red?(): number;
  /** The sign shines in place of a red dot. */
  shines?(): boolean;
  open(): unknown;
  /** Name of a picture that takes the place of the usual one. */
  icon?(): string;
}

const has = (feature: FunctionID) => platform.enableFunc(feature);

function bindPhone(): void {
  void platform.fireEvent(FireEventType.BINDPHONE, () => {
    const { verify, follow, account = '' } = LoginUtil.accountData ?? {};
    const flags = { verify, phoneBind: 1, follow, account };
    App.ControllerManager.applyFunc(ControllerConst.BindPhone, BindPhoneConst.SHR_VL_GET_MOBILE_AWARD_REQ, flags);
  });
}

/** A reward for something that the player does on his channel. */
const reward = (
  part: string,
  module: 'VRNQ_share' | 'VRNQ_follow' | 'VRNQ_real' | 'QQproTopAct' | 'QQproShareAct',
  feature: FunctionID,
  show: () => unknown,
): ChannelEntry => ({
  part,
  isShown: () => has(feature) && !!modelOf(ControllerConst[module])?.canOpen(),
  red: () => modelOf(ControllerConst[module])?.updateRed() ?? 0,
  open: show,
});

/** One that is an event like others, too. */
const event = (
  part: string,
  module: 'CollectGift' | 'ShareAct' | 'AttentionAct',
  feature: FunctionID,
  id: number,
): ChannelEntry => ({
  part,
  isShown: () => has(feature) && !!modelOf(ControllerConst[module])?.isExist,
  red: () => modelOf(ControllerConst[module])?.getRedNum() ?? 0,
  open: () => GameUtils.openActView(id),
});

const { VRNQShareActView, VRNQFollowActView, VRNQRealActView, QQproTopActView, QQproShareActView } = ViewConst;

export const channelEntries: readonly ChannelEntry[] = [
  {
    part: 'authorizaBtn',
    isShown: () => isWeChat() && modelOf(ControllerConst.Authorization)?.actData?.take === 0,
    red: () => modelOf(ControllerConst.Authorization)?.getRedNum() ?? 0,
    open: () => App.ViewManager.open(ViewConst.AuthorizationView),
  },
  {
    part: 'bindphoneBtn',
    isShown: () => LoginUtil.accountData?.phoneBind === 0 && has(FunctionID.VASP_BINDPHONE),
    red: () => 1,
    open: bindPhone,
  },
  reward('VRNQshareBtn', 'VRNQ_share', FunctionID.VASP_SHARE, () => App.ViewManager.open(VRNQShareActView)),
  reward('VRNQfollowBtn', 'VRNQ_follow', FunctionID.VASP_ATTENTION, () =>
    has(FunctionID.ATTENTION_ACT)
      ? GameUtils.openActView(ActivityIds.ATTENTION_ACT)
      : App.ViewManager.open(VRNQFollowActView),
  ),
  reward('VRNQrealBtn', 'VRNQ_real', FunctionID.VASP_AUTONYM, () => App.ViewManager.open(VRNQRealActView)),
  reward('QQtopBtn', 'QQproTopAct', FunctionID.QQ_TOP, () => App.ViewManager.open(QQproTopActView)),
  reward('QQshareBtn', 'QQproShareAct', FunctionID.QQ_SHARE, () => App.ViewManager.open(QQproShareActView)),
  {
    part: 'QQYellowBtn',
    isShown: () => !has(FunctionID.QQKJ) && !!modelOf(ControllerConst.QQKJGift)?.isExist,
    shines: () => Number(modelOf(ControllerConst.QQKJGift)?.getRedNum()) > 0,
    open: () => GameUtils.openActView(ActivityIds.QQKJ_GIFT),
  },
  {
    part: 'QQJuniorBtn',
    isShown: () => !has(FunctionID.QQKJ) && !!modelOf(ControllerConst.QQKJJunior)?.isOpen(),
    shines: () => !modelOf(ControllerConst.QQKJJunior)?.isGet(),
    open: () => App.ViewManager.open(ViewConst.QQKJJuniorGiftView),
  },
  {
    part: 'reportBtn',
    isShown: () => has(FunctionID.REPORT),
    open: () => App.ViewManager.open(ViewConst.TalentSearchView, undefined, FunctionID.REPORT),
  },
  {
    part: 'phoneGiftBtn',
    isShown: () => {
      const gift = modelOf(ControllerConst.PhoneGift);
      return has(FunctionID.PHONEGIFT) && !!gift?.canOpen() && !!gift.getScreenIcon();
    },
    red: () => modelOf(ControllerConst.PhoneGift)?.updateRed() ?? 0,
    open: () => App.ViewManager.open(ViewConst.PhoneGiftView),
    icon: () => modelOf(ControllerConst.PhoneGift)?.getScreenIcon() ?? '',
  },
  event('CollectBtn', 'CollectGift', FunctionID.COLLECTGIFT, ActivityIds.COLLECTGIFT),
  event('shareBtn', 'ShareAct', FunctionID.SHARE, ActivityIds.SHARE_ACT),
  event('WXattentionBth', 'AttentionAct', FunctionID.ATTENTION_ACT, ActivityIds.ATTENTION_ACT),
  {
    part: 'FBbtn',
    isShown: () => has(FunctionID.FB_BTN) && AvatarUtil.getLevel() >= Number(AvatarConfig.getInitValue('Fblevel')),
    open: () => void platform.fireEvent(FireEventType.FB_PAGE),
  },
];
