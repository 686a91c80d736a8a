/*
 * Rewards a lord for sharing the game and for the friends who then come by it. A share raises two
 * counters, one for the day and one for the whole run, and some seconds later a citizen of the
 * realm joins as his friend. Friends are not played by anyone: their level follows from the time
 * since they came, and the red packs they owe are added whenever their state is read. Tiers of all
 * three kinds go through one claim function, each with its own list of what was taken.
 */
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { ShareActBody } from '#modules/activity/shareAct/messages.ts';
import { Items, speedUp } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { type Amount, pairs } from '../../core/Tables.ts';
import { citizensOf } from '../chat/people.ts';
import { announce, answer, type EventModule, eventModule, headStart } from './events.ts';
import { claimOnce } from './stages.ts';

interface Friend {
  readonly acc: string;
  readonly n: string;
  readonly img: string;
  /** When he came, in seconds. */
  readonly since: number;
  /** Levels whose rewards were claimed. */
  readonly has: number[];
  /** His red packs so far. */
  sent: number;
}

interface Shares {
  /**
   * Shares since the day began, measured against the daily tiers.
   */
  today: number;
  total: number;
  /** Tiers that were claimed. */
  readonly daily: number[];
  readonly all: number[];
  /** When the game can be shared again, in seconds. */
  next: number;
  readonly friends: Friend[];
  /**
   * Packs that wait to be taken. Taking one removes it from here.
   */
  readonly red: NonNullable<ShareActBody['red']>;
  /** Red packs that were taken, and what was in them. */
  taken: number;
  coins: number;
}

/**
 * The first entry is the goal to reach, and the others are what it brings.
 */
type Tier = readonly [target: number, ...rewards: Amount[]];

const daily: readonly Tier[] = [
  [1, [Resources.coin, 30], [Resources.shareCoin, 5]],
  [3, [Items.recruitToken, 1], [Resources.shareCoin, 10]],
  [5, [speedUp('any', 60), 1], [Resources.shareCoin, 20]],
];
const all: readonly Tier[] = [
  [1, [Items.recruitToken, 2], [Resources.coin, 100], [Resources.shareCoin, 10]],
  [5, [Items.heroBook2, 5], [Resources.coin, 200]],
  [15, [Items.grandRecruitToken, 1], [Resources.coin, 300]],
  [30, [Items.grandRecruitToken, 3], [Resources.coin, 500]],
];
/**
 * The goals are levels, and each friend can bring all four rewards.
 */
const ofFriends: readonly Tier[] = [
  [5, [Resources.shareCoin, 20]],
  [10, [Resources.coin, 100]],
  [20, [Items.recruitToken, 3]],
  [30, [Items.grandRecruitToken, 1]],
];
/**
 * The most friends one lord can have in a run.
 */
const places = 6;
/** Seconds between two shares. */
const rest = 60;
/** Seconds until a friend comes by one. */
const way = 8;
/** Seconds in which a friend rises by a level. */
const pace = 5;
/** The highest level that he reaches. */
const highest = 35;
const inRedPack = 15;

/**
 * Brings the tiers into the form that is sent: `t` for the goal and `rw` for the rewards.
 */
const tiers = (list: readonly Tier[]) =>
  list.map(([t, ...rewards]) => ({ t, rw: rewards.map(([k, v]) => ({ k, v })) }));
/**
 * A friend starts at level 1 and rises every 5 seconds. After 12 seconds he has 1 + floor(12 / 5)
 * = 3, and from 170 seconds on he stays at 35.
 */
const levelOf = (lord: Lord, { since }: Friend) => Math.min(highest, 1 + Math.floor((lord.now - since) / pace));

/** What the friends have done by now. A friend sends a red pack for every ten levels. */
function friendsOf(lord: Lord): ShareActBody {
  // Reading has an effect here: packs that have fallen due since the last call are added to the
  // state. A friend last seen at level 9 and now at 23 sends two at once.
  const { friends, red, taken, coins } = lord.of(shareAct);
  for (const friend of friends)
    while (friend.sent < Math.floor(levelOf(lord, friend) / 10)) {
      // Raised first, since the number is part of the pack's id: a friend who came at 1000 sends
      // 10001, 10002 and 10003. Level 35 allows only three, so the last digit is enough.
      friend.sent += 1;
      red.push({ id: friend.since * 10 + friend.sent, img: friend.img, n: friend.n, m: inRedPack });
    }
  return {
    inv: friends.map((friend) => ({ acc: friend.acc, n: friend.n, img: friend.img, lv: levelOf(lord, friend) })),
    itk: friends.map(({ acc, has }) => ({ acc, has })),
    red,
    is: taken,
    ra: coins,
  };
}

function welcome(lord: Lord, since = lord.now): void {
  const { friends } = lord.of(shareAct);
  // Friends are taken from place 20 of the citizens onwards, one after the other, so no place is
  // used twice. When all places are filled or the realm has too few citizens, nobody comes.
  const person = citizensOf(lord.realm)[20 + friends.length];
  if (friends.length >= places || !person) return;
  const img = lord.tables.row('avatar_icon', person.head)?.icon ?? '';
  // `since` may lie in the past, and the friend then arrives with levels already gained.
  friends.push({ acc: `friend${person.id}`, n: person.name, img, since, has: [], sent: 0 });
  // He is told when the friend has reached the first levels.
  for (const [level] of ofFriends)
    lord.later((level + 1) * pace * 1000, () => announce<ShareActBody>(lord, shareAct, friendsOf(lord)));
}

