import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Chat`, as far as others call them. */
export const ChatConst = {
  /** Opens the marquee if messages wait for it. */
  openHorningScrollingCheck: 27 as FunctionId<() => void>,
  /** The form for reporting a player comes if there is one of that name. */
  CHAT_REPORT_AVATAR_CHECK_REQ: 28 as FunctionId<(name: string) => void>,
} as const;
