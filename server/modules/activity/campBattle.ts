import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { CampBattleBody, CampBoss } from '#modules/activity/campBattle/messages.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { fortuneOf, scoreByPower } from '../chat/crowd.ts';
import type { Person } from '../chat/people.ts';
import { pageOf, passedOf, rankingOf, rankScores, rankTables } from '../chat/rank.ts';
import type { League } from '../league/League.ts';
import { leaguesOf } from '../league/leagues.ts';
import { checkMember, leagueOf } from '../league/membership.ts';
import { noteDeed } from '../league/presence.ts';
import { bossOf } from '../world/armies/bosses.ts';
import type { Errand } from '../world/armies/Errand.ts';
import { finds, huntOf } from '../world/armies/hunt.ts';
import type { Place } from '../world/land/Place.ts';
import { removePlace } from '../world/places.ts';
import { worldOf } from '../world/surroundings.ts';
import { claimPrize, noPrize, type Prize, rankIn, settle, termIn, tiersIn } from './contests.ts';
import { announce, answer, type EventModule, eventModule, isClosedTo, isRunning, spanOf, tellNews } from './events.ts';
import { groupIn, LetterFor, newBoss, sendPrize, settingOf } from './hunts/hunting.ts';
import { clearPrey, type Offset, putNear } from './hunts/prey.ts';
import { amountsOf, claimOnce, rewardsOf } from './stages.ts';

interface Campaign extends Prize {
  /** 1 to 3; 0 for none. */
  camp: number;
  claimed: number[];
  /** Vanguards beaten, fights against generals of other camps, generals beaten. */
  vanguards: number;
  fights: number;
  beaten: number;
  score: { vanguards: number; generals: number; alliance: number };
  /** Generals who still stand on the map, by their ids. */
  generals: Map<number, Place>;
}

const camps = 3;
const { threeCamp, threeBoss } = ViewDotType;

/** Seconds that the rankings stay when the event is over. */
const stays = 86_400;

interface Choice {
  readonly camp: number;
  readonly since: number;
  readonly until: number;
}

/** The camps of alliances with players, also such as they will have by themselves; the others' follow from their ids. */
const chosen = new WeakMap<League, readonly Choice[]>();

/** The last choice by then: a lord who comes back later gets the reward for the camp of his time. */
const choiceOf = (league: League | undefined, now: number): Choice | undefined =>
  league && chosen.get(league)?.findLast(({ since }) => since <= now);

/** The choice for which an alliance fights now. When the event is over for one member, it may begin for another. */
function validChoice(league: League | undefined, now: number): Choice | undefined {
  const choice = choiceOf(league, now);
  return choice && choice.until > now ? choice : undefined;
}

function campOf(league: League, now: number): number {
  const choice = choiceOf(league, now);
  if (choice && choice.until + stays > now) return choice.camp;
  return league.lords().length > 0 ? 0 : usualCamp(league);
}

const usualCamp = ({ id }: League): number => 1 + (id % camps);

/** Members whom the server has made up earn their points from the day on which their alliance has chosen. */
function pointsOf({ id, power, alliance }: Person, lord: Lord): number {
  const choice = choiceOf(leaguesOf(lord.realm).get(alliance?.id ?? 0), lord.now);
  const run = termIn(lord, campBattle);
  const term = choice && choice.until > run.start ? { start: choice.since, end: choice.until } : run;
  return Math.floor(scoreByPower(power, RankIds.CampAlliances) * fortuneOf(id, run) * passedOf(term, lord.now));
}

// ---- on the map ----

const bossRecord = (id: number, { dot }: Place): CampBoss => ({
  id,
  rTid: dot.tid ?? 0,
  trp: dot.trp ?? 0,
  ztrp: dot.ztrp ?? 0,
  x: dot.x,
  y: dot.y,
});

