/*
 * Lets a lord raise his studies level by level, with one timed study at a time, or at once for a
 * price. A start request checks the conditions, takes the cost and sets `running`; `learn` writes
 * the new level when the time has run out, is paid off or is cut away. If the end comes through
 * `settle`, the study stays in `running` with `until` at -1 until a load or operate request clears
 * it, so its level is learned once. The levels feed `lasting`, `power` and the goal `study`.
 */
import type { ResearchUpdate } from '#modules/home/research/messages.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import { ItemEffect } from '#resource/tables/src/ids/kinds.ts';
import { Offices } from '#resource/tables/src/ids/offices.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { takeSpeedUps } from '../../core/speedUp.ts';
import { type Amount, pairs } from '../../core/Tables.ts';
import { bonus } from '../avatar/buff.ts';
import { levelOf } from '../build/city.ts';
import { officeBonus } from '../city/offices.ts';

interface Research {
  /** Level reached by study. */
  readonly levels: Map<number, number>;
  /** The scholars are free when the page has heard of the end. */
  running: Study | undefined;
}
interface Study {
  readonly row: RowOf<'science_college'>;
  /** When it ends, in seconds; -1 once the row is known. */
  until: number;
  /**
   * Set when the free seconds have been used, which can happen once in a study.
   */
  isShortened: boolean;
  isShared?: boolean;
}

export const research: GameModule<Research> = {
  state(lord) {
    // Less than 0.6 of a row would keep the next one locked.
    const [rows, share] = { new: [0, 0], mid: [3, 0.6], poor: [3, 0.6], rich: [6, 1] }[lord.situation] as [
      number,
      number,
    ];
    const studies = lord.tables.rows('science_base').filter(({ row }) => row < rows);
    // Rounded up: of a study with `maxlv` 5 a mid or poor lord has 3 levels, a rich one 5.
    const levels = new Map(studies.map(({ id, maxlv }) => [id, Math.ceil(maxlv * share)]));
    return { levels, running: undefined };
  },

  ends: (lord) => [lord.of(research).running?.until ?? 0],

  settle(lord) {
    const { running } = lord.of(research);
    if (!running || isOver(running) || running.until > lord.now) return;
    // Marks the end before learning, so that the next `settle` returns early and doesn't count the
    // study twice.
    running.until = -1;
    learn(lord, running.row);
  },

  /** The last minutes of a study may be free now. */
  newVipLevel(lord) {
    if (lord.of(research).running) lord.push('SCIENCE_UPDATE_PUSH', told(lord));
  },

  /** The next one can be asked for help again. */
  leavesAlliance(lord) {
    const { running } = lord.of(research);
    if (!running?.isShared) return;
    running.isShared = false;
    lord.push('SCIENCE_UPDATE_PUSH', told(lord));
  },

  goals: { study: (lord) => [...lord.of(research).levels.values()].reduce((sum, level) => sum + level, 0) },

  requests: handlers({
    SCIENCE_LOAD_REQ(lord) {
      const state = lord.of(research);
      const { levels, running } = state;
      // The level was learned in `settle`; clearing the study before `told` makes the answer say
      // that none runs.
      if (running && isOver(running)) state.running = undefined;
      return { ...told(lord), sciences: [...levels].map(([id, level]) => ({ id, tid: rowId(id, level) })) };
    },

    SCIENCE_UP_REQ(lord, { scienceId, type }) {
      const state = lord.of(research);
      const row = lord.tables.row('science_college', scienceId) ?? refuse(Reason.unknown);
      checkConditions(lord, row);
      const seconds = timeOf(lord, row);
      if (type === 1 && state.running) refuse(Reason.scholarsBusy);
      // To finish at once he also pays for the time beyond the free seconds: of 300 seconds with
      // 120 free, 180 are charged. A study shorter than the free time adds nothing, as `priceOf`
      // stops at 0. This way leaves `running` alone, so it works beside another study.
      lord.pay([...costOf(row), ...(type === 2 ? priceOf(lord, seconds - freeSeconds(lord)) : [])]);
      if (type === 2) return learn(lord, row);
      state.running = { row, until: lord.now + seconds, isShortened: false };
      return told(lord);
    },

    SCIENCE_OPERATE_REQ(lord, { type, itemId, num }) {
      const state = lord.of(research);
      const running = state.running ?? refuse(Reason.alreadyDone);
      // `settle` has already learned this one, so the page only gets the news; `learn` would count
      // the study again.
      if (isOver(running)) {
        state.running = undefined;
        return newsOf(lord, running.row);
      }
      const left = running.until - lord.now;
      if (type === 1) {
        if (running.isShortened || !freeSeconds(lord)) refuse(Reason.alreadyDone);
        running.isShortened = true;
        running.until -= freeSeconds(lord);
      } else if (type === 2) {
        if (left > 0) refuse(Reason.tooEarly);
      } else if (type === 3) {
        // Free seconds not yet used are taken off the price: 500 left with 300 free cost as much
        // as 200.
        lord.pay(priceOf(lord, running.isShortened ? left : left - freeSeconds(lord)));
        running.until = lord.now;
      } else running.until -= takeSpeedUps(lord, ItemEffect.speedUpResearch, { itemId, num }, type === 5);
      if (running.until > lord.now) return told(lord);
      // Cleared before `learn`, whose answer reads `running` through `told`.
      state.running = undefined;
      return learn(lord, running.row);
    },
  }),

  lasting: (lord) => rowsOf(lord, lord.of(research).levels).map(({ buffid }) => buffid),

  power: (lord) => rowsOf(lord, lord.of(research).levels).reduce((sum, { strength }) => sum + strength, 0),
};

