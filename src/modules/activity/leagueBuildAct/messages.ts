import type { EventBody } from '../activity/messages.ts';

export interface LeagueBuildActBody extends EventBody {
  /** How much faster alliance buildings are built: 0.2 is 20%. */
  ratio?: number;
}
