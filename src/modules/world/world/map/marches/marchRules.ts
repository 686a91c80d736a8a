import type { Point } from '#framework/kit/MathUtils.ts';
import type { WorldModel } from '../../../main/WorldModel.ts';
import type { TaskMovePush } from '../../records/TaskMovePush.ts';
import { isOutward } from '../../WorldEnums.ts';

/** What lines and figures agree on. */

export const isDrawable = (march: TaskMovePush): boolean => march.getCd() > 0 && !march.getIsSur();

/** Whence and whither it moves now. */
export const wayOf = ({ s, startMapPos, endMapPos }: TaskMovePush): readonly [from: Point, to: Point] =>
  isOutward(s) ? [startMapPos, endMapPos] : [endMapPos, startMapPos];

/** Whether a march fights: meanwhile an effect stands in for it. */
export const isFighting = ({ uuid }: TaskMovePush, model: WorldModel): boolean =>
  uuid !== undefined && model.getIsWarLineHide(uuid);
