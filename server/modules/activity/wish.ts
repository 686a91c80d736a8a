/*
 * Runs an event in which a lord writes a text and picks up to three places from a fixed offer. His
 * request stores both in his event state, from which they are shown back to him, and the end of
 * the event turns the picked places into a letter with the goods attached. Wishing opens only at
 * the lighting time, which the countdown sent to him is also reckoned from.
 */
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { WishBody } from '#modules/activity/wish/messages.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { post } from '../mail/mailbox.ts';
import { answer, type EventModule, eventModule, isFirstRun, spanOf } from './events.ts';

interface Wishes {
  text: string;
  /** Places in the offer; absent until he has wished. */
  picks: number[] | undefined;
}

const offer = [
  [Items.grandRecruitToken, 3],
  [Resources.coin, 500],
  [Items.heroBook2, 20],
  [Items.starStone, 5],
  [Items.goldenChest, 2],
  [Items.promotionSeal, 20],
  [Items.stamina50, 4],
  [Items.skillManual, 15],
].map(([k = 0, v = 0]) => ({ k, v }));
const most = 3;
/** The lanterns are lit some seconds after the start. A new lord finds them burning when the event first comes to him. */
const litAt = (lord: Lord): number =>
  spanOf(lord, wish).start + (isFirstRun(lord, wish) && lord.situation === 'new' ? 0 : 20);

export const wish: EventModule<Wishes> = eventModule({
  event: {
    id: ActivityIds.WISH,
    fromLevel: 5,
    runs: 86_400,
    // Both times go out as milliseconds left, never below 0: with a start at 1000 and now at 1005,
    // a lord who is not new gets a `star` of 15,000.
    conf(lord): WishBody {
      const { end } = spanOf(lord, wish);
      return {
        show: { wcs: offer, c: most },
        star: Math.max(0, litAt(lord) - lord.now) * 1000,
        end: Math.max(0, end - lord.now) * 1000,
      };
    },
    live(lord): WishBody {
      const { text: cont, picks } = lord.of(wish);
      return { cont, ...(picks && { sels: picks.map((k) => ({ k, v: offer[k]?.k ?? 0 })) }) };
    },
    /** Wishes are granted by letter. */
    ended(lord) {
      const att = (lord.of(wish).picks ?? []).flatMap((place) => offer[place] ?? []);
      if (att.length > 0) post(lord, { mails: [{ ty: MailSenderType.ACTIVITY, tid: ActivityIds.WISH, att }] });
    },
  },

  state: () => ({ text: '', picks: undefined }),

  requests: handlers({
    WISH_GIFT_REQ(lord, { id, cont }) {
      if (lord.now < litAt(lord)) refuse(Reason.tooEarly);
      const picks = id === '' ? [] : id.split(',').map((pick) => pick.split(':').map(Number));
      // The set drops repeated places, so a double choice shows as fewer places than picks: 1, 1,
      // 4 leaves two places for three picks.
      const places = new Set(picks.map(([place]) => place ?? -1));
      const areOffered = picks.every(([place = -1, item]) => offer[place]?.k === item);
      if (!areOffered || places.size < picks.length || places.size > most) refuse(Reason.unknown);
      if (cont.trim() === '') refuse(Reason.nameTooShort);
      // An empty `id` passes the checks above, as `every` holds for an empty list and 0 is not
      // less than 0.
      if (places.size === 0) refuse(Reason.nothingChosen);
      assign(lord.of(wish), { text: cont, picks: [...places] });
      return answer(lord, wish, {});
    },
  }),
});