/** A troop of another camp whom the lord can beat. */
function vanguardComes(lord: Lord, offset: Offset): void {
  const { camp } = lord.of(campBattle);
  // The client only lets him attack what is one level above the rebels that he has beaten.
  const strongest = worldOf(lord).beaten + 1;
  const inReach = lord.tables.rows('camp_npc').filter(({ type, level }) => type !== camp && level <= strongest);
  // The lowest are for who can't fight any others yet.
  const worthy = inReach.filter(({ level }) => level > 1);
  const suited = worthy.length > 0 ? worthy : inReach;
  const row = suited[Math.floor(lord.realm.chance() * suited.length)];
  putNear(lord, offset, { dot: { t: threeCamp, tid: row?.id }, size: 1 });
}

const outposts: readonly Offset[] = [
  [-4, 6],
  [6, -5],
  [-6, -6],
];

/** All generals stand around until the event ends, and others have already weakened them. */
function layFoes(lord: Lord): void {
  for (const offset of outposts) vanguardComes(lord, offset);
  const leavesAt = spanOf(lord, campBattle).end;
  for (const [at, { id }] of lord.tables.rows('camp_boss').entries()) {
    const angle = (at * 2 * Math.PI) / 9;
    const offset = [Math.round(14 * Math.cos(angle)), Math.round(14 * Math.sin(angle))] as const;
    const { dot, ...foe } = newBoss(lord, campBattle, threeBoss, 'camp_boss', id);
    const trp = Math.round((dot.ztrp ?? 0) * (0.4 + 0.6 * lord.realm.chance()));
    const general: Place = putNear(lord, offset, {
      ...foe,
      leavesAt,
      dot: { ...dot, trp },
      left: () => removePlace(lord, general),
    });
    lord.of(campBattle).generals.set(at + 1, general);
  }
}

export const campErrands: Partial<Record<WorldTaskType, Errand>> = {
  [WorldTaskType.threeCamp]: huntOf({
    target: threeCamp,
    table: 'camp_npc',
    cost: 'singleFightCost',
    isRepeatable: true,
    won({ lord, target, spoils }, victories) {
      const state = lord.of(campBattle);
      state.vanguards += victories;
      state.score.vanguards += victories * lord.tables.number('camp_npc', target.dot.tid ?? 0, 'level');
      spoils.push(...finds(lord, 'camp_npc', target).map(([id, amount]): Amount => [id, amount * victories]));
      removePlace(lord, target);
      vanguardComes(lord, outposts[state.vanguards % outposts.length] ?? [5, 5]);
    },
  }),

  [WorldTaskType.threeBoss]: bossOf({
    lasts: 90,
    target: threeBoss,
    table: 'camp_boss',
    cost: 'encircleFightCost',
    group: groupIn('camp_boss'),
    check(lord, { dot }) {
      const { camp, beaten } = lord.of(campBattle);
      if (lord.tables.number('camp_boss', dot.tid ?? 0, 'type') === camp) refuse(Reason.ally);
      if (beaten >= settingOf(lord, 'camp_init', 'killLimit')) refuse(Reason.noneLeftInEvent);
    },
    struck({ lord, target, spoils }) {
      const state = lord.of(campBattle);
      state.fights += 1;
      state.score.generals += 5 * lord.tables.number('camp_boss', target.dot.tid ?? 0, 'level');
      spoils.push(...finds(lord, 'camp_boss', target));
    },
    changed: (lord) => tellNews(lord, campBattle),
    fell(lord, place) {
      const state = lord.of(campBattle);
      state.beaten += 1;
      for (const [id, general] of state.generals) {
        if (general !== place) continue;
        state.generals.delete(id);
        announce<CampBattleBody>(lord, campBattle, { boss: [{ ...bossRecord(id, place), trp: 0 }] });
      }
    },
  }),
};

// ---- camps ----

function join(lord: Lord, camp: number): void {
  const state = lord.of(campBattle);
  if (state.camp || !isRunning(lord, campBattle)) return;
  state.camp = camp;
  layFoes(lord);
}

