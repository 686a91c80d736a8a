/*
 * Answers the client's requests in the maze and keeps its state in one Labyrinth for each lord.
 * MAZE_START_FIGHT_REQ pays for the time away and sets up an enemy; hits then go through hit,
 * killed and spoils until its health is 0, unless the timer of newEnemy ends the fight first.
 * Leaving, or an absence that settle notices, stores the moment in leftAt, from which findings
 * reckons the next winnings. Points are declared as a holding, so the lord's general methods for
 * paying and gaining work on them. A weekly contest ranks the lords by the chapter they have
 * passed.
 */
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { MazeUpdate } from '#modules/modes/maze/messages.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import { handlers } from '../../../core/handlers.ts';
import type { Lord } from '../../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../../core/refuse.ts';
import { Contest, weekAt } from '../../chat/Contest.ts';
import { rankScores } from '../../chat/rank.ts';
import { postUnclaimed } from '../../mail/unclaimed.ts';
import { Labyrinth, Skill } from './Labyrinth.ts';

const { mazePoint } = Resources;
/** A shorter absence brings nothing. */
const leastAway = 60_000;
/** Milliseconds in which they find one enemy then. */
const whileAway = 300_000;
/** Milliseconds between a blow and the news that it was the last. */
const falls = 150;

rankScores[RankIds.Maze] = (lord) => lord.of(maze).passed;

/** The maze. Its enemies fall to hits that the client asks for; while the lord is away only points come in. */
export const maze: GameModule<Labyrinth> = {
  goals: { maze: 'counted' },

  state: (lord) => new Labyrinth(lord),

  holds: [
    {
      ids: [mazePoint, mazePoint],
      count: (lord) => lord.of(maze).points,
      gain(lord, _id, amount) {
        const state = lord.of(maze);
        state.points += amount;
        lord.change('um', { p: state.points });
      },
    },
  ],

  /** Who closes the game while the maze is open has left the maze, too. */
  settle(lord) {
    const state = lord.of(maze);
    const { since } = lord.absence;
    // Absence is counted in seconds, leftAt in milliseconds. A stand of 0 means that he has not
    // fought yet, and a leftAt other than 0 that he left earlier, which must not be overwritten.
    if (!lord.send && since && state.stand > 0 && state.leftAt === 0) leave(state, since * 1000);
  },

  requests: handlers({
    MAZE_ENTER_REQ(lord) {
      const state = lord.of(maze);
      const now = clock.date();
      return { ...state.foe(), ...state.strength(now), ...state.rewards(), ...state.resting(now) };
    },

    MAZE_START_FIGHT_REQ(lord, { c }) {
      const state = lord.of(maze);
      if (!lord.tables.row('maze_base', c)) refuse(Reason.unknown);
      if (c > state.passed + 1) refuse(Reason.notOpen);
      // Comes before stand changes and after the refusals: the absence is paid for the chapter
      // where the heroes stood, and findings clears leftAt, which a refused request must leave
      // alone.
      const found = findings(lord);
      // Set first, because the row used below and in newEnemy belongs to the current chapter. With
      // a stand of 44, a visit to chapter 1 keeps 44, and boss chapter 45 gives max(44, 44).
      state.chapter = c;
      // A boss falls only once: without the lord they go on in the chapter before.
      state.stand = Math.max(state.stand, state.row.type === 2 ? c - 1 : c);
      const limit = newEnemy(lord);
      const now = clock.date();
      return {
        ...state.foe(),
        ...state.strength(now),
        ...state.resting(now),
        t: limit,
        d: interval(lord),
        ...found,
      };
    },

    MAZE_LEAVE_REQ(lord) {
      leave(lord.of(maze), clock.date());
      return {};
    },

    MAZE_MASTER_ATK_REQ: (lord) => hit(lord, lord.of(maze).tapDamage(clock.date())),
    MAZE_HERO_ATK_REQ: (lord) => ({ ...hit(lord, lord.of(maze).teamDamage), d: interval(lord) }),

    MAZE_SKILL_USE_REQ(lord, { skill }) {
      const state = lord.of(maze);
      const row = lord.tables.row('maze_skill', skill);
      const now = clock.date();
      if (row?.type !== 1) refuse(Reason.unknown);
      if (state.level < row.unlock) refuse(Reason.notReached);
      if ((state.effects.get(skill)?.rests ?? 0) > now) refuse(Reason.skillRests);
      const until = now + row.time * 1000;
      // The rest begins when the effect is over: 10 seconds of effect and a timecd of 60 allow the
      // next use after 70.
      state.effects.set(skill, { until, rests: until + row.timecd * 1000 });
      if (skill === Skill.frozenSand) state.ends += row.time * 1000;
      // The taps have their old strength again.
      if (skill === Skill.wrath)
        lord.at(until, () => lord.push('MAZE_FIGHT_UP_PUSH', { atk: state.tapDamage(clock.date()) }));
      const blow = skill === Skill.arrows && state.isFighting ? hit(lord, state.tapDamage(now) * row.value) : {};
      // Reckoned after the blow, since the arrows may have ended the fight.
      const t = state.isFighting ? state.ends - now : 0;
      return { ...blow, ...state.resting(now), atk: state.tapDamage(now), t };
    },
    MAZE_SKILL_EXPIRE_REQ: (lord) => lord.of(maze).resting(clock.date()),

    MAZE_MASTER_UP_REQ(lord, { times }) {
      const state = lord.of(maze);
      const levels = payLevels(lord, 'maze_levelup', state.level, times);
      state.level += levels;
      return state.strength(clock.date());
    },
    MAZE_HERO_UP_REQ(lord, { hid, times }) {
      const state = lord.of(maze);
      // An unknown hero is missing from the map and refused here; a level of 0 passes this check
      // and is refused below as not open yet.
      const level = state.heroes.get(hid) ?? refuse(Reason.unknown);
      if (level === 0) refuse(Reason.notOpen);
      state.heroes.set(hid, level + payLevels(lord, 'maze_herolv', level, times));
      return { p: state.points, f: state.heroRecords() };
    },

    MAZE_CLICK_REWARD_REQ(lord, { take }) {
      const state = lord.of(maze);
      const now = clock.date();
      // A nextBox of 0 means that no box is under way. The request may come a second early: a box
      // due at 100,000 opens from 99,000 on.
      const isDue = state.nextBox > 0 && now >= state.nextBox - 1000;
      if (take === 1 && !isDue) refuse(Reason.chestRests);
      const ob = take === 1 ? lord.open(Number(state.row.clickdrop)) : undefined;
      // A new visit does not bring the next box nearer.
      if (state.nextBox === 0 || isDue) state.nextBox = now + boxTime(lord);
      return { ct: state.nextBox - now, ...(ob && { ob }) };
    },

    MAZE_BUY_POINT_REQ(lord, { n }) {
      checkCount(n);
      lord.pay(lord.tables.text('maze_init', 'scorePrice', 'value'), n);
      const ob = lord.gain([[mazePoint, lord.tables.setting('maze_init', 'scoreNum')]], n);
      return { p: lord.of(maze).points, ob };
    },

    MAZE_STAGE_REWARD_REQ(lord, { id }) {
      const state = lord.of(maze);
      const row = lord.tables.row('maze_stage', id) ?? refuse(Reason.unknown);
      if (state.stagesTaken.has(id)) refuse(Reason.alreadyClaimed);
      if (row.target > state.passed) refuse(Reason.notReached);
      state.stagesTaken.add(id);
      lord.later(0, () => lord.push('MAZE_UP_PUSH', state.rewards()));
      return { ob: lord.gain(row.reward) };
    },
    MAZE_RANK_REWARD_REQ(lord, { id }) {
      const state = lord.of(maze);
      const row = lord.tables.row('maze_ranking', id) ?? refuse(Reason.unknown);
      // The text names the first and last place of the row: 4,10 covers places 4 to 10, both
      // included.
      const [from = 0, to = 0] = row.ranking.split(',').map(Number);
      if (state.last.isTaken) refuse(Reason.alreadyClaimed);
      if (state.last.place < from || state.last.place > to) refuse(Reason.notReached);
      state.last.isTaken = true;
      lord.later(0, () => lord.push('MAZE_UP_PUSH', state.rewards()));
      return { ob: lord.open(row.reward) };
    },
  }),
};

