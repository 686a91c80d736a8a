import { LoginUtil } from '#boot/LoginUtil.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import { FunctionID } from '#boot/platform/FunctionID.ts';
import { LoginViewIds } from '#boot/views/LoginViewIds.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { leaveGame } from '#framework/start/channelServices.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { FightConst } from '#modules/fight/fight/FightConst.ts';
import { SetViewSkin } from './SetViewSkin.ts';

declare global {
  /** The button to the customer service that one channel's page lays over the settings. */
  var contactButton: { destroy(): void } | undefined;
}

function removeContactButton(): void {
  globalThis.contactButton?.destroy();
  globalThis.contactButton = undefined;
}

/** Changes the account. Some channels do it all by themselves. */
function switchAccount(): void {
  if (!platform.enableFunc(FunctionID.SPECIAL6837)) {
    void platform.fireEvent(FireEventType.LOGOUT);
    return;
  }
  void platform.fireEvent(FireEventType.SWITCH_ACCOUNT);
  void platform.fireEvent(FireEventType.UPDATEROLE, 'exitGame');
  leaveGame();
  if (LoginUtil.accountData) LoginUtil.accountData.reconnect = false;
  LoginUtil.loginSDKReq();
}

function chooseServer(): void {
  LoginUtil.isReset = true;
  LoginUtil.openView(LoginViewIds.LoginServer, true);
}

/** Account, server and version of this login, and the ways to change them. */
export class SetView extends viewOf(SetViewSkin) {
  protected override childrenCreated(): void {
    this.setResGp('release_set');
    const entries: [Part, () => unknown][] = [
      [this.gameBtn, () => App.ViewManager.open(ViewConst.SetGameView)],
      [this.accountBtn, switchAccount],
      [this.serverBtn, chooseServer],
      [this.helpBtn, () => App.ViewManager.open(ViewConst.HelpMain)],
      [this.fightBtn, () => this.applyControllerFunc(ControllerConst.Fight, FightConst.playReportTest)],
    ];
    for (const [entry, action] of entries) {
      entry.on('tap', () => {
        removeContactButton();
        action();
      });
    }
    this.serviceBtn.on('tap', () => platform.fireEvent(FireEventType.ONSHOWFEEDBACKANDHELPER));
  }

  override open(): void {
    super.open();
    const { account = '', lastServer } = LoginUtil.accountData ?? {};
    const lord = modelOf(ControllerConst.Avatar)?.avatarInfo;
    if (lord) this.head.setAvatarInfo(lord);
    this.accountLb.text = App.tr(7502, account);
    this.serverLb.text = App.tr(7501, lastServer?.ne ?? '');
    this.versionLb.text = App.tr(7503, globalThis._gameCfg_?.version ?? '');
    this.fightBtn.visible = platform.enableFunc(FunctionID.DISABLE_FIGHT_TEST);
    this.serviceBtn.visible = platform.enableFunc(FunctionID.CALLCENTER);
    void platform.fireEvent(FireEventType.DOUYINGKEFU);
  }

  override close(): void {
    super.close();
    removeContactButton();
  }
}
