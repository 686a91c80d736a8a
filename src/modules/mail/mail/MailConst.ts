import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { MailController } from './MailController.ts';

type FunctionId<Form> = FunctionOf<'Mail', Form>;
type Asks<Args extends unknown[] = []> = FunctionId<(...args: Args) => ServerRequest>;

/** Functions of the module `Mail`. In place of an id, null means all. */
export const MailConst = {
  /** Asks for the last scout's report of a tile. */
  MAIL_REPORT_SCOUTED_REQ: 1 as Asks<[x: number, y: number]>,
  MAIL_REPORT_READ_REQ: 2 as Asks<[box: MailReportType, report: number | null]>,
  MAIL_REPORT_LOAD_REQ: 3 as Asks<[box: MailReportType]>,
  MAIL_REPORT_DEL_REQ: 4 as Asks<[box: MailReportType, report: number | null]>,
  /** Says by itself that the report was shared, once the server has agreed. */
  MAIL_REPORT_SHARE_REQ: 5 as Asks<[box: MailReportType, report: number, channel: 1 | 2]>,
  MAIL_REPORT_SAVE_LOAD_REQ: 6 as Asks,
  MAIL_REPORT_SAVE_REQ: 7 as Asks<[box: MailReportType, report: number]>,
  MAIL_REPORT_SAVE_DEL_REQ: 8 as Asks<[report: number | null]>,
  /** Fetches a fight and plays it. */
  MAIL_REPORT_RECALL_REQ: 9 as FunctionId<MailController['recall']>,
  /** Loads the red dots. The start does not wait for them. */
  MAIL_RED_REQ: 10 as FunctionId<() => void>,
  /** The next page of the inbox. */
  MAIL_LOAD_REQ: 11 as Asks<[held: number]>,
  MAIL_READ_REQ: 12 as Asks<[mail: number | null]>,
  /** Claims attachments. */
  MAIL_GET_REQ: 13 as Asks<[mail: number | null]>,
  /** Complains of a mail. */
  REPORT_MAIL_REQ: 14 as Asks<[mail: number, cause: number | string]>,
} as const;

/** The boxes of reports. */
export const MailReportType = { ATTACK: 1, DEFENCE: 2, DETECT: 3 } as const;
export type MailReportType = (typeof MailReportType)[keyof typeof MailReportType];

/** Who has written a mail. `BACKGROUND` are the game's operators, `ALLIANCE` is a member of the player's alliance. */
export const MailSenderType = { SYSTEM: 1, ACTIVITY: 2, LEAGUEINVITE: 3, BACKGROUND: 4, ALLIANCE: 5 } as const;
export type MailSenderType = (typeof MailSenderType)[keyof typeof MailSenderType];

/** The modes whose fights lie on a server that all share. */
export const CrossType = { SUPREMACY_MODE: 1, PLAIN_MODE: 2 } as const;
export type CrossType = (typeof CrossType)[keyof typeof CrossType];

/** The player's answer to the invitation of an alliance. */
export const InvitationMark = { open: 0, accepted: 1, refused: 2 } as const;
export type InvitationMark = (typeof InvitationMark)[keyof typeof InvitationMark];
