/*
 * Serves a lord's letters in pages, marks them read and hands out what is attached to them. The
 * letters lie in the state of `mailbox`; this module keeps no state of its own, but the making of
 * it writes the starting letters. That is why the handlers reach the letters through `mailsOf`
 * first.
 */
import { assign } from '#engine/assign.ts';
import type { InboxFlags } from '#modules/mail/mail/messages.ts';
import type { MailRecord } from '#modules/mail/records/wire.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { sumOf } from '../../core/Tables.ts';
import { isUnclaimed, keep, mailbox, toldMail } from './mailbox.ts';
import { startingMails } from './starting.ts';

const pageSize = 20;

function mailsOf(lord: Lord): MailRecord[] {
  // The first time this writes the letters with which the lord begins.
  lord.of(inbox);
  return lord.of(mailbox).mails;
}

/** Null names all. */
const named = (lord: Lord, id: number | null): MailRecord[] =>
  id === null ? mailsOf(lord) : [mailsOf(lord).find((mail) => mail.id === id) ?? refuse(Reason.tooLate)];

export const inboxFlags = (lord: Lord): InboxFlags => ({
  ur: Number(mailsOf(lord).some(({ ir }) => !ir)),
  uo: Number(mailsOf(lord).some(isUnclaimed)),
});

export const inbox: GameModule<void> = {
  state: (lord) => void keep(lord, { mails: startingMails(lord) }),

  requests: handlers({
    MAIL_LOAD_REQ(lord, { count }) {
      if (!Number.isSafeInteger(count) || count < 0) refuse(Reason.unknown);
      // This has to come before the box is read below, since it may be what fills it. Of 27
      // letters, a `count` of 20 gives the last seven.
      const tm = mailsOf(lord).length;
      return {
        tm,
        m: lord
          .of(mailbox)
          .mails.slice(count, count + pageSize)
          .map(toldMail),
      };
    },

    MAIL_READ_REQ(lord, { mid }) {
      for (const mail of named(lord, mid)) mail.ir = 1;
      return { ...inboxFlags(lord), ids: mid === null ? [] : [mid] };
    },

    MAIL_ATTACHE_OBTAIN_REQ(lord, { mid }) {
      const mails = named(lord, mid);
      const attached = mails.filter(isUnclaimed).flatMap(({ att = [] }) => att);
      if (attached.length === 0) refuse(Reason.alreadyClaimed);
      const ob = lord.gain(sumOf(attached.map(({ k, v }) => [k, v])));
      // Letters that held nothing are marked too. With `io` set, a second claim finds nothing, and
      // later prizes are no longer added to this letter.
      for (const mail of mails) assign(mail, { ir: 1, io: 1 });
      return { ...inboxFlags(lord), ids: mid === null ? [] : [mid], ob };
    },

    /** Nobody reads complaints here. */
    REPORT_MAIL_REQ(lord, { mid }) {
      // An id that is not in his box is still refused.
      named(lord, mid);
    },
  }),
};
