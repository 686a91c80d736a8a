import { LoginUtil } from '#boot/LoginUtil.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import { FunctionID } from '#boot/platform/FunctionID.ts';
import type { Medal, SignInfo } from '#common/bars/RoundSign.ts';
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
  readonly name: string;
  readonly icon: string;
  readonly medal?: Medal;
  readonly text: number;
  isShown(): boolean;
  red?(): number;
  /** The sign shines in place of a red dot. */
  shines?(): boolean;
  open(): unknown;
}

const has = (feature: FunctionID) => platform.enableFunc(feature);

function bindPhone(): void {
  void platform.fireEvent(FireEventType.BINDPHONE, () => {
    const { verify, follow, account = '' } = LoginUtil.accountData ?? {};
    const flags = { verify, phoneBind: 1, follow, account };
    App.ControllerManager.applyFunc(ControllerConst.BindPhone, BindPhoneConst.SHR_VL_GET_MOBILE_AWARD_REQ, flags);
  });
}

type Look = readonly [name: string, icon: string, text: number];

/** A reward for something that the player does on his channel. */
const reward = (
  [name, icon, text]: Look,
  module: 'VRNQ_share' | 'VRNQ_follow' | 'VRNQ_real' | 'QQproTopAct' | 'QQproShareAct',
  feature: FunctionID,
  show: () => unknown,
): ChannelEntry => ({
  name,
  icon,
  text,
  isShown: () => has(feature) && !!modelOf(ControllerConst[module])?.canOpen(),
  red: () => modelOf(ControllerConst[module])?.updateRed() ?? 0,
  open: show,
});

/** One that is an event like others, too. */
const event = (
  [name, icon, text]: Look,
  module: 'CollectGift' | 'ShareAct' | 'AttentionAct',
  feature: FunctionID,
  id: number,
): ChannelEntry => ({
  name,
  icon,
  text,
  isShown: () => has(feature) && !!modelOf(ControllerConst[module])?.isExist,
  red: () => modelOf(ControllerConst[module])?.getRedNum() ?? 0,
  open: () => GameUtils.openActView(id),
});

const { VRNQShareActView, VRNQFollowActView, VRNQRealActView, QQproTopActView, QQproShareActView } = ViewConst;

const channelEntries: readonly ChannelEntry[] = [
  {
    name: 'authorizaBtn',
    icon: 'icon/seal',
    text: 1699,
    isShown: () => isWeChat() && modelOf(ControllerConst.Authorization)?.actData?.take === 0,
    red: () => modelOf(ControllerConst.Authorization)?.getRedNum() ?? 0,
    open: () => App.ViewManager.open(ViewConst.AuthorizationView),
  },
  {
    name: 'bindphoneBtn',
    icon: 'icon/bell',
    text: 1689,
    isShown: () => LoginUtil.accountData?.phoneBind === 0 && has(FunctionID.VASP_BINDPHONE),
    red: () => 1,
    open: bindPhone,
  },
  reward(['VRNQshareBtn', 'icon/share', 1690], 'VRNQ_share', FunctionID.VASP_SHARE, () =>
    App.ViewManager.open(VRNQShareActView),
  ),
  reward(['VRNQfollowBtn', 'icon/flag', 1691], 'VRNQ_follow', FunctionID.VASP_ATTENTION, () =>
    has(FunctionID.ATTENTION_ACT)
      ? GameUtils.openActView(ActivityIds.ATTENTION_ACT)
      : App.ViewManager.open(VRNQFollowActView),
  ),
  reward(['VRNQrealBtn', 'icon/tally', 1692], 'VRNQ_real', FunctionID.VASP_AUTONYM, () =>
    App.ViewManager.open(VRNQRealActView),
  ),
  reward(['QQtopBtn', 'icon/upgrade', 1693], 'QQproTopAct', FunctionID.QQ_TOP, () =>
    App.ViewManager.open(QQproTopActView),
  ),
  reward(['QQshareBtn', 'icon/share', 1690], 'QQproShareAct', FunctionID.QQ_SHARE, () =>
    App.ViewManager.open(QQproShareActView),
  ),
  {
    name: 'QQYellowBtn',
    icon: 'icon/vip',
    medal: 'violet',
    text: 1694,
    isShown: () => !has(FunctionID.QQKJ) && !!modelOf(ControllerConst.QQKJGift)?.isExist,
    shines: () => Number(modelOf(ControllerConst.QQKJGift)?.getRedNum()) > 0,
    open: () => GameUtils.openActView(ActivityIds.QQKJ_GIFT),
  },
  {
    name: 'QQJuniorBtn',
    icon: 'icon/gift',
    medal: 'jade',
    text: 1695,
    isShown: () => !has(FunctionID.QQKJ) && !!modelOf(ControllerConst.QQKJJunior)?.isOpen(),
    shines: () => !modelOf(ControllerConst.QQKJJunior)?.isGet(),
    open: () => App.ViewManager.open(ViewConst.QQKJJuniorGiftView),
  },
  {
    name: 'reportBtn',
    icon: 'icon/officials',
    text: 1696,
    isShown: () => has(FunctionID.REPORT),
    open: () => App.ViewManager.open(ViewConst.TalentSearchView, undefined, FunctionID.REPORT),
  },
  {
    name: 'phoneGiftBtn',
    text: 1689,
    get icon() {
      return modelOf(ControllerConst.PhoneGift)?.getScreenIcon() ?? '';
    },
    isShown: () => {
      const gift = modelOf(ControllerConst.PhoneGift);
      return has(FunctionID.PHONEGIFT) && !!gift?.canOpen() && !!gift.getScreenIcon();
    },
    red: () => modelOf(ControllerConst.PhoneGift)?.updateRed() ?? 0,
    open: () => App.ViewManager.open(ViewConst.PhoneGiftView),
  },
  event(['CollectBtn', 'icon/star', 1697], 'CollectGift', FunctionID.COLLECTGIFT, ActivityIds.COLLECTGIFT),
  event(['shareBtn', 'icon/share', 1690], 'ShareAct', FunctionID.SHARE, ActivityIds.SHARE_ACT),
  event(['WXattentionBth', 'icon/flag', 1691], 'AttentionAct', FunctionID.ATTENTION_ACT, ActivityIds.ATTENTION_ACT),
  {
    name: 'FBbtn',
    icon: 'icon/chat',
    text: 1698,
    isShown: () => has(FunctionID.FB_BTN) && AvatarUtil.getLevel() >= Number(AvatarConfig.getInitValue('Fblevel')),
    open: () => void platform.fireEvent(FireEventType.FB_PAGE),
  },
];

export const channelSigns = (): SignInfo[] =>
  channelEntries
    .filter((entry) => entry.isShown())
    .map(({ name, icon, medal = 'lake', text, red, shines, open }) => ({
      name,
      icon,
      medal,
      text: App.tr(text),
      open,
      dot: (red?.() ?? 0) > 0,
      shines: shines?.() ?? false,
    }));
