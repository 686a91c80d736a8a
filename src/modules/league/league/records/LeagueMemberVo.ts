import { serverDate } from '#common/time/serverDate.ts';
import { App } from '#framework/App.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { getJobName } from '../myLeague.ts';
import { fillNonEmpty, fillPresent, type Keys } from './fill.ts';
import type { MemberRecord } from './wire.ts';

const kept: Keys<LeagueMemberVo, MemberRecord> = {
  lv: 'lv',
  vipLv: 'vipLv',
  jobType: 'of',
  score: 'sc',
  gender: 'gender',
  dedicate: 'ct',
  lastLoadGapTime: 't',
  weekDedicate: 'wd',
  allDedicate: 'td',
  weekActivity: 'jc',
  ol: 'on',
  icon: 'ic',
  wig: 'wi',
};

/** A member of the player's alliance. `MemberRecord` explains the keys. */
export class LeagueMemberVo {
  id = 0;
  name = '';
  lv = 0;
  vipLv = 0;
  jobType: LeagueJobId = LeagueJobId.level1;
  score = 0;
  gender = 1;
  dedicate = 0;
  lastLoadGapTime = 0;
  weekDedicate = 0;
  allDedicate = 0;
  weekActivity = 0;
  ol = 0;
  icon = 0;
  wig = 0;

  constructor(record: MemberRecord) {
    this.refreshDatasByService(record);
  }

  refreshDatasByService(record: MemberRecord): void {
    fillNonEmpty(this, record, { id: 'aid', name: 'nm' });
    fillPresent(this, record, kept);
  }

  /** How long ago he was online. */
  getLastLoginTips(): string {
    const seconds = (serverDate() - this.lastLoadGapTime) / 1000;
    if (seconds < 3600) return App.tr(5007, Math.ceil(seconds / 60));
    if (seconds < 86_400) return App.tr(5008, Math.ceil(seconds / 3600));
    return App.tr(5009, Math.ceil(seconds / 86_400));
  }

  /** No arrow function: lists show copies of members. */
  getJobName(): string {
    return getJobName(this.jobType);
  }
}
