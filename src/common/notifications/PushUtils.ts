import { FireEventType } from '#boot/platform/FireEventType.ts';
import { later } from '#framework/later.ts';
import { StringUtils } from '../text/StringUtils.ts';
import { TipsConfig } from '../tips/TipsConfig.ts';
import { AlarmIds } from './AlarmIds.ts';
import { armAll } from './armAll.ts';
import { TipsConst } from './TipsConst.ts';

type Id = number | string;

/** The numbers below belong to the notifications of which there is one each. */
const newIds = () => new AlarmIds({ build: 100, team: 201, camp: 251 });
let ids = newIds();

function set(alarm: () => number, tip: number, seconds: number, ...values: string[]): void {
  const row = TipsConfig.getTipsPush(tip);
  if (!PushUtils.isInited || !row) return;
  const text = StringUtils.formatStr(row.content, ...values);
  void platform.fireEvent(FireEventType.SETALARMNOTIF, alarm(), seconds, row.system, text);
}

function remove(alarm: number | undefined): void {
  if (alarm !== undefined) void platform.fireEvent(FireEventType.DELALARMNOTIF, alarm);
}

/**
 * Notifications of the device for what ends while the player is away. Whoever holds a countdown sets the alarm whenever
 * the seconds change, and deletes it when none are left.
 */
export const PushUtils = {
  /** False until the data of a login is there; alarms that are set before that are made up for by `initAlarmNotif`. */
  isInited: false,

  /** Sets all alarms anew. */
  initAlarmNotif(): void {
    PushUtils.isInited = true;
    PushUtils.delAllAlarmNotif();
    ids = newIds();
    armAll(PushUtils);
  },

  setBuildAlarmNotif(building: number, location: number | undefined, seconds: number): void {
    const name = later.BuildConfig?.getBaseById(building)?.name;
    if (name === undefined || location === undefined) return;
    set(() => ids.of('build', `${building} ${location}`), TipsConst.buildOver, seconds, name);
  },

  delBuildAlarmNotif(building: number, location: number): void {
    if (PushUtils.isInited) remove(ids.end('build', `${building} ${location}`));
  },

  setBackTeamAlarmNotif: (army: Id, seconds: number): void =>
    set(() => ids.of('team', army), TipsConst.backTeam, seconds),

  delBackTeamAlarmNotif(army: Id): void {
    if (PushUtils.isInited) remove(ids.end('team', army));
  },

  setRecruitAlarmNotif: (camp: Id, seconds: number): void =>
    set(() => ids.of('camp', camp), TipsConst.recruiting, seconds),

  delRecruitAlarmNotif(camp: Id): void {
    if (PushUtils.isInited) remove(ids.end('camp', camp));
  },

  /** For notifications of which there is one each (`TipsConst`). */
  setAlarmNotif: (tip: TipsConst, seconds: number): void => set(() => tip, tip, seconds),

  delAlarmNotif(tip: TipsConst): void {
    if (PushUtils.isInited) remove(tip);
  },

  delAllAlarmNotif(): void {
    void platform.fireEvent(FireEventType.DELALLALARMNOTIF);
  },
};

later.PushUtils = PushUtils;