/** Every Monday the maze is built anew. */
new Contest({
  ranks: [RankIds.Maze],
  termAt: weekAt,
  ended(lord, place) {
    const idsIn = (table: 'maze_stage' | 'maze_ranking') => lord.tables.rows(table).map(({ id }) => ({ id }));
    // Claims are judged by passed, stagesTaken and last, which are overwritten below, so what is
    // unclaimed has to be posted first. Points, hero levels and stand are not reset here.
    postUnclaimed(lord, 'Maze', {
      MAZE_STAGE_REWARD_REQ: idsIn('maze_stage'),
      MAZE_RANK_REWARD_REQ: idsIn('maze_ranking'),
    });
    const state = lord.of(maze);
    state.last = { place, chapter: state.passed, isTaken: false };
    assign(state, { passed: 0, chapter: 1, nextBox: 0 });
    state.stagesTaken.clear();
    lord.push('MAZE_RESET_PUSH', { ...state.foe(), ...state.rewards() });
  },
});

const interval = (lord: Lord) => {
  const time = Number(lord.tables.text('maze_init', 'attackTime', 'value'));
  return lord.of(maze).works(Skill.warDrum, clock.date()) ? time / 2 : time;
};

const boxTime = (lord: Lord) => Number(lord.of(maze).row.clicktime) * 1000;

