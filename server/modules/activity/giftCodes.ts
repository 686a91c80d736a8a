import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { type EventModule, eventModule } from './events.ts';

/** Codes that are known and bring nothing: others have used one up, and the time of one is over. */
const [usedUp, expired] = ['GUANDU200', 'YELLOWSKY184'];

export const giftCodes: EventModule<Set<string>> = eventModule({
  event: { id: ActivityIds.GIFT_RECHARGE, isPermanent: true },
  state: () => new Set(),
  requests: {
    CDKEY_GETAWARD_REQ(lord, { cdkey }) {
      const code = String(cdkey).trim().toUpperCase();
      const own = lord.of(giftCodes);
      const row = lord.tables.rows('activity_giftkey').find(({ key }) => key === code);
      if (code === usedUp) refuse(Reason.soldOut);
      if (code === expired) refuse(Reason.tooLate);
      if (!row) refuse(Reason.wrongCode);
      if (own.has(code)) refuse(Reason.alreadyClaimed);
      own.add(code);
      return { ob: lord.gain(pairs(String(row.reward))) };
    },
  },
});

const texts = [
  [
    'A New Season',
    'The snow has melted and the roads are open. <font color="0x2f8f45">Rebels</font> gather near the fords: whoever beats them first earns double merit until the end of the week.',
  ],
  [
    'The Quiz',
    'Every quarter of an hour all lords answer the same ten questions. The best of them are rewarded. The hall stands open to everybody, and the chat with it.',
  ],
  ['Fair Play', 'Never tell anybody your password.'],
  ['Gift Codes', 'Try PEACHGARDEN on the page of gift codes.'],
] as const;

/** What the operators have to tell. */
export const bulletin: EventModule<Set<number>> = eventModule({
  event: {
    id: ActivityIds.WELFARE_BULLETIN,
    isPermanent: true,
    conf: (lord) => ({ notices: noticesFor(lord.of(bulletin)) }),
  },
  state: () => new Set(),
  requests: {
    NOTICEACT_LOAD_REQ: (lord) => ({ notices: noticesFor(lord.of(bulletin)) }),
    NOTICEACT_DELRED_REQ(lord, { nid }) {
      if (!texts[nid - 1]) refuse(Reason.unknown);
      lord.of(bulletin).add(nid);
      return { nid, isRead: 1 };
    },
  },
});

const noticesFor = (read: ReadonlySet<number>) =>
  texts.map(([title, context], at) => ({ id: at + 1, title, context, isRead: Number(read.has(at + 1)) }));
