import { ItemConfig } from '#common/items/ItemConfig.ts';
import { isFull } from '#common/items/isFull.ts';
import { button } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ProState } from '#modules/avatar/profile/ProState.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { storeBar } from './StoreBar.ts';
import { type Stock, stocked } from './stocks.ts';

/** From this share of its room on a resource lies on a cart, below in a sack. */
const cartLoad = 0.7;
const loads: Readonly<Record<number, string>> = {
  [ResourceConst.WOOD]: 'wood',
  [ResourceConst.STONE]: 'stone',
  [ResourceConst.IRON]: 'iron',
  [ResourceConst.FOOD]: 'food',
  [ResourceConst.SILVER]: 'silver',
};

const StorageResItemSkin = skin(
  { width: 544, height: 114 },
  group('bgGp', { ...whole, touchEnabled: true }, rowPanel({})),
  image('iconImg', { at: [8, 8, 96, 96] }),
  label('nameLb', { at: [112, 10, 120, 34], look: 'b', size: 24 }),
  label('ownedLb', { at: [232, 10, 176, 34], look: 'r b' }),
  storeBar('bar', { at: [112, 46, 296, 28] }),
  label('plunderLb', { at: [112, 78, 186, 28], look: 's b' }),
  line(
    { at: [298, 78, 110, 28], align: 'end', gap: 4 },
    image('trendImg', { width: 20 }),
    label('outputLb', { look: 's muted' }),
  ),
  button('getBtn', { colour: 'blue', label: tr(12076), at: [420, 30, 112, 54] }),
);

/** A resource: how much of its room is taken, what could be plundered, and what comes in. */
export class StorageResItemRender extends rowOf(StorageResItemSkin)<Stock> {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () => App.ViewManager.open(ViewConst.GetResource, this.data.id));
    this.bgGp.on('tap', () => App.ViewManager.open(ViewConst.StorageResInfoView, this.data));
  }

  protected override dataChanged(): void {
    const { id, limit } = this.data;
    const parts = stocked(this.data);
    const owned = parts.safe + parts.risk;
    this.iconImg.source = `goods/${loads[id]}-${owned > cartLoad * limit ? 'cart' : 'sack'}`;
    this.nameLb.text = ItemConfig.getItemName(id);
    this.ownedLb.text = App.tr(12070, formatStock(owned), formatStock(limit));
    this.bar.show(parts);
    this.plunderLb.text = parts.risk > 0 ? App.tr(12068, formatStock(parts.risk)) : App.tr(12067);
    this.plunderLb.look = parts.risk > 0 ? 's b bad' : 's b good';
    this.showOutput();
  }

  /** A burning city yields half; a ruined one and plots whose store is full yield nothing. */
  private showOutput(): void {
    const { id, output } = this.data;
    const hasRoom = !isFull(id);
    this.outputLb.look = hasRoom ? 's muted' : 's b bad';
    const state = modelOf(ControllerConst.Avatar)?.getCityStateByPro();
    const stands = state === ProState.stopProduction;
    const now = state === ProState.firePercent ? output / 2 : output;
    const text = stands ? App.tr(12177) : `${formatStock(now)}/h`;
    this.outputLb.textFlow = StringUtils.formatTextFlow(hasRoom ? App.tr(12066, text) : App.tr('已满停产'));
    const usual = modelOfCity().getResBaseOutputByResId(id);
    this.trendImg.visible = hasRoom && !stands && now !== usual;
    this.trendImg.source = now > usual ? 'ck_img_shengji_png' : 'v1_img_xiajiang_png';
  }
}
