/*
 * Defines the events whose gifts are granted once per claim mark or step, with the marks kept in
 * the lord's state for that event. A request handler first refuses what is already claimed or not
 * yet earned, then sets its mark, and only then grants the gift through lord.gain and answers.
 * Some gifts come from the activity table, others are constants that conf also shows to the
 * client. The checks rely on refuse not returning, since the lines after them go straight on to
 * grant.
 */
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { TakenBody } from '#modules/activity/activity/gifts/TakenVo.ts';
import type { AttentionActBody } from '#modules/activity/attentionAct/AttentionActController.ts';
import type { CollectGiftBody } from '#modules/activity/collectGift/CollectGiftModel.ts';
import { isPhoneNumber, type PhoneGiftDistrict } from '#modules/activity/phoneGift/PhoneGiftConst.ts';
import type { PhoneGiftBody } from '#modules/activity/phoneGift/PhoneGiftController.ts';
import type { QQShareBody } from '#modules/activity/qqShare/messages.ts';
import type { NewcomerBody, SingleClaimBody } from '#modules/activity/singleClaims/messages.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { type Amount, pairs } from '../../core/Tables.ts';
import { post } from '../mail/mailbox.ts';
import { type AnyEvent, answer, type EventModule, eventModule } from './events.ts';
import { claimOnce } from './stages.ts';

/** Gifts for what a player does on his channel, each of them once. */

const rowOf = (lord: Lord, id: number) => lord.tables.rows('activity_base').find((row) => row.id === id);
/** The gift that the table names, as "1,2:100;30001:2". */
const giftOf = (lord: Lord, { event }: AnyEvent): Amount[] =>
  pairs(String(rowOf(lord, event.id)?.otherparam).split(',')[1] ?? '');
/**
 * Turns amounts into the form that messages carry: [2, 100] becomes { k: 2, v: 100 }.
 */
const listed = (gift: readonly Amount[]): Reward[] => gift.map(([k, v]) => ({ k, v }));

interface Taken {
  t: number;
}

/**
 * Shared by channelShare, channelFollow, channelRealName and pinned, whose states all have the
 * mark t. A second call finds t at 1 and is refused before anything is granted.
 */
function takeOnce(lord: Lord, event: EventModule<Taken>) {
  const state = lord.of(event);
  if (state.t === 1) refuse(Reason.alreadyClaimed);
  state.t = 1;
  // giftOf reads what follows the first comma of the table text, so "1,2:100;30001:2" grants 100
  // of 2 and 2 of 30001.
  return answer(lord, event, { t: 1, ob: lord.gain(giftOf(lord, event)) });
}

/**
 * Two steps: the share request sets s, and the take request needs it. t is kept apart, so sharing
 * again after the claim does not open the gift once more.
 */
export const channelShare: EventModule<Taken & { s: number }> = eventModule({
  event: {
    id: ActivityIds.VRNQ_share,
    isPermanent: true,
    live(lord): SingleClaimBody {
      const { s, t } = lord.of(channelShare);
      return { s, t };
    },
  },
  state: () => ({ s: 0, t: 0 }),
  requests: handlers({
    ACTIVITY_CL_SHARE_REQ(lord) {
      lord.of(channelShare).s = 1;
      return answer(lord, channelShare, {});
    },
    ACTIVITY_CL_SHARE_TAKE_REQ(lord) {
      // This check belongs to sharing alone; takeOnce does the one for a repeated claim.
      if (lord.of(channelShare).s === 0) refuse(Reason.notReached);
      return takeOnce(lord, channelShare);
    },
  }),
});

export const channelFollow: EventModule<Taken> = eventModule({
  event: {
    id: ActivityIds.VRNQ_follow,
    isPermanent: true,
    live: (lord): SingleClaimBody => ({ t: lord.of(channelFollow).t }),
  },
  state: () => ({ t: 0 }),
  requests: handlers({ ACTIVITY_CL_FORCE_TAKE_REQ: (lord) => takeOnce(lord, channelFollow) }),
});

export const channelRealName: EventModule<Taken> = eventModule({
  event: {
    id: ActivityIds.VRNQ_real,
    isPermanent: true,
    live: (lord): SingleClaimBody => ({ t: lord.of(channelRealName).t }),
  },
  state: () => ({ t: 0 }),
  requests: handlers({ ACTIVITY_CL_REALNAME_TAKE_REQ: (lord) => takeOnce(lord, channelRealName) }),
});

export const pinned: EventModule<Taken> = eventModule({
  event: { id: ActivityIds.QQ_PRO_TOP, isPermanent: true, live: (lord): SingleClaimBody => ({ t: lord.of(pinned).t }) },
  state: () => ({ t: 0 }),
  requests: handlers({ QQSTICKY_TAKE_AWARDS_REQ: (lord) => takeOnce(lord, pinned) }),
});

