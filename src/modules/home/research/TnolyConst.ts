import type { FunctionOf } from '#framework/BaseController.ts';
import type { NoticeId } from '#framework/Notice.ts';
import type { MessageBody } from '#framework/net/Messages.ts';

type FunctionId<Form> = FunctionOf<'Tnoly', Form>;
type Operation = MessageBody<'SCIENCE_OPERATE_REQ'>['type'];

/** Functions of the module `Tnoly`. */
export const TnolyConst = {
  SCIENCE_LOAD_REQ: 1 as FunctionId<() => void>,
  /** With the row of the next level, and 1 to study it in its time or 2 at once for coins. */
  SCIENCE_UP_REQ: 3 as FunctionId<(level: number, type: 1 | 2) => void>,
  /** With what is done to the running study, the row of its level, and the item and count that shorten it. */
  SCIENCE_OPERATE_REQ: 5 as FunctionId<(type: Operation, level: number, item?: number, count?: number) => void>,
  SCIENCE_REQUEST_HELP_REQ: 7 as FunctionId<() => void>,
  openTnolyMainView: 10 as FunctionId<() => void>,
  closeTnolyMainView: 11 as FunctionId<() => void>,
  openTnolyTimer: 12 as FunctionId<() => void>,
  closeTnolyTimer: 13 as FunctionId<() => void>,
} as const;

/** Told to views: the time of the running study is over. */
export const tnolyFinish = 'TnolyFinish' as NoticeId;
