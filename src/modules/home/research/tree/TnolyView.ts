import { fingerAt } from '#common/guide.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { modelOfResearch } from '../modelOfResearch.ts';
import type { ScienceRow } from '../ScienceConfig.ts';
import type { TnolyStatus } from '../TnolyModel.ts';
import { TnolySkin } from './TnolySkin.ts';

const glow = 'plix_yzz_tx_yx_001';

/** Studies at which the tutorial points. */
const fingers: Readonly<Record<number, Finger>> = {
  3051: 'tnoly_prospecting_btn',
  3106: 'tnoly_ranks_btn',
  3111: 'tnoly_crowd_btn',
};

interface Options {
  readonly tapped?: (science: ScienceRow) => unknown;
}

/** A study in its tree, or alone beside its description. */
export class TnolyView extends withSkin(Component, TnolySkin) {
  private science: ScienceRow | undefined;
  private isGlowing = false;
  private readonly ticker = new Ticker(this, (left) => {
    this.timeLb.text = DateUtils.formatByType(1000 * left, 1);
  });

  constructor(private readonly options: Options = {}) {
    super();
    if (options.tapped) this.on('tap', this.onTap, this);
    this.on('added', () => this.wake(true)).on('removed', () => this.wake(false));
  }

  /** False: without its name. */
  get showMore(): boolean {
    return this.currentState !== 'bare';
  }
  set showMore(isShown: boolean) {
    this.currentState = isShown ? '' : 'bare';
  }

  setTnolyTreeData(science?: ScienceRow, status?: TnolyStatus): void {
    this.make();
    this.wake(false);
    this.science = science;
    const isRunning = !!status?.isResching;
    const left = isRunning ? modelOfResearch().getLeftTime() : 0;
    this.isGlowing = left > 0;
    this.nameLb.text = science?.name ?? '';
    this.levelLb.text = science && status ? `${status.level}/${science.maxlv}` : '';
    if (this.showMore) this.levelLb.look = `c night x ${status?.fullLv ? 'good' : 'muted'}`;
    this.showPicture(science?.icon ?? '', status);
    this.timerGrp.visible = isRunning;
    if (left === 0) this.timeLb.text = DateUtils.formatByType(0, 1);
    this.ticker.start(left > 0 ? new Countdown(left) : undefined);
    this.wake(this.onStage);
  }

  /** A study of the alliance: nothing but its picture. */
  setLeagueTechnologyData({ icon }: { readonly icon: string }): void {
    this.make();
    this.showPicture(icon);
    this.levelGrp.visible = false;
    this.timerGrp.visible = false;
  }

  private showPicture(icon: string, { unlock, fullLv }: Partial<TnolyStatus> = { unlock: true }): void {
    this.frameImg.source = unlock ? `ui/slot-${fullLv ? 4 : 2}` : 'ui/slot-empty';
    this.iconImg.source = icon;
    this.iconImg.alpha = unlock ? 1 : 0.45;
    this.lockImg.visible = !unlock;
    this.nameLb.look = `c night x b${unlock ? '' : ' muted'}`;
  }

  /** What only lives while it can be seen. */
  private wake(isAwake: boolean): void {
    fingerAt(this, isAwake && this.options.tapped && fingers[this.science?.id ?? 0]);
    if (!this.isGlowing) return;
    if (isAwake) App.SkeletonUtils?.addUIEffect(this.effectGrp, glow);
    else App.SkeletonUtils?.removeEffect(this.effectGrp, glow);
  }

  private onTap(): void {
    if (!this.science) return;
    App.SoundManager?.playEffect(SoundConst.button_effect);
    this.options.tapped?.(this.science);
  }
}
