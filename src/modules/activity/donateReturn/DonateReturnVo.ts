import { ActivityVo } from '../activity/ActivityVo.ts';
import type { DonateReturnBody } from './messages.ts';

export class DonateReturnVo extends ActivityVo {
  /** Which part of a donation comes back, 0.2 for a fifth. */
  backNum = 0;

  override updateData(body: DonateReturnBody): void {
    super.updateData(body);
    this.backNum = body.br ?? this.backNum;
  }
}
