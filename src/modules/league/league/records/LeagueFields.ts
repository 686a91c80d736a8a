import { Countdown } from '#common/time/Countdown.ts';
import { clock } from '#engine/clock.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { fillNonEmpty, fillPresent, type Keys } from './fill.ts';
import { LeagueBuildVo } from './LeagueBuildVo.ts';
import type { LeagueRecord, TaskCount } from './wire.ts';

const kept: Keys<LeagueFields, LeagueRecord> = {
  id: 'id',
  rank: 'rk',
  leaguerNum: 'mb',
  leaguerMaxNum: 'mmb',
  leagueScore: 's',
  isOpenLimit: 'isOpenLimit',
  limitLv: 'lv',
  limitScore: 'sc',
  science: 'ts',
  apn: 'apn',
  apply: 'aw',
  totem: 'tt',
  flag: 'fg',
  ac: 'ac',
  alv: 'alv',
  he: 'he',
  mj: 'of',
  ap: 'ap',
  ln: 'ln',
  ct: 'ct',
  wd: 'wd',
  jc: 'jc',
  ms: 'ms',
  rs: 'rs',
  gr: 'gr',
  dm: 'dm',
  vn: 'vn',
  en: 'en',
  // Its leader may empty them.
  notice: 'nt',
  ww: 'ww',
};

interface Unlock {
  readonly k: number;
  /** -1: for good. */
  readonly v: number;
  readonly end: Countdown;
}

/** Seconds on the client's clock. */
export const now = (): number => Math.floor(clock.date() / 1000);

/** What the server tells of an alliance. `LeagueRecord` explains the keys. */
export class LeagueFields {
  id = 0;
  name = '';
  rank = 0;
  leaderInfo: { readonly k?: number; readonly v?: string } = {};
  leaguerNum = 0;
  leaguerMaxNum = 0;
  leagueScore = 0;
  isOpenLimit = false;
  limitLv = 0;
  limitScore = 0;
  notice = '';
  ww = '';
  science = 0;
  apn = 0;
  apply = 0;
  totem = 0;
  flag = 0;
  uft: readonly Unlock[] = [];
  impeachCd = new Countdown(0);
  ac = 0;
  alv = 1;
  he = 0;
  mj: LeagueJobId = LeagueJobId.level1;
  ap = 0;
  ln = 0;
  ct = 0;
  wd = 0;
  /** Seconds of membership when it was last told, and when that was. */
  jt: number | undefined;
  protected jtTimer = 0;
  jc = 0;
  ms: TaskCount[] = [];
  rs: readonly Reward[] = [];
  gr: readonly Reward[] = [];
  dm = 0;
  builds: LeagueBuildVo[] = [];
  vn = 0;
  en = 0;

  constructor(record: LeagueRecord = {}) {
    this.refreshDatasByService(record);
  }

  refreshDatasByService(record: LeagueRecord): void {
    fillPresent(this, record, kept);
    fillNonEmpty(this, record, { name: 'nm', leaderInfo: 'ma' });
    const { uft, it, jt, builds } = record;
    if (uft) this.uft = uft.map(({ k, v, cd }) => ({ k, v, end: new Countdown(cd) }));
    if (it) this.impeachCd = new Countdown(it);
    if (jt !== undefined && jt !== null) {
      this.jt = jt;
      this.jtTimer = now();
    }
    if (builds) this.builds = builds.map((building) => new LeagueBuildVo(building));
  }
}
