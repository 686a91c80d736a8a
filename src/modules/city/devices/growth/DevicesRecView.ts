import { toPair } from '#common/cells/pairs.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { button, tapGroup } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { formatTime } from '#common/time/format.ts';
import { assign } from '#engine/assign.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { RecruitPoolType } from '#framework/ids/RecruitPoolType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { ShopQuickBuy } from '#modules/items/shop/ShopConst.ts';
import { DevicesConfig } from '../DevicesConfig.ts';
import { DevicesConst } from '../DevicesConst.ts';
import type { DevicesController } from '../DevicesController.ts';

const panel = { top: 488, bottom: 62, width: 276 } as const;
const foot = { at: [18, 0, 240, 60], top: undefined, bottom: 16 } as const;

const DevicesRecSkin = skin(
  { width: '100%', height: '100%' },
  view(
    { top: 176, height: 300 },
    image({ source: 'sb_img_zhaohuan_jpg', ...whole }),
    group(
      { right: 12, bottom: 12, width: 150, height: 40 },
      frame('ui/plate'),
      iconLabel('tokenLb', { ...whole, look: 'night b', iconSize: 30, align: 'center' }),
    ),
    tapGroup(
      'previewBtn',
      { left: 12, bottom: 6, width: 200, height: 52 },
      image({ source: 'ui/plate', left: 0, right: 0, top: 6, bottom: 6 }),
      label({ ...whole, look: 'c night b link', text: tr(10136) }),
    ),
  ),
  group(
    { ...panel, left: 38 },
    frame('ui/panel-light'),
    image({ source: 'device/stoneThrower-large', centerX: 0, centerY: -50, width: 250 }),
    label('freeLb', { left: 10, right: 10, bottom: 84, height: 30, look: 'c b good' }),
    button('oneBtn', foot),
  ),
  group(
    { ...panel, right: 38 },
    frame('ui/panel-chosen'),
    image({ source: 'device/cloudLadder-large', centerX: -38, centerY: -176, width: 180 }),
    image({ source: 'device/starCompass-large', centerX: 42, centerY: -44, width: 160 }),
    image({ source: 'device/thunderCart-large', centerX: -24, centerY: 96, width: 180 }),
    button('tenBtn', { ...foot, colour: 'gold', label: tr(21172) }),
  ),
);

/** Draws devices: once, now and then for free, or ten times. */
export class DevicesRecView extends viewOf(DevicesRecSkin)<DevicesController> {
  /** The countdown shows a second less than there is: the button changes when that has passed. */
  private readonly ticker = new Ticker(this, (left) => {
    this.freeLb.text = left > 0 ? App.tr(10069, formatTime(left - 1)) : this.freeText;
  });

  private get freeText(): string {
    const total = Number(DevicesConfig.getYard()?.freetimes ?? 0);
    return App.tr(10068, Math.max(0, total - this.controller.model.ft), total);
  }

  protected override childrenCreated(): void {
    this.oneBtn.on('tap', () => this.draw(1));
    this.tenBtn.on('tap', () => this.draw(2));
    this.previewBtn.on('tap', () => App.ViewManager.open(ViewConst.RecruitNewPoolPreView, RecruitPoolType.DEVICES));
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { cd } = this.controller.model;
    const isFree = cd <= 0;
    const { id } = this.price;
    this.ticker.start(new Countdown(cd));
    assign(this.oneBtn, {
      label: App.tr(isFree ? 21171 : 21173),
      colour: isFree ? 'jade' : 'blue',
      dot: isFree,
    });
    assign(this.tokenLb, { icon: ItemConfig.getItemIcon(id), text: formatCount(getItemCount(id)) });
  }

  private get price() {
    const { k, v } = toPair(HeroConfig.getRecuritInfo('devicesItemCost'));
    return { id: k, count: v };
  }

  private draw(type: 1 | 2): void {
    const { id, count } = this.price;
    const isFree = type === 1 && this.controller.model.cd <= 0;
    if (!isFree && getItemCount(id) < (type === 1 ? count : count * 10))
      App.ViewManager.open(ViewConst.ShopQuickBuy, { shopType: ShopQuickBuy.DEVICES });
    else this.applyFunc(DevicesConst.DEVICES_DRAW_REQ, type);
  }
}
