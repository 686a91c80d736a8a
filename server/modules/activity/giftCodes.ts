/*
 * Holds two permanent pages: one redeems gift codes, the other shows notices and remembers which
 * were read. Both keep a set per lord, of the codes he has redeemed and of the ids of the notices
 * he has opened. Notices are built anew by noticesFor on each request, so that the level in the
 * text and the read marks fit the lord who asks.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { BulletinBody } from '#modules/activity/welfareBulletin/WelfareBulletinController.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import { type EventModule, eventModule } from './events.ts';

/** Codes that are known and bring nothing: others have used one up, and the time of one is over. */
const [usedUp, expired] = ['GUANDU200', 'YELLOWSKY184'];

export const giftCodes: EventModule<Set<string>> = eventModule({
  event: { id: ActivityIds.GIFT_RECHARGE, isPermanent: true },
  state: () => new Set(),
  requests: handlers({
    CDKEY_GETAWARD_REQ(lord, { cdkey }) {
      // Blanks around the code and small letters do not matter: " abc " is looked up as "ABC".
      // Keys in the table must therefore be in capitals to be found.
      const code = cdkey.trim().toUpperCase();
      const own = lord.of(giftCodes);
      const row = lord.tables.rows('activity_giftkey').find(({ key }) => key === code);
      // These two are checked before the missing row, so they give their own reasons even if the
      // table does not list them.
      if (code === usedUp) refuse(Reason.soldOut);
      if (code === expired) refuse(Reason.tooLate);
      if (!row) refuse(Reason.wrongCode);
      if (own.has(code)) refuse(Reason.alreadyClaimed);
      own.add(code);
      return { ob: lord.gain(pairs(row.reward)) };
    },
  }),
});

const texts = [
  [
    'A New Season',
    'The snow has melted and the roads are open. <font color="0x2f8f45">Rebels</font> camp all over the world: whoever beats them brings home what they have taken.',
  ],
  [
    'The Quiz',
    'Every quarter of an hour all lords answer the same ten questions. The best of them are rewarded. The hall opens at lord level {0}, and the chat with it.',
  ],
  ['Fair Play', 'Never tell anybody your password.'],
  ['Gift Codes', 'Try PEACHGARDEN on the page of gift codes.'],
] as const;

/** What the operators have to tell. */
export const bulletin: EventModule<Set<number>> = eventModule({
  event: {
    id: ActivityIds.WELFARE_BULLETIN,
    isPermanent: true,
    conf: (lord): BulletinBody => ({ notices: noticesFor(lord) }),
  },
  state: () => new Set(),
  requests: handlers({
    NOTICEACT_LOAD_REQ: (lord) => ({ notices: noticesFor(lord) }),
    NOTICEACT_DELRED_REQ(lord, { nid }) {
      // Ids start at 1, so 0 looks at index -1, finds nothing and is refused like an id past the
      // end.
      if (!texts[nid - 1]) refuse(Reason.unknown);
      lord.of(bulletin).add(nid);
      return { nid, isRead: 1 };
    },
  }),
});

const noticesFor = (lord: Lord) =>
  texts.map(([title, text], at) => {
    // Only the first {0} in a text is replaced. Texts without one pass unchanged.
    const context = text.replace('{0}', String(levelToOpen(lord, SystemId.quiz)));
    // The id is the position in texts, so a new notice anywhere but at the end would take over the
    // read mark of another.
    return { id: at + 1, title, context, isRead: Number(lord.of(bulletin).has(at + 1)) };
  });
