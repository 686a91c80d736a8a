/*
 * Answers requests about reports of attacks, defences and scouting: they are loaded, read,
 * deleted, shared, saved and replayed here. The reports lie in the state of `mailbox`; this module
 * adds a flag that says whether the lord's past has still to be made up. `boxOf` settles that
 * before it gives a box, whereas `held` takes the box as it is.
 */
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { MailReportType } from '#modules/mail/mail/MailConst.ts';
import type { ReportRecord } from '#modules/mail/records/wire.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { share } from '../chat/board.ts';
import { toldToOthers } from './fights.ts';
import { hasHistory, history } from './history.ts';
import { inboxFlags } from './inbox.ts';
import { keep, mailbox, replayOf, stillHolds, told } from './mailbox.ts';

const { ATTACK, DEFENCE, DETECT } = MailReportType;

/** Battles take time to fight: those of a lord's past are made up only when he first opens a box. */
interface Past {
  isDue: boolean;
}

/**
 * The flag alone is not enough: a past that nobody opened in time is no longer due.
 */
const isPastDue = (lord: Lord): boolean => lord.of(reports).isDue && hasHistory(lord);

function boxOf(lord: Lord, box: MailReportType) {
  if (isPastDue(lord)) keep(lord, { reports: history(lord) });
  // Lowered even if there was no past to write. Were it left up, the next opening would keep the
  // same past again under new ids.
  lord.of(reports).isDue = false;
  return held(lord, box);
}

const held = (lord: Lord, box: MailReportType) => lord.of(mailbox).reports.filter(({ rc }) => rc === box);

/**
 * A past that is still due counts as unread in whichever box is asked for, so the flags can be
 * told without fighting its battles.
 */
const unreadFlag = (lord: Lord, box: MailReportType): number =>
  Number(isPastDue(lord) || held(lord, box).some(({ ir }) => !ir));

const idsOf = (records: readonly ReportRecord[]): number[] => records.map(({ id }) => id);

/** Null names all of the list. */
const among = <Record extends ReportRecord>(list: Record[], id: number | null): Record[] =>
  id === null ? list : [list.find((report) => report.id === id) ?? refuse(Reason.tooLate)];

/**
 * Saved reports are searched whatever box they came from, since one may have outlived its place
 * there.
 */
const heldOrSaved = (lord: Lord, box: MailReportType, id: number) =>
  among([...held(lord, box), ...lord.of(mailbox).saved], id);

export const reports: GameModule<Past> = {
  state: () => ({ isDue: true }),

  requests: handlers({
    MAIL_UNREAD_REQ: (lord) => ({
      ...inboxFlags(lord),
      ua: unreadFlag(lord, ATTACK),
      ud: unreadFlag(lord, DEFENCE),
      us: unreadFlag(lord, DETECT),
    }),

    MAIL_REPORT_LOAD_REQ(lord, { c }) {
      const m = boxOf(lord, c).map(told);
      return { m, tm: m.length };
    },

    MAIL_REPORT_READ_REQ(lord, { c, mid }) {
      for (const report of mid === null ? boxOf(lord, c) : heldOrSaved(lord, c, mid)) report.ir = 1;
      return { rc: c, ur: unreadFlag(lord, c), ids: mid === null ? [] : [mid] };
    },

    MAIL_REPORT_DEL_REQ(lord, { c, mid }) {
      const gone = new Set(among(boxOf(lord, c), mid));
      const box = lord.of(mailbox);
      // The saved list is left alone, so a saved report can still be read and shared after this.
      box.reports = box.reports.filter((report) => !gone.has(report));
      return { rc: c, ids: idsOf([...gone]) };
    },

    MAIL_REPORT_SHARE_REQ(lord, { c, mid, channel }) {
      // What is shared is a copy, but its `f` has the same fight records, and these keep their
      // replays alive for as long as the copy is held.
      const [report] = heldOrSaved(lord, c, mid);
      share(lord, channel, SharedKind.report, [report.sn ?? '', report.tn ?? ''], {
        rpt: toldToOthers(lord, told(report)),
      });
    },

    MAIL_REPORT_SAVE_LOAD_REQ(lord) {
      const { saved } = lord.of(mailbox);
      return { m: saved.map(told), tm: saved.length };
    },

    MAIL_REPORT_SAVE_REQ(lord, { c, mid }) {
      const { saved } = lord.of(mailbox);
      const [report] = among(held(lord, c), mid);
      if (report.is) refuse(Reason.alreadyDone);
      if (saved.length >= lord.tables.setting('mail_init', 'keepNum')) refuse(Reason.noTriesLeft);
      report.is = 1;
      saved.unshift(report);
      return { ids: [mid] };
    },

    MAIL_REPORT_SAVE_DEL_REQ(lord, { mid }) {
      const box = lord.of(mailbox);
      const gone = among(box.saved, mid);
      // The filter below goes by this mark. Clearing it also lets a report that is still in its
      // box be saved again.
      for (const report of gone) report.is = 0;
      box.saved = box.saved.filter(({ is }) => is);
      return { ids: idsOf(gone) };
    },

    MAIL_REPORT_RECALL_REQ: (lord, { rptId }) => ({
      fight: replayOf(lord, Number(rptId)) ?? refuse(Reason.tooLate),
    }),

    // The box has its newest first, so this finds the latest scouting that counts. If that report
    // has id 7 and the last fight on the tile has id 9, it no longer holds and the answer is 0.
    MAIL_REPORT_SCOUTED_REQ(lord, { x, y }) {
      const report = held(lord, DETECT).find(({ tp, isuc, co }) => isuc && !co && tp?.x === x && tp.y === y);
      return report && stillHolds(lord, report) ? { isuc: 1, rpt: told(report) } : { isuc: 0 };
    },
  }),
};
