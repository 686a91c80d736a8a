import { fillPresent } from './fill.ts';
import type { ApplicantRecord } from './wire.ts';

/** A lord who wants to join the player's alliance, or who can be invited. */
export class LeagueApplyVo {
  aid = 0;
  nm = '';
  lv = 0;
  sc = 0;
  icon = 0;
  wig = 0;
  /** 1 once he has been invited. */
  iv = 0;
  vipLv = 0;

  constructor(record: ApplicantRecord) {
    this.refreshDatasByService(record);
  }

  refreshDatasByService(record: ApplicantRecord): void {
    const same = { aid: 'aid', nm: 'nm', lv: 'lv', sc: 'sc', iv: 'iv', vipLv: 'vipLv' } as const;
    fillPresent(this, record, { ...same, icon: 'ic', wig: 'wi' });
  }
}
