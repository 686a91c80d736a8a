/*
 * Runs the recruiting of heroes: free and paid draws, and for a new lord a trial of ten whose
 * result he may keep. A draw request finds its pool, cost and bonus in `draws`, uses a free draw
 * or takes payment, then `roll` chooses the prizes, `handOut` gives them and `bonusOf` adds the
 * extras. The trial splits this in two: `tryTen` only stores a roll in the state, and the award
 * request hands it out later. Answers carry `stateOf`, which turns stored times into seconds left.
 */
import { assign } from '#engine/assign.ts';
import { RecruitPoolItemType } from '#framework/ids/RecruitPoolItemType.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { Drawn, RecruitState } from '#modules/hero/recruit/messages.ts';
import { jadeOnWire, RecruitPool, RecruitTypes } from '#modules/hero/recruit/RecruitConst.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { secondsToMidnight } from '../../core/days.ts';
import { byWeight } from '../../core/drops.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';

interface Tavern {
  /** The tutorial still waits for the hero of a new lord's first "Recruit". */
  owesHero: boolean;
  usedFree: number;
  /** When the next free draw of each kind is ready, in seconds. */
  normalAt: number;
  highAt: number;
  /**
   * `shown` holds the roll of the last try until it is claimed; `isTaken` bars both further tries
   * and a second claim.
   */
  trial: { isOffered: boolean; isTaken: boolean; tries: number; shown: Reward[] };
}

/** Seconds between free normal draws. A high one is free once a day. */
const normalRest = 10 * 60;
const piecesADraw = 5;

/** `cost` and `bonus` name settings of `store_init`. */
const normal = { pool: RecruitPool.normal, cost: 'comCoin', bonus: 'comDrop' } as const;
const high = { pool: RecruitPool.high, cost: 'goodCoin', bonus: 'goodDrop' } as const;
type Named = Setting<'store_init'>;
const draws = new Map<number, { pool: number; cost: Named; bonus: Named; times: number }>([
  [RecruitTypes.Recruit1, { ...normal, times: 1 }],
  [RecruitTypes.Recruit2, { ...normal, times: 10 }],
  [RecruitTypes.Recruit3, { ...high, times: 1 }],
  [RecruitTypes.Recruit4, { ...high, times: 10 }],
  [jadeOnWire, { pool: RecruitPool.jade, cost: 'jadeCoin', bonus: 'jadeDrop', times: 1 }],
]);

export const tavern: GameModule<Tavern> = {
  // A time of 0 lies in the past, so the free draw is ready at once; a poor lord first waits 600
  // seconds for the normal one and until midnight for the high one.
  state: ({ situation, now }) => ({
    owesHero: situation === 'new',
    usedFree: 0,
    normalAt: situation === 'poor' ? now + normalRest : 0,
    highAt: situation === 'poor' ? now + secondsToMidnight(now) : 0,
    trial: { isOffered: situation === 'new', isTaken: false, tries: 0, shown: [] },
  }),

  goals: { recruit: 'counted' },

  requests: handlers({
    STORE_LOAD_REQ: stateOf,

    STORE_LOTTER_REQ(lord, { type }) {
      if (type === RecruitTypes.Recruit5) return tryTen(lord);
      const { pool, cost, bonus, times } = draws.get(type) ?? refuse(Reason.unknown);
      if (type === jadeOnWire && !lord.tables.setting('store_init', 'jadeOpen')) refuse(Reason.notOpen);
      // `useFreeDraw` also books the free draw, so it is called once, after the checks on the
      // request.
      if (!useFreeDraw(lord, type)) lord.pay(lord.tables.text('store_init', cost, 'value'), times);
      // The hero owed comes with a single normal draw, free or paid; the flag then falls, so that
      // later draws have the ordinary choice of prizes.
      const bringsHero = type === RecruitTypes.Recruit1 && lord.of(tavern).owesHero;
      if (bringsHero) lord.of(tavern).owesHero = false;
      // The prizes are all rolled before the first is handed out, so a hero won early in a draw of
      // ten doesn't change the choice for the rest.
      const lotterOb = handOut(lord, roll(lord, pool, times, bringsHero));
      lord.did('recruit', times);
      if (pool === RecruitPool.high) lord.did('grandRecruits', times);
      return { ...stateOf(lord), lotterOb, extraOb: bonusOf(lord, bonus, times) };
    },

    STORE_GET_AWARD_REQ(lord) {
      const { trial } = lord.of(tavern);
      if (trial.isTaken) refuse(Reason.alreadyClaimed);
      if (trial.tries === 0) refuse(Reason.notReached);
      trial.isTaken = true;
      lord.did('recruit', trial.shown.length);
      // A hero who joined has no `ob` and is told as one of his id; for one who was there already,
      // what came in his place is told.
      const come = handOut(lord, trial.shown).map(({ hid = 0, ob }) => ob ?? { k: hid, v: 1 });
      return { ...stateOf(lord), ob: [...come, ...bonusOf(lord, high.bonus, 10)] };
    },
  }),

  newDay(lord) {
    const state = lord.of(tavern);
    // The times need no reset: `highAt` already points to midnight, and the rest between normal
    // draws runs on across days.
    if (state.usedFree === 0) return;
    state.usedFree = 0;
    lord.push('STORE_UPDATE_PUSH', stateOf(lord));
  },
};

