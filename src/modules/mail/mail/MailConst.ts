import type { FunctionId } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

/** Functions of the module `Mail`, as far as others call them. */
export const MailConst = {
  /** Asks for the last scout's report of a tile. */
  MAIL_REPORT_SCOUTED_REQ: 1 as FunctionId<(x: number, y: number) => ServerRequest>,
  /** Marks a report of a box as read, or all of them. */
  MAIL_REPORT_READ_REQ: 2 as FunctionId<(box: number, report?: number) => void>,
} as const;