/**
 * Both conf and the request use this list, so what is shown is also what is granted.
 */
const newcomerGift: readonly Amount[] = [
  [Resources.coin, 100],
  [Items.recruitToken, 3],
  [Items.resourceChest, 2],
];
export const newcomer: EventModule<{ hg: number }> = eventModule({
  event: {
    id: ActivityIds.QQKJ_JUNIOR_GIFT,
    isPermanent: true,
    conf: (): NewcomerBody => ({ rw: listed(newcomerGift), lv: 5 }),
    live: (lord): NewcomerBody => ({ hg: lord.of(newcomer).hg }),
  },
  state: () => ({ hg: 0 }),
  requests: handlers({
    QQ_GIFT_REQ(lord) {
      const state = lord.of(newcomer);
      if (state.hg === 1) refuse(Reason.alreadyClaimed);
      // Level 5 itself is enough, level 4 is refused. conf tells the client the same 5 as lv, so
      // the two must change together.
      if (lord.record.lv < 5) refuse(Reason.lordLevel);
      state.hg = 1;
      return answer(lord, newcomer, { o: lord.gain(newcomerGift) });
    },
  }),
});

// ---- gifts that the events tell themselves ----

const small: readonly Amount[] = [
  [Resources.coin, 50],
  [Items.stamina10, 2],
  [Items.recruitToken, 1],
];

/**
 * att records the step that earns the gift, take the claim. Both start at 0 and go to 1, and
 * nothing here sets them back.
 */
export const follow: EventModule<{ att: number; take: number }> = eventModule({
  event: {
    id: ActivityIds.ATTENTION_ACT,
    isPermanent: true,
    conf: (): TakenBody => ({ show: listed(small) }),
    live(lord): AttentionActBody {
      const { att, take } = lord.of(follow);
      return { att, take };
    },
  },
  state: () => ({ att: 0, take: 0 }),
  requests: handlers({
    ATTENTIONACT_ATT_REQ(lord) {
      lord.of(follow).att = 1;
      return answer(lord, follow, {});
    },
    ATTENTIONACT_GETAWARD_REQ(lord) {
      const state = lord.of(follow);
      // Checked before take, so a lord who has not done the first step hears notReached.
      if (state.att === 0) refuse(Reason.notReached);
      if (state.take === 1) refuse(Reason.alreadyClaimed);
      state.take = 1;
      return answer(lord, follow, { ob: lord.gain(small) });
    },
  }),
});

export const profileShown: EventModule<{ take: number }> = eventModule({
  event: {
    id: ActivityIds.AUTHORIZATION,
    isPermanent: true,
    conf: (): TakenBody => ({ show: listed(small) }),
    live: (lord): TakenBody => ({ take: lord.of(profileShown).take }),
  },
  state: () => ({ take: 0 }),
  requests: handlers({
    EMPOWERACT_ATT_REQ(lord) {
      // The mark is on the lord's record, not in the state of this event, which holds only take.
      // The claim below reads it from there.
      lord.record.ep = 1;
      return { ep: 1 };
    },
    EMPOWERACT_GETAWARD_REQ(lord) {
      const state = lord.of(profileShown);
      if (lord.record.ep === 0) refuse(Reason.notReached);
      if (state.take === 1) refuse(Reason.alreadyClaimed);
      state.take = 1;
      return answer(lord, profileShown, { ob: lord.gain(small) });
    },
  }),
});

/**
 * Here the whole table text is the gift, while giftOf skips the part before the first comma. The
 * mail and the request both use this, so they bring the same things.
 */
const phoneGiftFor = (lord: Lord): Amount[] => pairs(String(rowOf(lord, ActivityIds.PHONEGIFT)?.otherparam));

/** Where the channel itself links phones. */
export const postPhoneGift = (lord: Lord): void =>
  void post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid: 12, att: listed(phoneGiftFor(lord)) }] });

export const phoneGift: EventModule<{ hg: number }> = eventModule({
  event: {
    id: ActivityIds.PHONEGIFT,
    isPermanent: true,
    live: (lord): PhoneGiftBody => ({ hg: lord.of(phoneGift).hg }),
  },
  state: () => ({ hg: 0 }),
  requests: handlers({
    PHONE_GIFT_REQ(lord, { area, phoneNum }) {
      const state = lord.of(phoneGift);
      if (state.hg === 1) refuse(Reason.alreadyClaimed);
      // The area is tested first, so an area such as 5 is refused without reaching isPhoneNumber,
      // and the cast holds for what does reach it. Both failures come before hg is set, so the
      // lord can try again with another number.
      if (![1, 2, 3, 4].includes(area) || !isPhoneNumber(area as PhoneGiftDistrict, phoneNum)) refuse(Reason.unknown);
      state.hg = 1;
      return answer(lord, phoneGift, { ob: lord.gain(phoneGiftFor(lord)) });
    },
  }),
});