function stateOf(lord: Lord): RecruitState {
  const { usedFree, normalAt, highAt, trial } = lord.of(tavern);
  return {
    cf: usedFree,
    ccd: Math.max(0, normalAt - lord.now),
    hcd: Math.max(0, highAt - lord.now),
    of: Number(trial.isOffered),
    tf: Number(trial.isTaken),
    tfc: trial.tries,
    show: trial.shown,
  };
}

/**
 * Takes the free draw if one is ready and says whether it did. A normal draw needs both a free one
 * left under `comTime` and the end of its rest, a high one only its time. Draws of ten and jade
 * draws fall through to false, so they are paid for.
 */
function useFreeDraw(lord: Lord, type: number): boolean {
  const state = lord.of(tavern);
  const hasNormalLeft = state.usedFree < lord.tables.setting('store_init', 'comTime');
  if (type === RecruitTypes.Recruit1 && hasNormalLeft && state.normalAt <= lord.now) {
    assign(state, { usedFree: state.usedFree + 1, normalAt: lord.now + normalRest });
  } else if (type === RecruitTypes.Recruit3 && state.highAt <= lord.now) {
    state.highAt = lord.now + secondsToMidnight(lord.now);
  } else return false;
  return true;
}

/** Shows ten things and gives none: the lord takes those of his last try. */
function tryTen(lord: Lord): RecruitState & Drawn {
  const { trial } = lord.of(tavern);
  if (!trial.isOffered || trial.isTaken) refuse(Reason.notOpen);
  if (trial.tries >= lord.tables.setting('store_init', 'freeTime')) refuse(Reason.noTriesLeft);
  assign(trial, { tries: trial.tries + 1, shown: roll(lord, high.pool, 10) });
  return { ...stateOf(lord), lotterOb: [] };
}

/** By the chances that the preview shows; heroes whom a quest promises come only when they have joined. */
export function roll(lord: Lord, pool: number, times: number, onlyNewHeroes = false): Reward[] {
  const { tables, realm } = lord;
  const promised = tables.text('store_init', 'promised', 'value').split(',').map(Number);
  // An id without a row in `hero_info` is no hero, so it passes the filter for promised ones
  // whatever the lord owns.
  const isNewHero = (reward: number) => !!tables.row('hero_info', reward) && lord.count(reward) === 0;
  const prizes = tables
    .rows('store_show')
    .filter(({ type, reward = 0 }) => type === pool && (!onlyNewHeroes || isNewHero(reward)))
    .filter(({ reward }) => !(promised.includes(reward) && isNewHero(reward)))
    .map(({ reward, itemtype, probability }) => ({
      prize: { k: reward, v: itemtype === RecruitPoolItemType.piece ? piecesADraw : 1 },
      weight: probability,
    }));
  // Draws are independent and may repeat a prize. When nothing can be chosen, the empty array
  // vanishes in `flat`, so fewer than `times` prizes come back.
  return Array.from({ length: times }, () => byWeight(prizes, realm.chance)?.prize ?? []).flat();
}

/** A hero whom the lord has already is shown all the same, with the pieces that come in his place: among the extras they would name him ahead. */
const handOut = (lord: Lord, prizes: readonly Reward[]): NonNullable<Drawn['lotterOb']> =>
  prizes.map(({ k, v }) => {
    const [ob] = lord.gain([[k, v]]);
    if (!lord.tables.row('hero_info', k)) return { ob: { k, v } };
    return { hid: k, ...(ob?.k !== k && { ob }) };
  });

const bonusOf = (lord: Lord, setting: Setting<'store_init'>, times: number): Reward[] =>
  lord.open(lord.tables.setting('store_init', setting), times);