/**
 * Refuses an unknown goal, marks the goal as taken and returns the rewards without granting them.
 * The caller gains them, which it reaches only if nothing was refused.
 */
function claim(taken: number[], list: readonly Tier[], target: number, reached: number): readonly Amount[] {
  const [, ...rewards] = list.find(([t]) => t === target) ?? refuse(Reason.unknown);
  claimOnce(taken, target, reached >= target);
  return rewards;
}

/** Sharing the game, and the friends who come by it. Who has everything has shared it before. */
export const shareAct: EventModule<Shares> = eventModule({
  event: {
    id: ActivityIds.SHARE_ACT,
    claims: (lord) => ({
      SHARE_GETACCUMULATEREWARD_REQ: all.map(([id]) => ({ id })),
      SHARE_INVITE_SUC_REWARD_REQ: lord
        .of(shareAct)
        .friends.flatMap(({ acc }) => ofFriends.map(([lv]) => ({ acc, lv }))),
      SHARE_TAKE_RED_REQ: (friendsOf(lord).red ?? []).map(({ id }) => ({ uid: id })),
    }),
    // Kept apart from the other claims because these goals begin again each day.
    dailyClaims: () => ({ SHARE_GETEVERYDAYREWARD_REQ: daily.map(([tar]) => ({ tar })) }),
    conf: (lord): ShareActBody => ({
      eveConf: tiers(daily),
      accConf: tiers(all),
      invConf: tiers(ofFriends),
      invCn: { k: places },
      sv: 1,
      cd: Math.max(0, lord.of(shareAct).next - lord.now),
      ...friendsOf(lord),
    }),
    live(lord): ShareActBody {
      const { today: evs, daily: evtk, total: acs, all: actk } = lord.of(shareAct);
      return { evs, evtk, acs, actk };
    },
  },

  // A lord with a head start has shared before, so a friend must already be there. `welcome` reads
  // the very state that is being made here, and therefore has to wait until it has been returned.
  // Arriving 60 seconds back, the friend has level 1 + 60 / 5 = 13 and owes one red pack.
  state(lord) {
    const shares = { today: 0, total: headStart(lord, shareAct, 0, 4), next: 0, taken: 0, coins: 0 };
    if (shares.total > 0) lord.later(0, () => welcome(lord, lord.now - 60));
    return { ...shares, daily: [], all: [], friends: [], red: [] };
  },

  requests: handlers({
    SHARE_FIRSTSHARE_REQ(lord) {
      const state = lord.of(shareAct);
      if (state.next > lord.now) refuse(Reason.tooEarly);
      assign(state, { today: state.today + 1, total: state.total + 1, next: lord.now + rest });
      // The friend comes 8 seconds after the share, so the answer cannot show him and he is
      // announced on his own.
      lord.later(way * 1000, () => {
        welcome(lord);
        announce<ShareActBody>(lord, shareAct, friendsOf(lord));
      });
      return answer(lord, shareAct, { cd: rest });
    },
    SHARE_GETEVERYDAYREWARD_REQ(lord, { tar }) {
      const state = lord.of(shareAct);
      return answer(lord, shareAct, { ob: lord.gain(claim(state.daily, daily, tar, state.today)) });
    },
    SHARE_GETACCUMULATEREWARD_REQ(lord, { id }) {
      const state = lord.of(shareAct);
      return answer(lord, shareAct, { ob: lord.gain(claim(state.all, all, id, state.total)) });
    },
    SHARE_REFRESH_INVITE_INFO_REQ: (lord) => answer(lord, shareAct, friendsOf(lord)),
    // `lv` is the goal, not the friend's present level. What was claimed is kept with each friend.
    SHARE_INVITE_SUC_REWARD_REQ(lord, { acc, lv }) {
      const friend = lord.of(shareAct).friends.find((each) => each.acc === acc) ?? refuse(Reason.unknown);
      // Claimed before the answer is put together, so that the friend's list in it already holds
      // this goal.
      const ob = lord.gain(claim(friend.has, ofFriends, lv, levelOf(lord, friend)));
      return answer(lord, shareAct, { ...friendsOf(lord), ob });
    },
    SHARE_TAKE_RED_REQ(lord, { uid }) {
      const state = lord.of(shareAct);
      // A pack that is gone gives -1, and the next line refuses it. Without that, `splice(-1, 1)`
      // would remove the last pack instead.
      const at = state.red.findIndex(({ id }) => id === uid);
      const pack = state.red[at] ?? refuse(Reason.alreadyClaimed);
      state.red.splice(at, 1);
      assign(state, { taken: state.taken + 1, coins: state.coins + pack.m });
      return answer(lord, shareAct, { ...friendsOf(lord), ob: lord.gain([[Resources.shareCoin, pack.m]]) });
    },
    SHARE_SHOP_REQ(lord, { id, num }) {
      checkCount(num);
      const good = lord.tables.row('shop_shareshop', id) ?? refuse(Reason.unknown);
      // The range is text such as "5,20", and both ends belong to it.
      const [lowest = 0, most = 0] = good.level.split(',').map(Number);
      if (lord.record.lv < lowest || lord.record.lv > most) refuse(Reason.lordLevel);
      lord.pay(pairs(good.cost), num);
      return answer(lord, shareAct, { ob: lord.gain([[good.item, good.num]], num) });
    },
  }),

  newDay(lord) {
    // Only the day's shares and their claims begin again. The total, the friends and the wait
    // until the next share stay.
    assign(lord.of(shareAct), { today: 0, daily: [] });
  },
});