/** What the first, second … share of the game brings. */
const forShares: readonly Amount[][] = [
  [[Resources.coin, 20]],
  [[Items.stamina10, 1]],
  [[Resources.coin, 40]],
  [[Items.recruitToken, 1]],
  [
    [Resources.coin, 100],
    [Items.recruitToken, 2],
  ],
];
/**
 * In seconds, like lord.now; the messages multiply it by 1000.
 */
const restOfShares = 60;
/**
 * sts counts shares, rts the gifts taken for them, and next is the second from which he may share
 * again. The checks keep rts at or below sts, and sts at or below the five entries of forShares.
 */
export const qqShare: EventModule<{ sts: number; rts: number; next: number }> = eventModule({
  event: {
    id: ActivityIds.QQ_PRO_SHARE,
    isPermanent: true,
    // The gifts are keyed from 1, though the list counts from 0. cd is the wait left in
    // milliseconds: with next at 1060 and now at 1045 it is 15000, and once next has passed it is
    // 0.
    conf: (lord): QQShareBody => ({
      dr: Object.fromEntries(forShares.map((gift, at) => [at + 1, listed(gift)])),
      cd: Math.max(0, lord.of(qqShare).next - lord.now) * 1000,
    }),
    live(lord): QQShareBody {
      const { sts, rts } = lord.of(qqShare);
      return { sts, rts };
    },
  },
  state: () => ({ sts: 0, rts: 0, next: 0 }),
  requests: handlers({
    QQSHARE_SHARE_REQ(lord) {
      const state = lord.of(qqShare);
      if (state.sts >= forShares.length) refuse(Reason.noTriesLeft);
      // next is set when a gift is taken, not when he shares, so the wait runs from the last
      // claim. At exactly next he may share again.
      if (state.next > lord.now) refuse(Reason.tooEarly);
      state.sts += 1;
      return answer(lord, qqShare, {});
    },
    QQSHARE_TAKE_AWARDS_REQ(lord) {
      const state = lord.of(qqShare);
      // rts is also the index of the gift that is due: 0 brings the 20 coins of the first share.
      // After the fifth claim it is 5 and there is no entry, which the next line refuses.
      const gift = forShares[state.rts];
      if (!gift || state.rts >= state.sts) refuse(Reason.notReached);
      // The count moves on before the gift is granted, so each share pays for one gift.
      assign(state, { rts: state.rts + 1, next: lord.now + restOfShares });
      return answer(lord, qqShare, { cd: restOfShares * 1000, ob: lord.gain(gift) });
    },
  }),
});

/**
 * r and c are the marks for the two steps, and took lists the types already claimed. The steps
 * come in order, since c can be set only once took has an entry.
 */
export const savedGame: EventModule<{ r: number; c: number; took: number[] }> = eventModule({
  event: {
    id: ActivityIds.COLLECTGIFT,
    isPermanent: true,
    live(lord): CollectGiftBody {
      const { r, c, took } = lord.of(savedGame);
      return { r, c, took };
    },
  },
  state: () => ({ r: 0, c: 0, took: [] }),
  requests: handlers({
    COL_ACT_READ_REQ(lord) {
      lord.of(savedGame).r = 1;
      return answer(lord, savedGame, {});
    },
    COL_ACT_MARK_REQ(lord) {
      const state = lord.of(savedGame);
      // With c still at 0 the only claim that can succeed is that of the first row, so this asks
      // for that one to be taken first.
      if (state.took.length === 0) refuse(Reason.tooEarly);
      state.c = 1;
      return answer(lord, savedGame, {});
    },
    COL_ACT_REWARD_REQ(lord, { type }) {
      const { r, c, took } = lord.of(savedGame);
      const steps = lord.tables.rows('activity_collection');
      const at = steps.findIndex((row) => row.type === type);
      if (at < 0) refuse(Reason.unknown);
      // The row's position picks its mark: row 0 needs r, row 1 needs c. A row further down would
      // find no mark and count as not reached. took is passed as the list itself, and nothing else
      // here adds to it.
      claimOnce(took, type, [r, c][at] === 1);
      return answer(lord, savedGame, { ob: lord.gain(pairs(steps[at]?.pid)) });
    },
  }),
});
