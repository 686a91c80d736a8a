import { assign } from '#engine/assign.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { DepotShareRecord } from '../messages.ts';

/** What a member has stored in the depot. `rs` lists resources and their amounts. */
export class PersonDepotInfo {
  aid = 0;
  name = '';
  lv = 0;
  ic = 0;
  wid = 0;
  vipLv = 0;
  rs: readonly Reward[] = [];

  constructor(record: DepotShareRecord) {
    assign<PersonDepotInfo>(this, record);
  }

  getCount = (resource: number): number => this.rs.find(({ k }) => k === resource)?.v ?? 0;
}
