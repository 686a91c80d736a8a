import { CollectConst } from '#boot/platform/CollectConst.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import { assign, extend } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import { AvatarConst } from './AvatarConst.ts';
import type { AvatarUpdate, Setting } from './messages.ts';
import { resourceFields } from './resourceFields.ts';

/** The record as the server sent it, the power that the player was told last, and the level whose features he has read of. */
type Avatar = MessageBody<'AVATAR_LOAD_RES'> & { olds?: number; toldLv?: number };

/** Countdowns of the record with the moments, in seconds, from which they run. */
const anchors = { ecd: 'ecdLastLoad', scd: 'scdLastLoad', pcd: 'pcdLastLoad', hcd: 'socdLastLoad' } as const;
type CountdownKey = keyof typeof anchors;

/** Troops at home, by the barracks that train them. */
const barracks = [
  ['inf', BuildId.INFANTRY],
  ['cav', BuildId.SOWAR],
  ['arc', BuildId.ARCHER],
  ['adv', BuildId.SCHEMER],
] as const;

const seconds = () => Math.floor(clock.date() / 1000);
const isToday = (moment: number) => new Date(moment).toDateString() === new Date(clock.date()).toDateString();

/** Values that channels want to know of, if a player reaches them on his first day. */
const firstDayPoints = [
  ['r', 29.99, CollectConst.PREMIUMPRODUCT],
  ['s', 200_000, CollectConst.ACHIEVE],
] as const;

/** Keeps the lord's record and merges what changes. Others read it and ask; only the handlers of messages change it. */
export class PlayerRecord extends BaseModel {
  /** Absent until it is loaded. */
  avatarInfo: Avatar | undefined;
  /** By how many milliseconds the client's clock is ahead of the server's: as long as the date was on its way. */
  csTime = 0;
  ecdLastLoad: number | undefined;
  scdLastLoad: number | undefined;
  pcdLastLoad: number | undefined;
  socdLastLoad: number | undefined;

  getAvatarInfo(): Avatar | undefined {
    return this.avatarInfo;
  }

  getLv = (): number => this.avatarInfo?.lv ?? 0;
  getId = (): number | undefined => this.avatarInfo?.id;
  getName = (): string | undefined => this.avatarInfo?.n;

  initAvatarData(body: MessageBody<'AVATAR_LOAD_RES'>): void {
    this.avatarInfo = extend(body, { olds: body.s, toldLv: body.lv });
    if (body.srvt) {
      clock.setDate(body.srvt);
      this.csTime = clock.date() - body.srvt;
    }
    this.anchor(body);
  }

  /** Before the record is loaded there is nothing to change. Views hear of troops only when all else is up to date. */
  updateAvatarData(update: AvatarUpdate): void {
    const record = this.avatarInfo;
    if (!record) return;
    const troops = barracks.map(([key, building]) => [building, record[key] ?? 0, update[key]] as const);
    assign(record, update);
    this.anchor(update);
    if (update.su) this.setAvatarSetting(update.su.k, update.su.v);
    for (const [building, before, after] of troops) {
      if (after !== undefined) this.updateBing(building, before, after);
    }
    this.tellChannel(update);
    // The first login of a day.
    if (update.fo === 1) modelOf(ControllerConst.Activity)?.markAll();
  }

  /** Countdowns run from the moment in which they arrive. Soul balls do not come back while there is nothing to wait for. */
  private anchor(values: AvatarUpdate): void {
    for (const key of Object.keys(anchors) as CountdownKey[]) {
      const value = values[key];
      if (value === undefined || value === null || (key === 'hcd' && value === 0)) continue;
      this[anchors[key]] = seconds();
    }
  }

  private left(key: CountdownKey): number {
    const value = this.avatarInfo?.[key] ?? 0;
    return value > 0 ? Math.max(0, value - (seconds() - (this[anchors[key]] ?? seconds()))) : 0;
  }

  // Seconds until the server gives the next one.
  getEnergyLeftTime = (): number => this.left('ecd');
  getShasLeftTime = (): number => this.left('scd');
  getProsperityLeftTime = (): number => this.left('pcd');
  getRefreshSoulBallTime = (): number => this.left('hcd');

  /** Troops at home have changed: new ones run to their barracks. */
  updateBing(building: number, before: number, after: number): void {
    const city = App.ViewManager.getOpenView(ViewConst.HomeBase);
    if (after > before) city?.soldierRun(building, after - before);
    else city?.showGroundSoldiers();
    this.notify(AvatarConst.REFRESH_CITY_SOLDIER, building);
  }

  private tellChannel(update: AvatarUpdate): void {
    if (!isToday(this.avatarInfo?.ct ?? 0)) return;
    for (const [key, value, point] of firstDayPoints) {
      if (update[key] !== value) continue;
      // Channels count it twice, like the start.
      for (let times = 0; times < 2; times++) void platform.fireEvent(FireEventType.COLLECT, point);
    }
  }

  /** Not a number for what the record does not keep. */
  getAvatarRes(id: number): number {
    const fields = resourceFields[id];
    if (!fields) return Number.NaN;
    return fields.reduce((sum, field) => sum + (this.avatarInfo?.[field] ?? 0), 0);
  }

  getAvatarSettting(key: number): Setting['v'] | null {
    return this.avatarInfo?.ss?.find(({ k }) => k === key)?.v ?? null;
  }

  setAvatarSetting(k: number, v: Setting['v']): void {
    const record = this.avatarInfo;
    if (!record) return;
    record.ss ??= [];
    const known = record.ss.find((setting) => setting.k === k);
    if (known) known.v = v;
    else record.ss.push({ k, v });
  }
}
