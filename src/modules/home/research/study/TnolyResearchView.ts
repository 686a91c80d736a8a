import { lightUp, noteLevel } from '#common/growth/growth.ts';
import { fingerAt } from '#common/guide.ts';
import { checkCosts } from '#common/items/checkCosts.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ConditionKind } from '#modules/build/build/ConditionKind.ts';
import type { Condition } from '#modules/build/build/records/Condition.ts';
import { bonusTexts } from '../bonus.ts';
import type { CollegeRow, ScienceRow } from '../ScienceConfig.ts';
import { TnolyConst } from '../TnolyConst.ts';
import type { TnolyController } from '../TnolyController.ts';
import { TnolyUtils } from '../TnolyUtils.ts';
import { canPay, priceWithoutFree, sayTooDear, showPrice } from './price.ts';
import { TnolyResearchSkin } from './TnolyResearchSkin.ts';

/** Height of the window without its conditions, and of one that has nothing more to study. */
const [around, fullHeight] = [460, 336];
/** Room above and below the window on a low stage. */
const margin = 80;
const rowPitch = 70;

/** A study: what its next level gives and asks for. Here it is begun. */
export class TnolyResearchView extends viewOf(TnolyResearchSkin)<TnolyController> {
  private science: ScienceRow | undefined;
  private costList: readonly { readonly id: number; readonly num: number }[] = [];

  protected override childrenCreated(): void {
    fingerAt(this.researchBtn, 'tnoly_researchsure_btn');
    this.finishBtn.on('tap', this.finishAtOnce, this);
    this.researchBtn.on('tap', this.research, this);
    for (const button of [this.finishBtn, this.researchBtn]) button.on('tapDisabled', this.sayLock, this);
    this.centreBtn.on('tap', () => App.ViewManager.closeView(this));
  }

  override open(science?: ScienceRow): void {
    super.open();
    this.science = science;
    this.updateByModel();
  }

  override close(): void {
    super.close();
    this.conditionList.refreshList([]);
  }

  private get next(): CollegeRow | undefined {
    const { id = 0 } = this.science ?? {};
    return TnolyUtils.getTnolyCollege(id, this.controller.model.getTnolyLv(id) + 1);
  }

  // ---- what it shows ----

  override updateByModel(): void {
    const { science, next } = this;
    if (!science) return;
    const { model } = this.controller;
    const status = model.getTnolyStatus(science.id, false);
    const { now, next: then } = bonusTexts(science.id, model.getTnolyLv(science.id));
    this.studyNode.setTnolyTreeData(science, status);
    if (noteLevel(this, science.id, status.level)) lightUp(this.studyNode);
    this.nameLb.text = science.name;
    // A second tap would buy the next level, too: nobody is asked here.
    this.nextLb.text = this.finishBtn.does = then;
    this.nowLb.text = now;
    this.currentState = status.fullLv ? 'full' : '';
    this.showConditions(next ? TnolyUtils.getTnolyLvUpConditions(next.id) : []);
    const time = model.getResearchTime(science.id);
    this.timeLb.text = DateUtils.formatByType(1000 * time, 1);
    showPrice(this, priceWithoutFree(time));
    const isOpen = !model.getLock(science.id);
    this.finishBtn.enabled = isOpen;
    this.researchBtn.enabled = isOpen;
  }

  /** Long lists scroll where the stage is low. */
  private showConditions(conditions: readonly Condition[]): void {
    const costs = conditions.flatMap((each) => (each.kind === ConditionKind.RESCOST ? each : []));
    const others = conditions.filter(({ kind }) => kind !== ConditionKind.RESCOST);
    this.costList = costs;
    this.costs.show(costs.map(({ id, num }) => [id, num]));
    this.conditionList.refreshList(others);
    const wished = around + others.length * rowPitch;
    this.dlg.dlgHeight =
      this.currentState === 'full' ? fullHeight : Math.min(wished, App.StageUtils.getHeight() - margin);
  }

  // ---- what it does ----

  private checkResources(): boolean {
    return checkCosts(...this.costList.map(({ id, num }) => [id, num] as const));
  }

  /** Why the buttons are grey. */
  private sayLock(): void {
    const lock = this.controller.model.getLock(this.science?.id ?? 0);
    if (lock) say(...lock);
  }

  private start(type: 1 | 2): void {
    const { next } = this;
    if (next) this.applyFunc(TnolyConst.SCIENCE_UP_REQ, next.id, type);
    else say(11058);
  }

  private research(): void {
    if (this.checkResources()) this.start(1);
  }

  private finishAtOnce(): void {
    if (!this.checkResources()) return;
    const price = priceWithoutFree(this.controller.model.getResearchTime(this.science?.id ?? 0));
    if (canPay(price)) this.start(2);
    else if (price.id === ResourceConst.COIN) App.ViewManager.open(ViewConst.CurrencyConversion);
    else sayTooDear(price);
  }
}
