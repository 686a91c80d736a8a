import { FunctionID } from '#boot/platform/FunctionID.ts';
import { topOfSigns } from '#common/bars/belowNews.ts';
import { hideNamesUnder } from '#common/bars/covers.ts';
import { fitBar } from '#common/bars/fitBar.ts';
import { isWide } from '#common/bars/isWide.ts';
import { menuInset } from '#common/bars/menuInset.ts';
import { fingerAt, fingerWaitsAt } from '#common/guide.ts';
import { assign } from '#engine/assign.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { isModelOf, modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { isEventModel } from '../bars/models.ts';
import { HeadTask } from './HeadTask.ts';
import { notices } from './notices.ts';
import { atEdges, inColumn } from './places.ts';
import { bindTaps } from './taps.ts';

const modules = Object.keys(notices) as (keyof typeof notices)[];

/**
 * The bar over the city and the world. It opens anew each time the player comes into his city, and never closes: what is
 * bound for good is bound when its parts are made. `currentState` is where the player is, 'city' or 'world'.
 */
export class HomeHeadView extends HeadTask {
  /** Whose bar it is. Another lord may log in without leaving the page. */
  private lord: number | undefined;

  protected override childrenCreated(): void {
    fingerAt(this.avatarHead, 'avatar_enter_btn');
    fingerAt(this.vipBtn, 'vip_enter_btn');
    fingerAt(this.shop, 'shop_enter_btn');
    fingerWaitsAt(this.activity, 'activity_enter_btn');
    fingerWaitsAt(this.welfare, 'welfare_enter_btn');
    bindTaps(this);
    hideNamesUnder(this.insetImg, this.topGrp, this.rightGroup, this.plateGrp, this.taskGroup);
    this.on('resize', this.fitWindow, this);
  }

  override open(): void {
    super.open();
    this.currentState = this.controller.homeFightState;
    this.meet(modelOf(ControllerConst.Avatar)?.getId());
    this.updateBuffModel();
    this.updateByAvatarModel();
    this.updateResValue();
    this.updatShipModel();
    this.soon(this.updateByActivityModel);
    this.updateHomeState();
    this.updateTaskShow();
    this.updateOverViewBtnShow();
    this.dealWithIOS();
    this.upperGrp.top = menuInset();
    assign(this.insetImg, { visible: menuInset() > 0, height: menuInset() + 5 });
    this.updateZuan();
  }

  /** What another lord had would look like a gain or a loss of this one. */
  private meet(lord: number | undefined): void {
    if (lord === this.lord) return;
    this.lord = lord;
    this.priorRes = undefined;
    this.oldLv = 0;
  }

  /** What the channel does not offer is hidden. */
  dealWithIOS(): void {
    this.btnGrp.visible = platform.enableFunc(FunctionID.RECHARGE);
    this.prosperityGrp.visible = platform.enableFunc(FunctionID.FANG_RONG);
    // Narrower by as much as it moves aside, or it would leave a phone's screen.
    if (!platform.enableFunc(FunctionID.TASK_IN_LEFT)) assign(this.taskGroup, { centerX: 50, width: 524 });
  }

  updateHomeState(): void {
    this.currentState = this.controller.homeFightState;
    this.fitWindow();
  }

  /** In a wide window what lies over the map goes to the edges. */
  private fitWindow(): void {
    const inCity = this.currentState === 'city';
    const { flow, plates } = isWide() ? atEdges : inColumn;
    fitBar(this.topGrp);
    this.signsGrp.top = topOfSigns();
    assign(this.rightGroup, flow);
    assign(this.plateGrp, plates);
    this.footImg.visible = inCity && !isWide();
    this.refreshPlates();
    this.refreshSigns();
  }

  override updateByModel(model: BaseModel, notice?: Notice): void {
    const module = modules.find((name) => isModelOf(model, name));
    if (module) notices[module]?.(this, notice);
    else if (isEventModel(model) || isModelOf(model, 'Activity')) this.soon(this.eventsChanged);
    this.updateOverViewBtnShow();
  }

  /** Some hundred events tell of themselves after a reconnect. */
  private eventsChanged(): void {
    this.updateByActivityModel();
    this.updateZuan();
  }

  override close(): void {
    super.close();
    this.priorRes = undefined;
  }
}
