/*
 * Shows the rebuilding level of one building and sends the request for the next. `open` keeps the
 * building and draws it; later model updates draw again through the same `updateView`, which first
 * swaps the kept record for the one the model has now. A tap either sends the request or, if the
 * cost can't be paid, closes the window and leads to where the item is found. After the server's
 * answer the message for a finished rebuild redraws the window, so nothing is changed here in
 * advance.
 */
import { lightUp, noteLevel, playGrowth } from '#common/growth/growth.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { formatPercent } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BuildConfig } from '../BuildConfig.ts';
import { BuildConst } from '../BuildConst.ts';
import type { BuildController } from '../BuildController.ts';
import { BuildModel } from '../BuildModel.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import { present } from '../records/modelOfCity.ts';
import { portraitOf } from '../showData.ts';
import type { ReformLine } from './BuildReformItem.ts';
import { BuildReformSkin } from './BuildReformSkin.ts';

/** Milliseconds in which a second tap does not count. */
const pause = 500;

/** "5%" of 0.05, without the rest that doubles leave. */
const percent = (bonus: string | undefined): string => formatPercent(Number(bonus ?? 0));

/** Rebuilds a building: each level makes it better in two ways. */
export class BuildReformView extends viewOf(BuildReformSkin)<BuildController> {
  private buildVo: BuildVo | undefined;
  private costID = 0;
  /**
   * Minus infinity lets the first tap through, however small the clock's value is.
   */
  private tappedAt = Number.NEGATIVE_INFINITY;

  protected override childrenCreated(): void {
    this.okBtn.on('tap', this.okBtnClick, this);
  }

  override open(building: BuildVo): void {
    super.open();
    this.buildVo = building;
    this.updateView();
  }

  override updateByModel(model: BaseModel, message?: Notice): void {
    // Any other model redraws at once, whatever its message. The building model does so just for a
    // finished rebuild, not for its other messages.
    if (!(model instanceof BuildModel) || message === ProtoType.BUILD_REFORM_RES) this.updateView();
  }

  private updateView(): void {
    // `close` clears the building, so an update that arrives afterwards draws nothing.
    if (!this.buildVo) return;
    const building = present(this.buildVo);
    this.buildVo = building;
    const { type, rl, name, level } = building;
    this.buildImg.source = portraitOf(building, level);
    this.nameLb.text = name;
    if (noteLevel(this, building.location, rl)) {
      lightUp(this.buildImg, 'building');
      playGrowth();
    }
    // Undefined at the last level. That hides the price and the button, fills `topLb`, and leaves
    // the rows without a second value.
    const next = BuildConfig.getReformData(type, rl + 1);
    this.rowList.data = this.lines(building, next);
    this.topLb.text = next ? '' : App.tr(11082);
    this.costLine.visible = next !== undefined;
    this.okBtn.visible = next !== undefined;
    // The second field of the row is the price as `id:amount`: "5:200" gives item 5 and amount
    // 200. Without a next row both become 0.
    const [id = 0, amount = 0] = (next?.[1] ?? '').split(':').map(Number);
    this.costID = id;
    if (!next) return;
    this.costLine.show(id, amount);
    // `enough` is read after `show`, which has just been given the new price.
    this.okBtn.colour = this.costLine.enough ? 'gold' : 'blue';
    this.okBtn.label = App.tr(this.costLine.enough ? 11080 : 10096);
  }

  /** The level and its two bonuses, each beside the next one. */
  private lines({ id, type, rl }: BuildVo, next: readonly string[] | undefined): ReformLine[] {
    // Bonuses start at the third field of a row, so the first description takes field 2 and the
    // second field 3. A missing row or field reads as 0%.
    const current = BuildConfig.getReformData(type, rl);
    const descriptions = (BuildConfig.getBaseById(id)?.reformdes ?? '').split('|');
    return [
      { lab1: App.tr(11081, rl), lab2: next && String(rl + 1) },
      ...descriptions.map((text, at) => ({
        lab1: StringUtils.formatStr(text, percent(current?.[2 + at])),
        lab2: next && `+${percent(next[2 + at])}`,
      })),
    ];
  }

  private okBtnClick(): void {
    const now = clock.now();
    // Taps 300 ms apart send one request; a tap after 500 ms counts again. A refused tap doesn't
    // restart the pause.
    if (!this.buildVo || now - this.tappedAt < pause) return;
    this.tappedAt = now;
    if (this.costLine.enough) this.applyFunc(BuildConst.BUILD_REFORM_REQ, this.buildVo.location);
    else this.findMore();
  }

  /** Leads to where there is more of what it costs. */
  private findMore(): void {
    const { costID } = this;
    const screen = ItemConfig.getItemData(costID)?.jumpid;
    // The window closes even when the item names no screen to go to.
    this.closeSelf();
    if (screen) ShowUtils.jumpToDlg(screen);
  }

  closeSelf(): void {
    App.ViewManager.closeView(this);
  }

  override close(): void {
    super.close();
    this.buildVo = undefined;
    this.rowList.data = [];
    // The view can be opened again, and its first tap must not fall into the pause of the last
    // one.
    this.tappedAt = Number.NEGATIVE_INFINITY;
  }
}
