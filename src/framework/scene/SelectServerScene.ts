import type { ServerRecord } from '#boot/account/ServerRecord.ts';
import { LoginUtil } from '#boot/LoginUtil.ts';
import { LoginViewIds } from '#boot/views/LoginViewIds.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { ObjectPool } from '../kit/ObjectPool.ts';
import { later } from '../later.ts';
import { BaseScene } from './BaseScene.ts';

/** The player chooses a server. The boot's screens stand on the stage itself, without layers. */
export class SelectServerScene extends BaseScene {
  /** A server that was chosen in the game. */
  override onEnter(server?: ServerRecord): void {
    super.onEnter();
    later.GameUtils?.adapterDeal();
    Tween.removeAll();
    later.Toast?.closeAllTips();
    ObjectPool.clear();
    LoginUtil.openView(LoginViewIds.LoginView, server);
  }

  override onExit(): void {
    super.onExit();
    LoginUtil.closeView(LoginViewIds.LoginView);
  }
}
