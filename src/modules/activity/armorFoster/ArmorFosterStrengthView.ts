import { product } from '#common/text/decimals.ts';
import { App } from '#framework/App.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { cardPage } from '../gearSales/cardPage.ts';
import type { SaleCard } from '../gearSales/GearSaleCard.ts';

function strengthen(): void {
  if (AvatarUtil.getIsSysOpen(SystemId.charts)) App.ViewManager.open(ViewConst.ArmorBuildView);
}

function cards(): [SaleCard, SaleCard] {
  const event = modelOf(ControllerConst.ArmorFoster)?.actData;
  const isRunning = event?.actState !== ActState.over;
  return [
    {
      title: App.tr(1922),
      desc: App.tr(1924, product(100, Number(event?.otherParam ?? 1))),
      picture: 'ztby_img_qh_png',
      words: App.tr(1430),
      isRunning,
      go: strengthen,
    },
    {
      title: App.tr(1923),
      desc: App.tr(1925),
      picture: 'ztby_img_zk_png',
      words: App.tr(1926),
      isRunning,
      // The page is open: it shows its other tab.
      go: () => App.ViewManager.open(ViewConst.ArmorFosterMain, ViewConst.ArmorFosterMaterial),
    },
  ];
}

export class ArmorFosterStrengthView extends cardPage('stage/camp', cards) {}
