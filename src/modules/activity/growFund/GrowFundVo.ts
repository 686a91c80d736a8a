import { ActivityVo } from '../activity/ActivityVo.ts';
import type { GrowFundBody, GrowFundConf } from './messages.ts';

export class GrowFundVo extends ActivityVo {
  conf: GrowFundConf | undefined;
  /** Numbers of the levels that have paid. */
  award: readonly number[] = [];
  /** Numbers of the boxes that were opened. */
  allAward: readonly number[] = [];
  /** How many lords have bought the fund. */
  hb = 0;
  buy = false;

  override updateData(body: GrowFundBody): void {
    super.updateData(body);
    this.conf = body.conf ?? this.conf;
    this.award = body.award ?? this.award;
    this.allAward = body.allAward ?? this.allAward;
    this.hb = body.hb || this.hb;
    // Who has bought it keeps it.
    this.buy ||= !!body.buy;
  }

  override forget(): void {
    this.buy = false;
  }
}
