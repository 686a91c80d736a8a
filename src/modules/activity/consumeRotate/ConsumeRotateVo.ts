import { ActivityVo } from '../activity/ActivityVo.ts';
import type { ConsumeRotateBody, RotateSlot } from './messages.ts';

export class ConsumeRotateVo extends ActivityVo {
  /** Turns that the lord has. */
  c = 0;
  conf: NonNullable<ConsumeRotateBody['conf']> = { s: [], type: 0, fc: 0 };
  show: readonly RotateSlot[] = [];

  override updateData(body: ConsumeRotateBody): void {
    super.updateData(body);
    this.c = body.c ?? this.c;
    this.conf = body.conf ?? this.conf;
    this.show = body.show ?? this.show;
  }
}