const isOver = ({ until }: Study): boolean => until < 0;

/**
 * Study 12 at level 3 has row 1203, so levels must stay below 100 to keep the ids apart.
 */
const rowId = (study: number, level: number) => study * 100 + level;

/**
 * Levels without a row in the table are left out, so they add neither buff nor power.
 */
const rowsOf = (lord: Lord, levels: ReadonlyMap<number, number>): RowOf<'science_college'>[] =>
  [...levels]
    .map(([study, level]) => lord.tables.row('science_college', rowId(study, level)))
    .filter((row) => row !== undefined);

const freeSeconds = ({ tables, record }: Lord) => tables.number('avatar_vip', record.v, 'sciencespeed');

function told(lord: Lord): ResearchUpdate {
  const { running } = lord.of(research);
  if (!running) return { ns: 0, cd: 0, free: 0, rh: 0 };
  const free = freeSeconds(lord) > 0 && !running.isShortened ? 1 : 0;
  return { ns: running.row.id, cd: Math.max(0, running.until - lord.now), free, rh: running.isShared ? 1 : 0 };
}

/** For the alliance: marks the running study as one with which others may help, and gives the way to shorten it. */
export function shareStudy(lord: Lord) {
  const running = lord.of(research).running ?? refuse(Reason.alreadyDone);
  if (running.isShared || isOver(running)) refuse(Reason.alreadyDone);
  running.isShared = true;
  return {
    name: running.row.id,
    reply: told(lord),
    // `left` and `shorten` hold on to this very study, not to whichever runs later.
    left: () => running.until - lord.now,
    shorten(seconds: number): void {
      running.until -= seconds;
      lord.push('SCIENCE_UPDATE_PUSH', told(lord));
      if (!lord.send) lord.realm.settle(lord);
    },
  };
}

function learn(lord: Lord, row: RowOf<'science_college'>): ResearchUpdate {
  lord.of(research).levels.set(row.scienceid, row.sciencelv);
  lord.did('studies');
  return newsOf(lord, row);
}

const newsOf = (lord: Lord, { id, scienceid }: RowOf<'science_college'>): ResearchUpdate => ({
  ...told(lord),
  sciences: [{ id: scienceid, tid: id }],
});

/**
 * Refuses unless `row` is the very next level of its study and what it builds on is there.
 * `limitlv` lists the levels of lord, palace and academy in that order: `10,8,5` asks for a lord
 * of level 10, a palace of 8 and an academy of 5, and a missing figure counts as 0. `unlock` pairs
 * other studies with the level that each needs; without pairs it asks for nothing.
 */
function checkConditions(lord: Lord, row: RowOf<'science_college'>): void {
  const { levels, running } = lord.of(research);
  const has = (study: number) => levels.get(study) ?? 0;
  if (running?.row === row) refuse(Reason.scholarsBusy);
  if (row.sciencelv !== has(row.scienceid) + 1) refuse(Reason.unknown);
  const [level = 0, palace = 0, academy = 0] = row.limitlv.split(',').map(Number);
  if (lord.record.lv < level) refuse(Reason.lordLevel);
  if (levelOf(lord, Buildings.palace) < palace) refuse(Reason.palaceLevel);
  if (levelOf(lord, Buildings.academy) < academy) refuse(Reason.otherBuildingsFirst);
  if (pairs(row.unlock).some(([study, needed]) => has(study) < needed)) refuse(Reason.otherStudiesFirst);
}

const { wood, stone, iron, grain, silver } = Resources;
const costOf = (row: RowOf<'science_college'>): Amount[] => [
  [wood, row.woodcost ?? 0],
  [stone, row.stonecost ?? 0],
  [iron, row.ironcost ?? 0],
  [grain, row.farmcost ?? 0],
  [silver, row.gemcost ?? 0],
];

/**
 * The reductions are added up and taken off, then speed divides what remains: 1000 seconds with
 * 0.25 from the buff, 0.25 from the office and 0.25 speed become 1000 * 0.5 / 1.25 = 400. Parts of
 * a second are rounded up.
 */
const timeOf = (lord: Lord, { uptime }: RowOf<'science_college'>): number =>
  Math.ceil(
    (uptime * (1 - bonus(lord, Effects.researchTime) - officeBonus(lord, Offices.research))) /
      (1 + bonus(lord, Effects.researchSpeed)),
  );

/** Unlike with buildings, a part of a minute costs a part of its price. */
const priceOf = (lord: Lord, seconds: number): Amount[] =>
  lord.tables
    .pairs('science_init', 'timeSpeed', 'value')
    .map(([id, price]) => [id, Math.max(0, Math.ceil((price * seconds) / 60))]);
