import { ItemConfig } from '#common/items/ItemConfig.ts';
import type { ItemRow } from '#common/items/ItemRow.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { reportMissing } from '#framework/reportMissing.ts';
import { BuildConfig } from '../BuildConfig.ts';
import { BuildConst } from '../BuildConst.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import { present } from '../records/modelOfCity.ts';
import { SpeedType } from '../SpeedType.ts';
import { portraitOf } from '../showData.ts';
import type { Cost } from '../tables/prices.ts';

/** Something that runs, and what makes it faster. */
export interface SpeedQueue {
  readonly title: number;
  /** What runs: a picture, with its quality if it is a thing; its name; what it becomes. */
  readonly picture: string;
  readonly quality?: number;
  readonly text: string;
  readonly next?: string;
  readonly items: readonly ItemRow[];
  /** Seconds. */
  left(): number;
  total(): number;
  price(seconds: number): Cost;
  finish(): void;
  /** Shortens the work with items that the player has, or that are bought for it. */
  shorten(item: number, count: number, buys: boolean): void;
}

/** What callers tell of a product or of traps in the making. */
export interface Making {
  readonly name: string;
  readonly icon: string;
  readonly quality: number;
  /** Id of the workshop's queue. */
  readonly id?: number;
  /** Uid of the traps. */
  readonly uid?: number;
  /** Seconds. */
  readonly totalTime: number;
}

/** The kind of a speed-up, as its module numbers them, with the items that it takes. */
export type How<Kind> = [kind: Kind, item?: number, count?: number];

/** Quality of the frame round the signs of training and studies. */
export const workQuality = 3;

function building(given: BuildVo): SpeedQueue {
  const record = present(given);
  const { id, name, level, queueId = 0 } = record;
  const ask = (...how: How<1 | 2 | 3 | 4>) =>
    App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.BUILD_ACCELERATE_REQ, queueId, ...how);
  return {
    title: 1375,
    picture: portraitOf(record, level + 1),
    text: App.tr(1349, name, level),
    next: App.tr(1350, level + 1),
    items: ItemConfig.buildSpeedItems,
    left: () => record.getUpLeftTime(),
    total: () => BuildConfig.getBuildUpTime(level + 1, id),
    price: BuildConfig.getCostByTime,
    finish: () => ask(2),
    shorten: (item, count, buys) => ask(buys ? 4 : 3, item, count),
  };
}

/** What all queues of things in the making have in common. */
export const thingOf = ({ name, icon, quality, totalTime }: Making) => ({
  picture: icon,
  quality,
  text: App.tr(1370, name),
  total: () => totalTime,
});

type QueueOf = (running: never) => SpeedQueue;
const queues = new Map<SpeedType, QueueOf>([[SpeedType.BUILD_LEVELUP, building]]);

/** A module brings what it can hasten. `of` gets what `openSpeedUpView` was called with. */
export const addSpeedQueue = <Running extends object>(kind: SpeedType, of: (running: Running) => SpeedQueue): void =>
  void queues.set(kind, of);

export const queueOf = (kind: SpeedType): QueueOf | undefined => queues.get(kind) ?? reportMissing(`speed-up ${kind}`);

export const speedQueue = (running: object, kind: SpeedType): SpeedQueue | undefined =>
  queueOf(kind)?.(running as never);
