import { fillNonEmpty, fillPresent } from './fill.ts';
import type { NewsRecord } from './wire.ts';

/** What has happened in the alliance. */
export class LeagueNewsVo {
  pid = 0;
  newsModelId = 0;
  params: readonly string[] = [];
  time = 0;

  constructor(record: NewsRecord) {
    this.refreshDatasByService(record);
  }

  refreshDatasByService(record: NewsRecord): void {
    fillNonEmpty(this, record, { pid: 'pid', params: 'params', time: 'time' });
    fillPresent(this, record, { newsModelId: 'newsModelId' });
  }
}