/** Returns how long he stays. */
function newEnemy(lord: Lord): number {
  const state = lord.of(maze);
  const { blood, continue: seconds } = state.row;
  const limit = Number(seconds) * 1000;
  // The number tells enemies apart: a timer or a piece of news that belongs to an earlier one
  // finds another number and does nothing.
  const enemy = ++state.enemy;
  assign(state, { health: Number(blood), isFighting: true, ends: clock.date() + limit });
  const check = () => {
    if (state.enemy !== enemy || !state.isFighting) return;
    // Frozen sand may have moved the end since the timer was set. With a limit of 30 seconds and
    // 10 added, the first check finds 10,000 left and waits once more.
    const left = state.ends - clock.date();
    if (left > 0) lord.later(left, check);
    else {
      state.isFighting = false;
      lord.push('MAZE_BOSS_KILL_PUSH', { isuc: 0 });
    }
  };
  lord.later(limit, check);
  return limit;
}

function hit(lord: Lord, damage: number): MazeUpdate & { l: number } {
  const state = lord.of(maze);
  const l = Math.ceil(damage);
  // Blows may still be under way when the enemy has fallen or got away: they do nothing.
  if (!state.isFighting) return { l, b: state.health };
  state.health = Math.max(0, state.health - l);
  if (state.health === 0) {
    state.isFighting = false;
    const { enemy } = state;
    // Reward and progress are booked at once; just the news of them waits.
    const won = killed(lord);
    // The player may have gone on to another enemy meanwhile.
    lord.later(falls, () => state.enemy === enemy && lord.push('MAZE_BOSS_KILL_PUSH', { isuc: 1, ...won }));
  }
  return { l, b: state.health };
}

function killed(lord: Lord): MazeUpdate & { ob: Reward[] } {
  const state = lord.of(maze);
  lord.did('maze');
  const ob = spoils(lord, state.works(Skill.goldenHour, clock.date()) ? 2 : 1);
  // Compared before passed is raised. A chapter beaten again gives its loot but moves nothing, so
  // passed can't fall here.
  const isFirst = state.chapter > state.passed;
  if (!isFirst) return { ob };
  state.passed = state.chapter;
  state.join();
  return { ob, mc: state.passed, f: state.heroRecords() };
}

/** Points grow by what the heroes have learned; all else is as the chapter gives it. */
function spoils(lord: Lord, factor: number): Reward[] {
  const state = lord.of(maze);
  // lord.open books the points itself, so their number is read as a difference and just the
  // surplus is gained afterwards. With 100 points, a luck of 1.5 and a factor of 2, 100 × (3 − 1)
  // = 200 more come in and the reply shows 300.
  const before = state.points;
  const others = lord.open(Number(state.row.dropid)).filter(({ k }) => k !== mazePoint);
  const points = state.points - before;
  const more = Math.ceil(points * (state.luck * factor - 1));
  if (more > 0) lord.gain([[mazePoint, more]]);
  return [{ k: mazePoint, v: points + more }, ...others];
}

/**
 * With isFighting cleared, the enemy's timer and later blows have no effect; no news of it is
 * sent.
 */
const leave = (state: Labyrinth, leftAt: number) => assign(state, { isFighting: false, leftAt });

/** What the heroes have found since he left, in the furthest chapter that they know: the maze may have been built anew. */
function findings(lord: Lord): { ob?: Reward[]; off?: number } {
  const state = lord.of(maze);
  const off = state.leftAt > 0 ? clock.date() - state.leftAt : 0;
  // Cleared even when the absence was too short, so time is counted once and short absences don't
  // add up.
  state.leftAt = 0;
  if (off < leastAway) return {};
  // Rounded up for one enemy, then multiplied by whole stretches of five minutes: an hour gives
  // 12. Between one and five minutes the number is 0, and neither a reward nor a time is returned.
  const points = Math.ceil(pointsIn(lord, state.stand) * state.luck) * Math.floor(off / whileAway);
  return points > 0 ? { ob: lord.gain([[mazePoint, points]]), off } : {};
}

/** What an enemy of a chapter leaves. */
function pointsIn({ tables }: Lord, chapter: number): number {
  // Read from the table rather than opened, so nothing is gained here. The first of the four slots
  // that holds maze points counts; without a row or such a slot the result is 0.
  const row = tables.row('drop_base', tables.number('maze_base', chapter, 'dropid'));
  const slot = [1, 2, 3, 4].find((each) => Number(row?.[`id${each}`]) === mazePoint);
  return slot ? Number(row?.[`num${slot}`]) : 0;
}

/** Takes the price of as many levels as the points suffice for, and returns how many those are. */
function payLevels(lord: Lord, table: TableWith<'mazeexp'>, level: number, times: number): number {
  checkCount(times);
  if (!lord.tables.row(table, level + 1)) refuse(Reason.highestLevel);
  let levels = 0;
  while (levels < times && lord.tables.row(table, level + levels + 1)) {
    const price = lord.tables.number(table, level + levels + 1, 'mazeexp');
    // From the second level on, missing points end the loop quietly; the first price goes to
    // lord.pay unchecked. Whoever asks for 10 levels and can pay for 3 gets 3.
    if (levels > 0 && lord.count(mazePoint) < price) break;
    lord.pay([[mazePoint, price]]);
    levels += 1;
  }
  return levels;
}
