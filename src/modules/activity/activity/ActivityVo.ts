import { DateUtils } from '#common/time/DateUtils.ts';
import { serverDate } from '#common/time/serverDate.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ActivityConfig } from './ActivityConfig.ts';
import { type EventBody, Letters } from './messages.ts';

const serverKeys = [
  'id',
  'ty',
  'uiVer',
  'order',
  'st',
  'et',
  'rt',
  'rs',
  'parVer',
  'actState',
  'letters',
  'kbn',
  'kbs',
] as const;
const shownKeys = {
  name: '',
  line: '',
  icon: '',
  banner: '',
  describe: '',
  type: '',
  otherParam: 'otherparam',
  showIcon: 'screenicon',
};

/** Value of `ty` for events without an end. */
export const endless = 3;

const now = () => DateUtils.getTime(true);

/**
 * What the server has told of an event, and how its table presents it. An event's own record adds its fields, and reads
 * them as far as they come:
 *
 *     export class EatChickenVo extends ActivityVo {
 *       ckState: number | undefined;
 *
 *       override updateData(body: EatChickenBody): void {
 *         super.updateData(body);
 *         this.ckState = body.ck ?? this.ckState;
 *       }
 *     }
 *
 * The model makes it and then updates it. A constructor that read the body would lose it: initial values come later.
 */
export class ActivityVo {
  declare id: number;
  /** `endless`, or another number. */
  ty: number | undefined;
  uiVer: number | undefined;
  order: number | undefined;
  /** When it starts, ends and leaves, in milliseconds since 1970. */
  st: number | undefined;
  et: number | undefined;
  rt: number | undefined;
  /** Seconds until it ends, as of `lastRefreshTime`. */
  rs: number | undefined;
  /** In seconds, by the client's clock. */
  lastRefreshTime: number | undefined;
  declare parVer: number;
  /** Whether it runs, is over or only announced. */
  actState: ActState = ActState.running;
  letters: NonNullable<EventBody['letters']> = Letters.none;
  /** Bosses that were beaten. */
  kbn = 0;
  kbs = 0;

  name = '';
  /** What it is about, in a few words. */
  line = '';
  icon = '';
  banner = '';
  /** Its rules, as markup. */
  describe = '';
  /** `ActivityType` */
  type = 1;
  /** Each event reads it in its own way. */
  otherParam: string | number | undefined;
  /** Its signs on the home screen; without any it has none. */
  showIcon: string | number | undefined;

  /** Takes over how the table presents a version; what it leaves open stays as it was. */
  initActData({ id = this.id, parVer }: EventBody): void {
    const row = ActivityConfig.getActivityBase(id, parVer);
    if (!row) return;
    for (const [field, column] of Object.entries(shownKeys)) {
      const value = row[(column || field) as keyof typeof row];
      if (value) assign<ActivityVo>(this, { [field]: value });
    }
  }

  updateActData(body: EventBody): void {
    if (body.parVer !== undefined && body.parVer !== this.parVer) this.initActData(body);
    for (const key of serverKeys) {
      if (body[key] !== undefined) assign<ActivityVo>(this, { [key]: body[key] });
    }
    if (body.rs !== undefined) this.lastRefreshTime = now();
  }

  updateData(body: EventBody): void {
    this.updateActData(body);
  }

  /** The event starts or is reset: what the lord has done in it no longer counts. */
  forget(): void {}

  /** Seconds until it ends. */
  getActivityLeftCD(): number {
    const { rs = 0, lastRefreshTime = 0 } = this;
    return Math.max(0, rs - (now() - lastRefreshTime));
  }

  /** Whether it has ended and only stays for what is still to be claimed. The server may say so a moment later. */
  get isOver(): boolean {
    return (
      this.actState === ActState.over ||
      (this.actState === ActState.running && this.rs !== undefined && this.isTimeUp())
    );
  }

  /** What its head says once it is over. */
  get lastLine(): string {
    return App.tr({ [Letters.none]: 7734, [Letters.all]: 7735, [Letters.allButChest]: 7736 }[this.letters]);
  }

  /** Whether the event is only announced: it can be looked at, and nothing can be done in it yet. */
  get isAnnounced(): boolean {
    return this.actState === ActState.announced;
  }

  /** Its rewards are settled. An event without an end has no seconds left, yet it runs. */
  isTimeUp(): boolean {
    return this.ty !== endless && this.getActivityLeftCD() === 0;
  }

  /** Seconds until it leaves. */
  getActivityRemoveLeftCD(): number {
    return Math.max(0, Math.floor(((this.rt ?? 0) - serverDate()) / 1000));
  }

  /** How long it still runs, or stays; nothing for an event in another state. */
  getActivityLeftCDDesc(): string {
    const told = (text: number, seconds: number) => App.tr(text, DateUtils.formatByType(1000 * seconds, 5));
    if (this.actState === ActState.running) return told(1409, this.getActivityLeftCD());
    return this.actState === ActState.over ? told(1410, this.getActivityRemoveLeftCD()) : '';
  }
}
