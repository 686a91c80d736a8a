import { splitMuilt } from '#common/cells/pairs.ts';
import { Countdown } from '#common/time/Countdown.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import { BoxState, type CoinBox, type CoinTreasureBody } from './messages.ts';

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    /** From how many stored coins on which share comes on top: "0,0.05;500,0.1". */
    [ActivityIds.COIN_TREASURE]: { readonly proportion: string };
  }
}

export interface TreasureBox extends CoinBox {
  /** Each box counts from the moment at which its own time came. */
  readonly ready?: Countdown | undefined;
}

/** The share that comes on top of the stored coins. */
interface CoinBonus {
  readonly share: number;
  /** Coins that bring the next step; nothing on the last. */
  readonly nextCoin: number | undefined;
}

const received = (box: CoinBox): TreasureBox => ({
  ...box,
  coin: Math.round(box.coin),
  ready: box.time ? new Countdown(box.time / 1000) : undefined,
});

export class CoinTreasureVo extends ActivityVo {
  /** Days, each with a box. */
  numConf = 0;
  isClose = false;
  private end: Countdown | undefined;
  /** In the order of the days. */
  boxes: readonly TreasureBox[] = [];
  /** All coins that are stored. */
  coin = 0;

  override updateData(body: CoinTreasureBody): void {
    super.updateData(body);
    this.numConf = body.numConf || this.numConf;
    // Once closed it stays so.
    this.isClose ||= body.isClosed === true;
    if (body.endTime) this.end = new Countdown(body.endTime / 1000);
    if (!body.boxes) return;
    const news = body.boxes.map(received);
    const newsOf = (day: number) => news.find((box) => box.day === day);
    this.boxes =
      this.boxes.length > 0
        ? this.boxes.map((box) => newsOf(box.day) ?? box)
        : this.isClose
          ? news
          : this.complete(news);
    this.coin = this.boxes.find(({ state }) => state === BoxState.storing)?.totalCoin ?? this.coin;
  }

  override forget(): void {
    this.isClose = false;
    this.boxes = [];
  }

  /** Days that the server leaves out were missed, or are still to come. */
  private complete(boxes: readonly TreasureBox[]): TreasureBox[] {
    const last = Math.max(0, ...boxes.map(({ day }) => day));
    return Array.from({ length: this.numConf }, (_, at) => {
      const day = at + 1;
      const state = day < last ? BoxState.missed : BoxState.later;
      return boxes.find((box) => box.day === day) ?? { day, coin: 0, state };
    });
  }

  /** Seconds until it ends. */
  getEndTime(): number | undefined {
    return this.end?.left;
  }

  /** Seconds until the box of a day can be taken. */
  getReceiveLeftCD(day: number): number {
    return this.boxes.find((box) => box.day === day)?.ready?.left ?? 0;
  }

  getChangeProportion(): CoinBonus {
    const cell = ActivityConfig.getActivitySub(ActivityIds.COIN_TREASURE)?.[1]?.proportion;
    const steps = splitMuilt(cell ?? '', ';', ',').map(([coins, share]) => [Number(coins), Number(share)] as const);
    const [, share = 0] = steps.findLast(([coins]) => this.coin >= coins) ?? [];
    return { share, nextCoin: steps.find(([coins]) => coins > this.coin)?.[0] };
  }
}
