import type { BattleReport } from '#modules/fight/fight/messages.ts';
import type { MailRecord, ReportRecord } from '../records/wire.ts';
import type { CrossType, MailReportType } from './MailConst.ts';

/** Each 1 if the inbox still holds any: unread mails, unclaimed attachments. */
export interface InboxFlags {
  ur?: number;
  uo?: number;
}

/** `c` is the box; a `mid` of null means all of its reports. */
interface InBox<Id = number | null> {
  c: MailReportType;
  mid: Id;
}

/** Records, and how many the server has in all. */
interface Listed<Record> {
  m?: Record[];
  tm?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    MAIL_UNREAD_REQ: Empty;
    /** With the unread flags of the boxes: attack, defence, scout. */
    MAIL_UNREAD_RES: InboxFlags & { ua?: number; ud?: number; us?: number };
    /** Each list has its newest first. */
    MAIL_PUSH: { msgs?: MailRecord[]; reps?: ReportRecord[] };

    /** `count`: how many the client holds. */
    MAIL_LOAD_REQ: { count: number };
    MAIL_LOAD_RES: Listed<MailRecord>;
    /** A `mid` of null means all, and is answered with empty `ids`. */
    MAIL_READ_REQ: { mid: number | null };
    MAIL_READ_RES: InboxFlags & { ids?: number[] };
    MAIL_ATTACHE_OBTAIN_REQ: { mid: number | null };
    MAIL_ATTACHE_OBTAIN_RES: InboxFlags & { ids?: number[]; ob?: Reward[] };
    REPORT_MAIL_REQ: { mid: number; cause: number | string };
    REPORT_MAIL_RES: Empty;

    /** `c` is the box, `count` how many of its reports the client holds. */
    MAIL_REPORT_LOAD_REQ: { c: MailReportType; count: number };
    MAIL_REPORT_LOAD_RES: Listed<ReportRecord>;
    MAIL_REPORT_READ_REQ: InBox;
    /** Empty `ids` mean all; `ur` is the box's unread flag. */
    MAIL_REPORT_READ_RES: { rc: MailReportType; ids?: number[]; ur?: number };
    MAIL_REPORT_DEL_REQ: InBox;
    /** All that were deleted. */
    MAIL_REPORT_DEL_RES: { rc: MailReportType; ids?: number[] };
    /** To the chat of the world (1) or of the alliance (2). */
    MAIL_REPORT_SHARE_REQ: InBox<number> & { channel: 1 | 2 };
    MAIL_REPORT_SHARE_RES: Empty;

    MAIL_REPORT_SAVE_LOAD_REQ: { count: number };
    MAIL_REPORT_SAVE_LOAD_RES: Listed<ReportRecord>;
    MAIL_REPORT_SAVE_REQ: InBox<number>;
    MAIL_REPORT_SAVE_RES: { ids?: number[] };
    MAIL_REPORT_SAVE_DEL_REQ: { mid: number | null };
    MAIL_REPORT_SAVE_DEL_RES: { ids?: number[] };

    MAIL_REPORT_RECALL_REQ: { rptId: number | string; cross?: CrossType | undefined };
    MAIL_REPORT_RECALL_RES: { fight: BattleReport };
    MAIL_REPORT_SCOUTED_REQ: { x: number; y: number };
    /** `isuc` is 1 if the tile was scouted. */
    MAIL_REPORT_SCOUTED_RES: { isuc?: number; rpt?: ReportRecord };
  }
}
