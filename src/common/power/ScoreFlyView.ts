import { assign } from '#engine/assign.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { formatCount } from '../text/numbers.ts';
import { ScoreFlySkin } from './ScoreFlySkin.ts';

const effect = 'plix_zdlzj_s_001';
/** Milliseconds between two changes of the digits. */
const tick = 40;
/** Milliseconds until the latest end of it all. */
const latest = 3000;

/** The power with its first digits as they are, and all others still turning. */
const turning = (power: string, settled: number): string =>
  (power.slice(0, settled) + [...power.slice(settled)].map(() => Math.floor(Math.random() * 9)).join('')).replace(
    /\B(?=(?:\d{3})+$)/g,
    ',',
  );

/** Where it stands: right below the title of a page, or below the plates over the map. */
const [onPage, onMap] = [74, 132];

/** Shows how the lord's combat power has changed. It takes no touches and closes by itself. */
export class ScoreFlyView extends viewOf(ScoreFlySkin) {
  protected override _resGroup = 'release_scorefly';
  override touchEnabled = false;
  override touchChildren = false;
  /** The new power. */
  private endNum = '';
  /** Milliseconds until the next digit settles, digits that have, and the time since the last one did. */
  private bitTime = 0;
  private curIndex = 0;
  private continueTime = 0;

  override open(before: number, now: number): void {
    super.open();
    this.stop();
    this.baseGrp.top = App.ViewManager.getHasFullDlg() ? onPage : onMap;
    this.endNum = String(now);
    const isLoss = before > now;
    this.subBit.font = isLoss ? 'v1_fonts_zhanlisuzihong_fnt' : 'v1_fonts_zhanlisuzilv_fnt';
    this.subBit.text = isLoss ? formatCount(now - before) : `+${formatCount(now - before)}`;
    this.startEff();
    this.startRoll();
    App.TimerManager.doTimer(latest, 1, this.closeSelf, this);
  }

  private startEff(): void {
    const { img1, img2, sorceBit, subBit } = this;
    assign(subBit, { visible: false, alpha: 1 });
    img2.visible = false;
    Tween.get(img1).set({ scale: 0.4, alpha: 0.41 }).to({ scale: 1, alpha: 1 }, 210);
    Tween.get(img2).wait(210).set({ visible: true, scale: 1.1, alpha: 0.5 }).to({ scale: 1.2, alpha: 0 }, 620);
    Tween.get(sorceBit)
      .set({ visible: true, scale: 3, alpha: 0.08 })
      .to({ scale: 1, alpha: 1 }, 210)
      .call(() => {
        subBit.visible = true;
      });
    App.SkeletonUtils?.addUIEffect(this.effGroup, effect);
  }

  // ---- digits: they turn until they settle, one after the other ----

  private startRoll(): void {
    this.bitTime = Math.ceil(1000 / this.endNum.length);
    this.curIndex = 0;
    this.continueTime = 0;
    App.TimerManager.doTimer(tick, 0, this.roll, this);
    this.roll(tick);
  }

  private roll(elapsed: number): void {
    if (this.continueTime >= this.bitTime) {
      this.continueTime = 0;
      this.curIndex++;
    } else this.continueTime += elapsed;
    this.sorceBit.text = turning(this.endNum, this.curIndex);
    if (this.curIndex < this.endNum.length) return;
    App.TimerManager.remove(this.roll, this);
    Tween.get(this.subBit)
      .to({ y: this.subBit.y - 20, alpha: 0 }, 600)
      .call(this.closeSelf, this);
  }

  // ---- end ----

  private closeSelf(): void {
    App.ViewManager.close(ViewConst.ScoreFly);
  }

  private stop(): void {
    App.TimerManager.removeAll(this);
    for (const part of [this.img1, this.img2, this.sorceBit, this.subBit]) Tween.remove(part);
    App.SkeletonUtils?.removeEffect(this.effGroup, effect);
  }

  override close(): void {
    super.close();
    this.stop();
  }
}
