/*
 * Turns the chief's popup into one for event bosses that are fought for chests. Subclasses supply
 * the event's model, the chest count, its limit and the formation; this class derives the tip line
 * and the state of the attack button from them, both when an object is shown and when the event's
 * model changes.
 */
import { StringUtils } from '#common/text/StringUtils.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { ActivityBaseModel } from '#modules/activity/activity/ActivityBaseModel.ts';
import { EmbattleConst, type EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { RebelBossView } from './RebelBossView.ts';

/** The boss of an event whom each lord attacks alone, for chests, up to `chestLimit`. */
export abstract class ChestBossView extends RebelBossView {
  protected override readonly isNamed = true;
  protected abstract readonly battleType: EmbattleType;
  protected abstract event(): ActivityBaseModel | undefined;
  protected abstract chests(): number;
  protected abstract chestLimit(): number;

  protected override initByViewDotMsg(dot: ViewDotMsg): void {
    this.detectBtn.visible = false;
    this.atkBtn.left = 170;
    this.updateBoxNum();
    super.initByViewDotMsg(dot);
  }

  override updateByModel(model: BaseModel): void {
    if (model === this.event()) this.updateBoxNum();
  }

  protected override updateAtkBtn(): void {
    this.atkBtn.label = App.tr(1753);
  }

  protected isFull = (): boolean => this.chests() >= this.chestLimit();

  /**
   * With 3 chests of 5 the tip is text 1754 with 3 and 5, and the button works. From 5 on it is
   * text 1755 with 5 and 5, and the button is off. Without a running event the tip is empty, but
   * the button still follows the count.
   */
  private updateBoxNum(): void {
    const [isFull, limit] = [this.isFull(), this.chestLimit()];
    const isOn = this.event()?.openState && this.event()?.actData;
    const words = isOn ? App.tr(isFull ? 1755 : 1754, isFull ? limit : this.chests(), limit) : '';
    this.moveTipLb.look = 'c b';
    this.moveTipLb.textFlow = StringUtils.formatTextFlow(words);
    this.atkBtn.enabled = !isFull;
  }

  protected override updateCd(): void {
    this.showTimeLeft(this.viewDotMsg?.getExtCd() ?? 0);
  }

  /** The popup stays open until the army is sent. */
  protected override clickAtkBtn(): void {
    const record = { battleType: this.battleType, viewDotMsg: this.viewDotMsg };
    this.applyControllerFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, record);
  }
}
