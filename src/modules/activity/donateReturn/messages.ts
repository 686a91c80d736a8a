import type { EventBody } from '../activity/messages.ts';

export interface DonateReturnBody extends EventBody {
  /** Which part of a donation comes back, 0.2 for a fifth. */
  br?: number;
}
