import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { MealState } from './EatChickenConst.ts';
import type { EatChickenBody } from './messages.ts';

export class EatChickenVo extends ActivityVo {
  /** When there are meals. */
  eatTime: readonly string[] = [];
  ckState: MealState | undefined;
  /** Stamina that a meal restores. */
  rePower = 0;
  /** Price of a meal that was missed. */
  bc: Reward | undefined;

  override updateData(body: EatChickenBody): void {
    super.updateData(body);
    if (body.etc) this.eatTime = body.etc.split(';');
    this.ckState = body.ck ?? this.ckState;
    this.rePower = body.re || this.rePower;
    this.bc = body.bc ?? this.bc;
  }
}
