import { lightUp, noteLevel } from '#common/growth/growth.ts';
import { fingerAt } from '#common/guide.ts';
import { WxUtils } from '#common/notifications/WxUtils.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { bonusOf } from '../bonus.ts';
import { hurry } from '../hurry.ts';
import { ScienceConfig, type ScienceRow } from '../ScienceConfig.ts';
import { TnolyConst } from '../TnolyConst.ts';
import type { TnolyController } from '../TnolyController.ts';
import { TnolyKind } from '../TnolyKind.ts';
import { TnolyUtils } from '../TnolyUtils.ts';
import { TnolyMainSkin } from './TnolyMainSkin.ts';

const glow = 'plix_yzz_tx_lx_001';
/** Notice of the channel that tells when a study is over. */
const finishNotice = 12;

const { CITY, RES, ARMY, ASSIST } = TnolyKind;

/** The academy: what is studied now, or should be next, and the way into the four trees. */
export class TnolyMainView extends viewOf(TnolyMainSkin)<TnolyController> {
  protected override _resGroup = 'release_research';
  /** What runs, or what the steward recommends. */
  private science: ScienceRow | undefined;
  private ticker: Ticker | undefined;

  protected override childrenCreated(): void {
    fingerAt(this.armyBtn, 'tnoly_military_btn');
    fingerAt(this.resBtn, 'tnoly_res_btn');
    for (const [kind, { button }] of this.kinds) button.on('tap', () => this.openTree(kind));
    this.actionBtn.on('tap', this.act, this);
    this.ticker = new Ticker(this, (left) => this.showTime(left));
  }

  private get kinds() {
    return new Map([
      [CITY, { button: this.cityBtn, effect: this.cityEffect }],
      [ARMY, { button: this.armyBtn, effect: this.armyEffect }],
      [RES, { button: this.resBtn, effect: this.resEffect }],
      [ASSIST, { button: this.assistBtn, effect: this.assistEffect }],
    ]);
  }

  override open(): void {
    super.open();
    this.updateByModel();
    WxUtils.createWxSubscribe(this.wxNoticeGp, finishNotice);
  }

  override close(): void {
    super.close();
    this.ticker?.stop();
    WxUtils.removeWxSubscribe(this.wxNoticeGp);
  }

  // ---- what it shows ----

  override updateByModel(): void {
    const { model } = this.controller;
    const isRunning = model.isResearching();
    this.science = isRunning ? model.getFinishTnoly() : model.getRecommendTnoly();
    this.currentState = this.science ? '' : 'idle';
    this.progressGrp.visible = isRunning;
    for (const [kind, { effect }] of this.kinds) {
      if (isRunning && kind === this.science?.type) App.SkeletonUtils?.addUIEffect(effect, glow);
      else App.SkeletonUtils?.removeEffect(effect, glow);
    }
    if (this.science) this.showScience(this.science);
    this.cdBar.maximum = isRunning ? model.getResearchingTotalTime() : 0;
    this.ticker?.start(isRunning ? new Countdown(model.getLeftTime()) : undefined);
    if (!isRunning) this.actionBtn.label = App.tr(11046);
    this.lightGrown();
  }

  /** A study that no longer stands at the foot is lit at its kind. */
  private lightGrown(): void {
    for (const [kind, { button }] of this.kinds)
      for (const { id } of ScienceConfig.getTnolyTreeByKind(kind).flat())
        if (noteLevel(this, id, this.controller.model.getTnolyLv(id)))
          lightUp(id === this.science?.id ? this.studyNode : button.find('classifySlot'));
  }

  private showScience(science: ScienceRow): void {
    const { model } = this.controller;
    const status = model.getTnolyStatus(science.id, false);
    const level = status.level + (model.isTnolyFinished() ? 1 : 0);
    const next = TnolyUtils.getTnolyCollege(science.id, level + 1);
    this.studyNode.setTnolyTreeData(science, { ...status, level });
    this.nameLb.text = science.name;
    this.kindLb.text = TnolyUtils.getTnolyClassifyStr(science.type, true);
    this.descLb.text = next ? bonusOf(next).join('+') : App.tr(11049);
  }

  private showTime(left: number): void {
    const free = this.controller.model.isHaveFreeSpeed() ? 11063 : 11047;
    this.actionBtn.label = App.tr(left > 0 ? free : 11048);
    this.cdBar.value = this.cdBar.maximum - left;
    this.cdBar.label = DateUtils.formatByType(1000 * left, 1);
  }

  // ---- what it does ----

  private openTree(kind: TnolyKind): void {
    App.ViewManager.open(ViewConst.TnolyTreeView, kind);
  }

  private act(): void {
    const { model } = this.controller;
    if (!model.isResearching()) App.ViewManager.open(ViewConst.TnolyResearchView, this.science);
    else if (model.isTnolyFinished()) this.applyFunc(TnolyConst.SCIENCE_OPERATE_REQ, 2, model.ns);
    else if (model.isHaveFreeSpeed()) this.applyFunc(TnolyConst.SCIENCE_OPERATE_REQ, 1, model.ns);
    else hurry();
  }
}
