import { button } from '#common/nodes.ts';
import { product } from '#common/text/decimals.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { AttrVo } from '#modules/equip/attributes/AttrVo.ts';
import { BloodWarConst } from '../BloodWarConst.ts';
import { ChallengeConfig } from '../ChallengeConfig.ts';

interface BonusOffer {
  /** Its price, and the stars that the player has. */
  readonly star: number;
  readonly hStar: number;
  readonly attr: AttrVo;
  readonly itemId: number;
}

const BloodWarEffectItemSkin = skin(
  { width: 184, height: 330 },
  rowPanel({}),
  image('iconImg', { centerX: 0, top: 28, width: 96, height: 96 }),
  label('lbEffect', { at: [10, 138, 164, 80], look: 'c b lines' }),
  label('lbCost', { at: [10, 222, 164, 30], look: 'c muted' }),
  button('goBtn', { colour: 'blue', label: tr(7826), at: [14, 262, 156, 50] }),
);

/** A bonus for the rest of the run. */
export class BloodWarEffectItemView extends rowOf(BloodWarEffectItemSkin)<BonusOffer> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', () =>
      App.ControllerManager.applyFunc(ControllerConst.BloodWar, BloodWarConst.CHALLENGE_SHOP_BUY_REQ, this.data.itemId),
    );
  }

  protected override dataChanged(): void {
    const { star, hStar, attr, itemId } = this.data;
    this.iconImg.source = ChallengeConfig.getChallengeShopById(itemId)?.icon ?? '';
    this.lbEffect.text = App.tr(7853, attr.name, product(100, attr.value));
    this.lbCost.text = App.tr(7824, star);
    this.goBtn.enabled = hStar >= star;
  }
}
