import { ActivityVo } from '../activity/ActivityVo.ts';
import type { SnowmanBody, SnowmanRecord } from './messages.ts';

export class SnowmanVo extends ActivityVo {
  /** The snowman that is out. */
  dots: SnowmanRecord | undefined;

  override updateData(body: SnowmanBody): void {
    super.updateData(body);
    this.dots = body.isEnd ? undefined : (body.dots ?? this.dots);
  }
}