/** A player who leads them has chosen: all members who play are told. */
function choose(league: League, camp: number, by: Lord): void {
  const before = (chosen.get(league) ?? []).filter(({ since }) => since < by.now);
  chosen.set(league, [...before, { camp, since: by.now, until: spanOf(by, campBattle).end }]);
  for (const lord of league.players()) {
    join(lord, camp);
    if (lord !== by) lord.push('CAMPCONFRONTATIONACT_JOINCAMP_RES', { ...answer(lord, campBattle, {}), camp });
  }
}

/** Somebody has asked for a camp: after so many seconds his alliance has one, though no player has chosen. */
function awaitCamp(lord: Lord, league: League, seconds: number): void {
  const all = chosen.get(league) ?? [];
  const awaited = all.find((choice) => choice.since > lord.now);
  const [since, until] = [lord.now + seconds, spanOf(lord, campBattle).end];
  if (since >= Math.min(until, awaited?.since ?? until)) return;
  chosen.set(league, [...all.filter((choice) => choice !== awaited), { camp: usualCamp(league), since, until }]);
  for (const member of league.players()) member.later(1000 * seconds, () => member.realm.settle(member));
}

const rankingOfAll = (lord: Lord) =>
  rankingOf(lord, RankIds.CampAlliances, rankScores[RankIds.CampBattleRank], (_, person) => pointsOf(person, lord));

/** The alliances of a camp. His own one is where he fights: what it has chosen may have ended with another member's event. */
function rankingOfCamp(lord: Lord, camp: number) {
  const all = leaguesOf(lord.realm);
  const own = leagueOf(lord);
  const isIn = ({ i = 0 }: RankVo) => {
    const league = all.get(i);
    return !!league && ((league === own && lord.of(campBattle).camp) || campOf(league, lord.now)) === camp;
  };
  const placed = rankingOfAll(lord)
    .placed.filter(isIn)
    .map((row, at) => ({ ...row, r: at + 1 }));
  return { placed, me: placed.find(({ i }) => i === own?.id) };
}

const leaders: readonly LeagueJobId[] = [LeagueJobId.level4, LeagueJobId.level3];
/** Seconds that made-up leaders think about it. */
const respite = 5;
/** Seconds after which an alliance that has asked in vain gets a camp by itself. */
const patience = 86_400;

const isCamp = (camp: number) => Number.isInteger(camp) && camp >= 1 && camp <= camps;

