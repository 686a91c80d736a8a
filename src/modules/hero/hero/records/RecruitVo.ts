import { getItemCount } from '#common/items/held.ts';
import { Countdown } from '#common/time/Countdown.ts';
import { App } from '#framework/App.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { RecruitState } from '../../recruit/messages.ts';
import { HeroConfig } from '../HeroConfig.ts';

const topRarity = 3;

export const isJadeOpen = (): boolean => Number(HeroConfig.getRecuritInfo('jadeOpen')) !== 0;

export function hasJadeForDraw(): boolean {
  const { k, v } = HeroConfig.getJadeCost();
  return getItemCount(k) >= v;
}

/** The player's free draws and his trial ten-draw. `RecruitState` explains the fields. */
export class RecruitVo {
  useNormFree = 0;
  useTenTime = 0;
  takeTenAward = false;
  openTen = false;
  tenItems: readonly Reward[] = [];
  /** The screens show these very countdowns, so nobody's seconds differ from the record's. */
  normalRest = new Countdown(0);
  highRest = new Countdown(0);

  /** `cameDue` is called whenever a running cooldown is over. */
  constructor(private readonly cameDue: () => void) {}

  setData({ cf, ccd, hcd, tfc, tf, show, of }: RecruitState): void {
    this.useNormFree = cf ?? this.useNormFree;
    this.useTenTime = tfc ?? this.useTenTime;
    this.tenItems = show ?? this.tenItems;
    this.takeTenAward = (tf ?? Number(this.takeTenAward)) === 1;
    this.openTen = (of ?? Number(this.openTen)) === 1;
    if (typeof ccd === 'number') this.normalRest = new Countdown(ccd);
    if (typeof hcd === 'number') this.highRest = new Countdown(hcd);

    this.awaitNext();
  }

  private awaitNext(): void {
    this.stopTimer();
    const [next] = [this.normalRest, this.highRest].filter(({ left }) => left > 0).sort((a, b) => a.end - b.end);
    if (next) this.waitFor(next);
  }

  /** A timer counts from the latest frame, so it may ring while the last moment still runs. */
  private waitFor(rest: Countdown): void {
    const ring = () => {
      if (rest.left > 0) {
        this.waitFor(rest);
        return;
      }
      this.awaitNext();
      this.cameDue();
    };
    App.TimerManager.doTimer(rest.millisecondsLeft, 1, ring, this);
  }

  stopTimer(): void {
    App.TimerManager.removeAll(this);
  }

  get nromFreeCd(): number {
    return this.normalRest.left;
  }

  get highFreeCd(): number {
    return this.highRest.left;
  }

  get normalFreeLeft(): number {
    return HeroConfig.getNormFreeTot() - this.useNormFree;
  }

  get isNormalFree(): boolean {
    return this.normalFreeLeft > 0 && this.nromFreeCd <= 0;
  }

  /** While the trial ten-draw lasts there are no high draws. */
  get isHighFree(): boolean {
    return !this.isInTrial && this.highFreeCd <= 0;
  }

  /** While it lasts, the trial ten-draw stands in the place of the high draws. */
  get isInTrial(): boolean {
    return this.openTen && !this.takeTenAward;
  }

  get triesLeft(): number {
    return Number(HeroConfig.getRecuritInfo('freeTime')) - this.useTenTime;
  }

  /** Jade counts only while its tab is there to spend it. */
  canFreeRecruit(): boolean {
    return this.isNormalFree || this.isHighFree || (isJadeOpen() && hasJadeForDraw());
  }

  /** Whether the latest try of the trial has a hero of the highest rarity. */
  getHasHeroSSr(): boolean {
    return this.useTenTime > 0 && this.tenItems.some(({ k }) => Number(HeroConfig.getInfo(k)?.star) >= topRarity);
  }
}
