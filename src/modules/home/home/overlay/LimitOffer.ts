import { ItemConfig } from '#common/items/ItemConfig.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { removeLight, showLight } from '../bars/light.ts';
import { IconItem } from './IconItem.ts';

/** The hero whom the player can get for a short time: of several offers the one that ends first. */
export class LimitOffer extends IconItem {
  protected override childrenCreated(): void {
    assign(this.iconGp, { clip: true, clipCorner: 24 });
    this.iconImg.face = true;
    this.on('tap', () => {
      this.setRedPoint(0);
      App.ViewManager.open(ViewConst.HeroLimitBuyAct);
    });
  }

  updateLimitBuy(): void {
    const offers = modelOf(ControllerConst.HeroLimitBuyAct)?.actData;
    if (offers?.actDataArr) offers.updateActDataArr();
    const offer = offers?.actDataArr?.length ? offers.getActDataByTaskId() : undefined;
    this.visible = offer !== undefined;
    if (!offers || !offer) {
      this.stopUpdateHandler();
      removeLight(this.lightGp);
      return;
    }
    showLight(this.lightGp, 72);
    this.icon = ItemConfig.getItemIcon(offer.hero) ?? '';
    this.updateCd(offers.getTimeByTaskId(offer.taskid), true);
  }

  protected override ended(): void {
    this.updateLimitBuy();
  }
}
