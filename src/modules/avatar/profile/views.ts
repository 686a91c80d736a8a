import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewClass } from '#framework/view/Views.ts';
import { ResExchangeView } from './exchange/ResExchangeView.ts';
import { SelectedPieceView } from './exchange/SelectedPieceView.ts';
import { SelectedResView } from './exchange/SelectedResView.ts';
import { lordViews } from './lordViews.ts';
import { RechargeView } from './recharge/RechargeView.ts';
import { BuyOrderView } from './refills/BuyOrderView.ts';
import { BuyVitView } from './refills/BuyVitView.ts';
import { VipPrivilegeView } from './vip/VipPrivilegeView.ts';
import { VipUpgradeView } from './vip/VipUpgradeView.ts';

const { UI_Main, UI_Popup } = LayerManager;

/** All screens of the module, each with the layer on which it stands. */
const views: readonly (readonly [id: number, view: ViewClass, layer: Group])[] = [
  [ViewConst.VipPrivilege, { VipPrivilegeView }, UI_Main],
  [ViewConst.VipUpgrade, { VipUpgradeView }, UI_Popup],
  [ViewConst.Recharge, { RechargeView }, UI_Popup],
  [ViewConst.ResExchangeView, { ResExchangeView }, UI_Main],
  [ViewConst.SelectedResView, { SelectedResView }, UI_Main],
  [ViewConst.SelectedPieceView, { SelectedPieceView }, UI_Main],
  [ViewConst.BuyVitView, { BuyVitView }, UI_Popup],
  [ViewConst.BuyOrderView, { BuyOrderView }, UI_Popup],
  ...lordViews,
];

export function registerViews(controller: BaseController): void {
  for (const [id, view, layer] of views) App.ViewManager.register(id, view, controller, layer);
}
