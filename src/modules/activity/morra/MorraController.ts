import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { addEventPage } from '../activity/pages.ts';
import { MorraActMainView } from './MorraActMainView.ts';
import { MorraAnimationView } from './MorraAnimationView.ts';
import { MorraConst } from './MorraConst.ts';
import { MorraModel } from './MorraModel.ts';
import { MorraProxy } from './MorraProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.MorraAct]: MorraController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.MorraActMain]: MorraActMainView;
    [ViewConst.MorraAnimation]: MorraAnimationView;
  }
}

/** Stone, scissors and cloth. */
export class MorraController extends BaseController<MorraModel> {
  private readonly proxy = new MorraProxy(this);
  private rewards: readonly Reward[] | undefined;

  constructor() {
    super();
    this.model = new MorraModel();
    addEventPage(ViewConst.MorraActMain, { MorraActMainView });
    App.ViewManager.registerAll([[ViewConst.MorraAnimation, { MorraAnimationView }, LayerManager.UI_Popup]], this);
    this.registerFunc(MorraConst.MORRA_DAILY_REQ, this.proxy.openBox);
    this.registerFunc(MorraConst.MORRA_POINT_REQ, this.proxy.claim);
    this.registerFunc(MorraConst.MORRA_GAME_REQ, this.proxy.play);
  }

  /** Keeps what the last game has brought, until its hands were shown. */
  saveRewards(rewards: readonly Reward[] | undefined): void {
    this.rewards = rewards;
  }

  getRewards = () => this.rewards;
}
