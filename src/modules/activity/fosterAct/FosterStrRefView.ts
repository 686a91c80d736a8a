import { formatPercent } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { cardPage } from '../gearSales/cardPage.ts';
import type { SaleCard } from '../gearSales/GearSaleCard.ts';

function go(): void {
  if (AvatarUtil.getIsSysOpen(SystemId.books)) App.ViewManager.open(ViewConst.BookMain);
}

function cards(): [SaleCard, SaleCard] {
  const event = modelOf(ControllerConst.FosterAct)?.actData;
  const isRunning = event?.actState !== ActState.over;
  const refund = formatPercent(Number(event?.otherParam ?? 0));
  const card = { isRunning, go };
  return [
    { ...card, title: App.tr(1432), desc: App.tr(1426, refund), picture: 'v1_img_jxqh_png', words: App.tr(1430) },
    { ...card, title: App.tr(1433), desc: App.tr(1427), picture: 'v1_img_jxgz_png', words: App.tr(1431) },
  ];
}

export class FosterStrRefView extends cardPage('stage/study', cards) {}
