import { type AccountFlags, client } from '#boot/client.ts';
import { assign } from '#engine/assign.ts';
import { AuthorizationConst } from '#modules/activity/authorization/AuthorizationConst.ts';
import { BindPhoneConst } from '#modules/activity/bindPhone/BindPhoneConst.ts';
import { SetConst } from '#modules/chat/settings/SetConst.ts';
import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { ViewConst } from '../ids/ViewConst.ts';
import { modelOf } from '../modelOf.ts';

/** Ends the game as it stands, before another account logs in at the channel. Nobody is told, so nothing reconnects. */
export function leaveGame(): void {
  const { ControllerManager, SceneManager, SoundManager } = App;
  ControllerManager.applyFunc(ControllerConst.Set, SetConst.RESET_STATE);
  client.leaveRole?.();
  SceneManager.exit();
  SoundManager?.stopBg();
}

/** From now on no view on which players pay can be opened. */
export function withdrawPayment(): void {
  for (const view of [ViewConst.VipPrivilege, ViewConst.Recharge, ViewConst.FirstGiftAct]) {
    App.ViewManager.unregister(view);
  }
}

function refreshBars(): void {
  for (const view of [ViewConst.HomeHead, ViewConst.HomeUi]) {
    if (App.ViewManager.isOpen(view)) App.ViewManager.open(view);
  }
}

/** What channels ask of the game. */
assign(client, {
  getLeagueName: () => modelOf(ControllerConst.League)?.league?.name ?? '',
  isPlaying: () => App.readyNotify && App.SceneManager.isInGame,
  closeNowView: () => App.ViewManager.closeNowView(),
  leaveGame,
  withdrawPayment,
  refreshBars,
  reportAuthorized: () =>
    App.ControllerManager.applyFunc(ControllerConst.Authorization, AuthorizationConst.EMPOWERACT_ATT_REQ),
  reportProved: (flags: AccountFlags) =>
    App.ControllerManager.applyFunc(ControllerConst.BindPhone, BindPhoneConst.SHR_VL_GET_MOBILE_AWARD_REQ, flags),
} satisfies Partial<typeof client>);
