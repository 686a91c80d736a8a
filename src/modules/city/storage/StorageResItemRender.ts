import { ItemConfig } from '#common/items/ItemConfig.ts';
import { button } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { assign } from '#engine/assign.ts';
import { progressBar, slot } from '#engine/controls/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ProState } from '#modules/avatar/profile/ProState.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';

export interface Stock {
  /** `ResourceConst` */
  readonly id: number;
  /** How much the city can hold, and how much of it no enemy can take. */
  readonly limit: number;
  readonly protect: number;
  /** In an hour. */
  readonly output: number;
  /** What comes from items is safe whatever it is; the rest lies open. */
  readonly safe: number;
  readonly open: number;
}

const StorageResItemSkin = skin(
  { width: 564, height: 104 },
  group('bgGp', { ...whole, touchEnabled: true }, rowPanel({})),
  slot('iconSlot', { at: [12, 14, 76, 76] }),
  label('outputTitleLb', { at: [100, 12, 74, 28], look: 's' }),
  line(
    { at: [180, 12, 130, 28], align: 'start' },
    label('outputLb', { look: 's b' }),
    image('trendImg', { width: 20, height: 22 }),
  ),
  label('plunderTitleLb', { at: [312, 12, 66, 28], look: 's' }),
  label('plunderLb', { at: [378, 12, 70, 28], look: 's b' }),
  label('ownedTitleLb', { at: [100, 56, 80, 28], look: 's' }),
  progressBar('bar', { at: [180, 56, 240, 28], slideDuration: 0 }),
  button('getBtn', { colour: 'blue', label: tr(12076), at: [436, 27, 118, 50] }),
);

/** A resource: what comes in, what could be plundered, and how much of its room is taken. */
export class StorageResItemRender extends rowOf(StorageResItemSkin)<Stock> {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () => App.ViewManager.open(ViewConst.GetResource, this.data.id));
    this.bgGp.on('tap', () => App.ViewManager.open(ViewConst.StorageResInfoView, this.data));
    this.iconSlot.touchEnabled = false;
  }

  protected override dataChanged(): void {
    const { id, limit, protect, safe, open } = this.data;
    const write = (part: typeof this.outputLb, text: number, ...values: unknown[]) => {
      part.textFlow = StringUtils.formatTextFlow(App.tr(text, ...values));
    };
    assign(this.iconSlot, { icon: ItemConfig.getItemIcon(id) });
    write(this.outputTitleLb, 12065, ItemConfig.getItemName(id));
    write(this.plunderTitleLb, 12067);
    write(this.plunderLb, 12068, formatStock(Math.max(0, open - protect)));
    write(this.ownedTitleLb, 12069);
    const owned = safe + open;
    const label = `${formatStock(owned)}/${formatStock(limit)}`;
    assign(this.bar, { maximum: Math.max(1, limit), value: Math.min(owned, limit), label });
    this.showOutput();
  }

  /** A burning city yields half, a ruined one nothing. */
  private showOutput(): void {
    const { id, output } = this.data;
    const state = modelOf(ControllerConst.Avatar)?.getCityStateByPro();
    const stands = state === ProState.stopProduction;
    const now = state === ProState.firePercent ? output / 2 : output;
    const text = stands ? App.tr(12177) : `${formatStock(now)}/h`;
    this.outputLb.textFlow = StringUtils.formatTextFlow(App.tr(12066, text));
    const usual = modelOfCity().getResBaseOutputByResId(id);
    this.trendImg.visible = !stands && now !== usual;
    this.trendImg.source = now > usual ? 'ck_img_shengji_png' : 'v1_img_xiajiang_png';
  }
}
