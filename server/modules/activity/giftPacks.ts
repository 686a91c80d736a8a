/*
 * Puts packs on offer for two hours once a lord has reached something: a palace level, a lord
 * level or a chapter. packsFor picks the pack, and giftPacks opens the offer through make, which
 * sets the deadline and pushes the news. The palace pack is then bought for gold by request, the
 * other two through a product paid with money, which arrives in bought. Each event keeps its own
 * Packs, whose buys list the taskid of what was bought.
 */
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import type { GiftPackBody } from '#modules/activity/offers/GiftPackVo.ts';
import type { Row } from '#resource/tables/load.ts';
import { usualProduct } from '#resource/tables/src/ids/channels.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { productFor } from '../../account/channels.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { levelOf } from '../build/city.ts';
import { campaign } from '../modes/campaign/campaign.ts';
import { answer, type EventModule, eventModule, gainWithNews } from './events.ts';
import { isProductOf } from './stages.ts';

interface Packs {
  /** Until when one is on offer, in seconds; 0 before the first. */
  until: number;
  /** The row that is, where the client does not find it by itself. */
  tid: number;
  buys: number[];
}

/** How long a pack is on offer, in seconds. */
const stands = 2 * 3600;
const state = (): Packs => ({ until: 0, tid: 0, buys: [] });

/** Packs whose rows name money are there for each channel; the server knows those of channel 0. */
const isUsual = ({ id }: Row<'id'>): boolean => Number(id) === usualProduct(Number(id));

/**
 * Takes the last row that fits, so rows must be sorted by rising target. With targets 5, 10 and
 * 15, level 12 gets the row for 10, and level 4 gets none.
 */
const reached = (lord: Lord, table: 'activity_giftpalace' | 'activity_giftlord', level: number) =>
  lord.tables.rows(table).findLast((row) => isUsual(row) && row.target <= level);

/**
 * Sends the seconds that are left, not the deadline. Once it has passed, or before a first offer,
 * the body is empty, and tid is left out if it is 0.
 */
function bodyOf(lord: Lord, { until, tid }: Packs): GiftPackBody {
  return until > lord.now ? { cd: until - lord.now, ...(tid > 0 && { tid: productFor(lord, tid) }) } : {};
}

/**
 * Opens the offer and returns a check for whether its pack has been bought. Without a pack nothing
 * is changed or pushed, and the check stays false.
 */
function make(
  lord: Lord,
  event: EventModule<Packs>,
  pack: Row<'id' | 'taskid'> | undefined,
  choosesRow: boolean,
): () => boolean {
  if (!pack) return () => false;
  const packs = lord.of(event);
  // A pack offered again must be for sale again, so its earlier purchase is forgotten. Otherwise
  // it would count as sold out, and the returned check would be true from the start.
  const buys = packs.buys.filter((taskid) => taskid !== Number(pack.taskid));
  assign(packs, { until: lord.now + stands, tid: choosesRow ? Number(pack.id) : 0, buys });
  const news: MessageBody<'ACTIVITY_EFFECT_PUSH'> & GiftPackBody = {
    id: event.event.id,
    t: true,
    ...bodyOf(lord, packs),
    ...answer(lord, event, {}),
  };
  lord.push('ACTIVITY_EFFECT_PUSH', news);
  // Looks up buys through packs at the time of the call. A purchase replaces the array instead of
  // extending it, so the array from above would never show it.
  return () => packs.buys.includes(Number(pack.taskid));
}

// ---- for gold ----

const palacePack = (lord: Lord) => reached(lord, 'activity_giftpalace', levelOf(lord, BuildId.PALACE));

export const palaceGift: EventModule<Packs> = eventModule({
  event: {
    id: ActivityIds.PALACE_GIFT,
    isPermanent: true,
    conf: (lord) => bodyOf(lord, lord.of(palaceGift)),
    live: (lord): GiftPackBody => ({ buys: lord.of(palaceGift).buys }),
  },
  state,
  requests: handlers({
    GIFTPALACE_BUY_REQ(lord, { tid }) {
      // The pack is found anew from the present palace level. If the palace has meanwhile reached
      // the next pack, the taskid of the former one no longer matches and is refused.
      const pack = palacePack(lord);
      const packs = lord.of(palaceGift);
      if (!pack || pack.taskid !== tid) return refuse(Reason.unknown);
      if (packs.until <= lord.now) refuse(Reason.tooLate);
      if (packs.buys.includes(tid)) refuse(Reason.soldOut);
      lord.pay(pack.disprice);
      packs.buys = [...packs.buys, tid];
      const things = [...pairs(pack.reward), ...pairs(pack.gold)];
      return answer(lord, palaceGift, { ob: lord.gain(things) });
    },
  }),
});

// ---- for money ----

const moneyPacks = (id: number, table: TableWith<'taskid' | 'pid' | 'reward'>): EventModule<Packs> => {
  const packFor = (lord: Lord, product: Row<'pid'>) =>
    lord.tables.rows(table).find(({ pid }) => isProductOf(pid, product));
  // The functions inside refer to event itself, which works because they run only after it has
  // been assigned.
  const event: EventModule<Packs> = eventModule({
    event: {
      id,
      isPermanent: true,
      conf: (lord) => bodyOf(lord, lord.of(event)),
      live: (lord): GiftPackBody => ({ buys: lord.of(event).buys }),
    },
    state,
    bought(lord, product) {
      const packs = lord.of(event);
      const pack = packFor(lord, product);
      // A product that belongs to no row of this table brings nothing here and leaves buys as they
      // are.
      if (!pack) return [];
      // Whoever has paid gets it, even if its time has run out meanwhile.
      packs.buys = [...packs.buys, pack.taskid];
      return gainWithNews(lord, event, pack.reward);
    },
    // Without a matching pack this looks for NaN, which is not among the ids of the packs bought,
    // so the product does not count as sold out.
    isSoldOut: (lord, product) => lord.of(event).buys.includes(Number(packFor(lord, product)?.taskid)),
  });
  return event;
};
export const lupGift = moneyPacks(ActivityIds.Lup, 'activity_giftlord');
export const dcpGift = moneyPacks(ActivityIds.Dcp, 'activity_giftdragon');

/** The rows name their chapters first: "5 of the campaign". */
const chapterPack = (lord: Lord) => {
  const { chaptersWon } = lord.of(campaign);
  // parseInt reads the number at the start of the text and ignores the rest: "5 of the campaign"
  // needs five chapters won. A text that starts without a number gives NaN and never fits. As with
  // reached, the last fitting row wins, so the order of rows matters.
  return lord.tables
    .rows('activity_giftdragon')
    .findLast((row) => isUsual(row) && Number.parseInt(row.text, 10) <= chaptersWon);
};

/** The pack for what the lord has reached, if there is one. */
export const packsFor = {
  palace: palacePack,
  level: (lord: Lord) => reached(lord, 'activity_giftlord', lord.record.lv),
  chapter: chapterPack,
} as const;

/**
 * The last argument tells make whether to send the row's id. For the palace it is left out, while
 * level and chapter packs name theirs, translated by productFor for the lord.
 */
export const giftPacks = {
  palace: (lord: Lord) => make(lord, palaceGift, packsFor.palace(lord), false),
  level: (lord: Lord) => make(lord, lupGift, packsFor.level(lord), true),
  chapter: (lord: Lord) => make(lord, dcpGift, packsFor.chapter(lord), true),
} as const;
