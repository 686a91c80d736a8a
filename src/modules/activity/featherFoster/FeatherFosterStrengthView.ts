import { toNumbers } from '#common/cells/pairs.ts';
import { product } from '#common/text/decimals.ts';
import { App } from '#framework/App.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { FeatherItemType } from '#modules/equip/feather/FeatherConst.ts';
import { cardPage } from '../gearSales/cardPage.ts';
import type { SaleCard } from '../gearSales/GearSaleCard.ts';

const { FeatherMain, FeatherBuy, FeatherStore } = ViewConst;

function go(page: typeof FeatherBuy | typeof FeatherStore, kind?: FeatherItemType): void {
  if (AvatarUtil.getIsSysOpen(SystemId.wings)) App.ViewManager.open(FeatherMain, page, kind);
}

function cards(): [SaleCard, SaleCard] {
  const event = modelOf(ControllerConst.FeatherFoster)?.actData;
  const isRunning = event?.actState !== ActState.over;
  const [low = 0, high = 0, price = 1] = toNumbers(event?.otherParam, ';');
  return [
    {
      title: App.tr(20270),
      desc: App.tr(20271, low, high),
      picture: 'v1_img_cyzh_png',
      words: App.tr(20272),
      isRunning,
      go: () => go(FeatherBuy),
    },
    {
      title: App.tr(20721),
      desc: App.tr(20273, product(100, price)),
      picture: 'v1_img_lhqh_png',
      words: App.tr(1430),
      isRunning,
      go: () => go(FeatherStore, FeatherItemType.Soul),
    },
  ];
}

export class FeatherFosterStrengthView extends cardPage('stage/open', cards) {}