/** Alliances fight for one of three camps. */
export const campBattle: EventModule<Campaign> = eventModule({
  event: {
    id: ActivityIds.CAMP_BATTLE,
    needs: SystemId.alliance,
    fromLevel: 11,
    remains: () => true,
    stays,
    whenOver: ['CAMPCONFRONTATIONACT_LOOK_RANK_REQ'],
    claims: (lord) => ({
      CAMPCONFRONTATIONACT_MISSION_GET_REQ: lord.tables.rows('camp_mission').map(({ id }) => ({ tid: id })),
      CAMPCONFRONTATIONACT_PERSONRANK_AWARD_REQ: [{}],
    }),
    live(lord): CampBattleBody {
      const { camp, claimed, vanguards, fights, beaten, score, hasPrize, generals } = lord.of(campBattle);
      return {
        camp,
        aw: claimed,
        kn: vanguards,
        kcn: fights,
        kbn: beaten,
        pt: Number(hasPrize),
        cigl: score.vanguards,
        bigl: score.generals,
        eigl: score.alliance,
        boss: [...generals].map(([id, general]) => bossRecord(id, general)),
      };
    },
    ended(lord) {
      const state = lord.of(campBattle);
      state.end = settle(lord, RankIds.CampBattleRank);
      // The client keeps each general until it hears that he has no troops left.
      const gone = [...state.generals].map(([id, general]) => ({ ...bossRecord(id, general), trp: 0 }));
      if (gone.length > 0) announce<CampBattleBody>(lord, campBattle, { boss: gone });
      state.generals.clear();
      // Who has been away since his alliance chose has belonged to its camp all the same.
      const league = leagueOf(lord);
      if (league) state.camp ||= campOf(league, lord.now);
      if (!state.camp) return;
      const rewards = lord.tables.text('camp_init', 'pointRankAwards', 'value');
      sendPrize(lord, campBattle, RankIds.CampAlliances, rewards, LetterFor.alliances);
      clearPrey(lord, [threeCamp, threeBoss]);
    },
  },

  state: () => ({
    ...noPrize(),
    camp: 0,
    claimed: [],
    vanguards: 0,
    fights: 0,
    beaten: 0,
    score: { vanguards: 0, generals: 0, alliance: 0 },
    generals: new Map(),
  }),

  requests: handlers({
    CAMPCONFRONTATIONACT_JOINCAMP_REQ(lord, { type }) {
      const { league, member } = checkMember(lord);
      if (!leaders.includes(member.job)) refuse(Reason.noRight);
      if (!isCamp(type)) refuse(Reason.unknown);
      if (validChoice(league, lord.now)) refuse(Reason.alreadyDone);
      choose(league, type, lord);
      return answer(lord, campBattle, {});
    },

    /**
     * Made-up leaders and deputies who are around choose soon; a player who leads them and is there does so himself. Nobody waits for
     * one who has no camps to choose from now.
     */
    CAMPCONFRONTATIONACT_SHARECAMP_REQ(lord) {
      const { league } = checkMember(lord);
      if (validChoice(league, lord.now)) return {};
      const player = league.leader?.person().lord;
      const canNotChoose = !!player && isClosedTo(player, campBattle);
      const isLed = !!player?.send && !canNotChoose;
      const head = isLed ? undefined : league.around().find(({ job }) => leaders.includes(job));
      noteDeed(head?.person());
      awaitCamp(lord, league, head || canNotChoose ? respite : patience);
      return {};
    },

    CAMPCONFRONTATIONACT_MISSION_GET_REQ(lord, { tid }) {
      const state = lord.of(campBattle);
      const row = lord.tables.row('camp_mission', tid) ?? refuse(Reason.unknown);
      claimOnce(state.claimed, tid, (row.type === 1 ? state.vanguards : state.fights) >= row.num);
      return answer(lord, campBattle, { ob: lord.gain(amountsOf(rewardsOf(row.reward))) });
    },

    CAMPCONFRONTATIONACT_LOOK_RANK_REQ(lord, { type, currPage, size }) {
      if (!isCamp(type)) refuse(Reason.unknown);
      return pageOf(rankingOfCamp(lord, type), type, currPage, size);
    },

    CAMPCONFRONTATIONACT_PERSONRANK_AWARD_REQ(lord) {
      return answer(lord, campBattle, {
        ob: claimPrize(lord, lord.of(campBattle), tiersIn(lord.tables.text('camp_init', 'persRankAwards', 'value'))),
      });
    },
  }),

  /** Who comes to an alliance that has a camp fights for it. */
  settle(lord) {
    const choice = validChoice(leagueOf(lord), lord.now);
    if (choice) join(lord, choice.camp);
  },

  /** Each day the whole camp earns something. */
  playsToday(lord) {
    const state = lord.of(campBattle);
    if (state.camp && isRunning(lord, campBattle)) state.score.alliance += 50;
  },
});

rankIn(campBattle, RankIds.CampBattleRank, (lord) => {
  const { end, score } = lord.of(campBattle);
  return end?.score ?? score.vanguards + score.generals + score.alliance;
});
/** Alliances compete with those of their own camp; who has none sees all. */
rankTables[RankIds.CampAlliances] = (lord, page, size) => {
  const { camp } = lord.of(campBattle);
  const ranking = camp ? rankingOfCamp(lord, camp) : rankingOfAll(lord);
  return pageOf(ranking, RankIds.CampAlliances, page, size);
};
