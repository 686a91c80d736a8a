/*
 * Lets an alliance share in what its members buy: the buyer of a pack gets its reward, the lords
 * of his alliance its welfare. bought finds the pack and shareWith hands the welfare on, as a gift
 * in the event or else by letter. A timer in planNext adds gifts from other members. Gifts wait in
 * the state of each lord until UNIONACT_GET_REQ claims them together or their time is up.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { BlessGift, BlessPack, BlessShareBody } from '#modules/activity/blessShareAct/messages.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { productFor } from '../../account/channels.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { leagueOf } from '../league/membership.ts';
import { post } from '../mail/mailbox.ts';
import { announce, answer, type EventModule, eventModule, gainWithNews, headStart, isRunning } from './events.ts';
import { amountsOf } from './stages.ts';

interface Gift {
  readonly id: number;
  readonly tid: number;
  readonly from: string;
  /** When it is gone, in seconds. */
  readonly until: number;
}

interface Blessing {
  gifts: Gift[];
  lastId: number;
  /** When the next member tops up, in seconds. */
  next: number;
}

/** Seconds that a gift waits to be claimed. */
const lasts = 3600;
/** Seconds between two members who top up. */
const pause = 4 * 3600;
/** Seconds until one does after the lord has. */
const soon = 45;

/**
 * `worth` sets all amounts. With 10 the buyer gets 300 coins and 10 tokens, and the welfare is 2
 * silver chests (1 + 10 % 3); up to 8 the chest is a wooden one.
 */
const pack = (tid: number, pid: number, pn: string, icon: string, worth: number): BlessPack => ({
  tid,
  pid,
  pn,
  icon,
  reward: [
    { k: Resources.coin, v: 30 * worth },
    { k: Items.recruitToken, v: worth },
  ],
  welfare: [{ k: worth > 8 ? Items.silverChest : Items.woodenChest, v: 1 + (worth % 3) }],
});
/** The products are those of the top-up screen. */
const packs = [
  pack(1, 7, 'Heaven’s Blessing', 'icon/chestGold', 40),
  pack(2, 1, 'Morning Blessing', 'icon/gift', 1),
  pack(3, 2, 'Noon Blessing', 'icon/bag', 3),
  pack(4, 3, 'Evening Blessing', 'icon/chest', 6),
  pack(5, 4, 'River Blessing', 'icon/vase', 10),
  pack(6, 5, 'Mountain Blessing', 'icon/chestSilver', 15),
  pack(7, 6, 'Dragon Blessing', 'icon/crown', 24),
];

const told = (lord: Lord, { id, tid, from: n, until }: Gift): BlessGift => ({ id, tid, n, cd: until - lord.now });

/**
 * Stores the gift but tells nobody; the caller has to announce it. Ids count up for each lord, and
 * planNext takes its turns by `lastId` as well.
 */
function share(lord: Lord, tid: number, from: string): Gift {
  const blessing = lord.of(blessShareAct);
  blessing.lastId += 1;
  const gift = { id: blessing.lastId, tid, from, until: lord.now + lasts };
  blessing.gifts.push(gift);
  return gift;
}

/** A player has topped up. Whoever can't find the gift in the event before it is gone gets it by letter. */
function shareWith(lord: Lord, { tid, welfare }: BlessPack, from: string): void {
  if (lord.send && isRunning(lord, blessShareAct)) {
    const gift = share(lord, tid, from);
    lord.later(0, () => announce<BlessShareBody>(lord, blessShareAct, { avo: told(lord, gift) }));
  } else post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid: 98, fi: [from], att: [...welfare] }] });
}

/** Somebody in his alliance tops up from time to time. */
function planNext(lord: Lord): void {
  // The first wait is 45 seconds, as `next` starts at the moment the state is made; after a gift
  // it is four hours. If nobody could give, `next` stays and the next try comes after 45 seconds.
  const wait = Math.max(soon, lord.of(blessShareAct).next - lord.now);
  lord.laterInLogin(wait * 1000, () => {
    const members = [...(leagueOf(lord)?.members.values() ?? [])].filter(({ id }) => id !== lord.record.id);
    // Without other members the remainder is NaN and `giver` undefined, so nothing is given.
    const giver = members[lord.of(blessShareAct).lastId % members.length];
    if (giver && isRunning(lord, blessShareAct)) {
      // The remainder is taken before share raises `lastId`: 1 gives pack 3, 2 gives pack 4 and 3
      // gives pack 2.
      const gift = share(lord, 2 + (lord.of(blessShareAct).lastId % 3), giver.person().name);
      announce<BlessShareBody>(lord, blessShareAct, { avo: told(lord, gift) });
      lord.of(blessShareAct).next = lord.now + pause;
    }
    planNext(lord);
  });
}

export const blessShareAct: EventModule<Blessing> = eventModule({
  event: {
    id: ActivityIds.BLESSSHARE_ACT,
    needs: SystemId.alliance,
    lastClaims: () => ({ UNIONACT_GET_REQ: [{}] }),
    // Gifts whose time is up stay in the state until the next claim, so `vs` has to leave them
    // out.
    conf: (lord): BlessShareBody => ({
      conf: packs.map((each) => ({ ...each, pid: productFor(lord, each.pid) })),
      vs: lord.of(blessShareAct).gifts.flatMap((gift) => (gift.until > lord.now ? told(lord, gift) : [])),
    }),
  },

  state: (lord) => ({
    gifts: headStart(lord, blessShareAct, 1, 1) ? [{ id: 1, tid: 5, from: 'Lady Mi', until: lord.now + lasts }] : [],
    lastId: 1,
    next: lord.now,
  }),

  loaded: planNext,

  requests: handlers({
    UNIONACT_GET_REQ(lord) {
      const blessing = lord.of(blessShareAct);
      const gifts = blessing.gifts.filter(({ until }) => until > lord.now);
      if (!leagueOf(lord)) refuse(Reason.noAlliance);
      if (gifts.length === 0) refuse(Reason.nothingThere);
      // Drops the expired gifts, too. It comes after both refusals, so a lord without an alliance
      // keeps what he has.
      blessing.gifts = [];
      const things = gifts.flatMap(({ tid }) => packs.find((each) => each.tid === tid)?.welfare ?? []);
      return answer(lord, blessShareAct, { vs: [], ob: lord.gain(amountsOf(things)) });
    },
  }),

  bought(lord, product) {
    const bought = packs.find(({ pid }) => pid === product.pid);
    if (!bought || !isRunning(lord, blessShareAct)) return [];
    // Without an alliance nobody gets a gift, but the buyer still has his reward.
    for (const member of leagueOf(lord)?.lords() ?? []) shareWith(member, bought, lord.record.n);
    return gainWithNews(lord, blessShareAct, amountsOf(bought.reward));
  },
});
