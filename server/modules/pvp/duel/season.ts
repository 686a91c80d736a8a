import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { DuelSide } from '#modules/pvp/duel/messages.ts';
import { Grounds } from '#resource/tables/src/ids/battle.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { chanceFrom, sample } from '../../../core/drops.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Tables } from '../../../core/Tables.ts';
import { citizensOf, type Person } from '../../chat/people.ts';
import { scoreOfCitizen } from '../../chat/rank.ts';
import type { Army, Combatant, Outcome } from '../../fight/battle/Army.ts';
import { fight } from '../../fight/battle/fight.ts';
import { readLineUp } from '../../fight/battle/lineUps.ts';
import { listOf, newHero } from '../../hero/Hero.ts';
import { bareSheet } from '../../hero/sheet.ts';
import { holding, keepReplay } from '../../mail/mailbox.ts';
import { fightersTold } from '../fighters.ts';
import { topFights } from '../topFights.ts';
import { Draft } from './draft.ts';

export interface Standing {
  /** Segment and stars. */
  sg: number;
  star: number;
  tw: number;
  td: number;
  cw: number;
  /** Duels of the day. */
  fn: number;
  /** Highest segment. */
  hs: number;
}

/** Stars that a segment holds. The highest one counts none. */
const starsOf = ({ tables }: Lord, segment: number): number =>
  Math.max(0, tables.number('kingbattle_segment', segment + 1, 'claim') - 1);

/** A full segment gives way to the next with the next victory, an empty one to that below with a defeat. */
export function score(lord: Lord, standing: Standing, won: boolean): void {
  standing.fn += 1;
  standing.tw += Number(won);
  standing.td += Number(!won);
  standing.cw = won ? standing.cw + 1 : 0;
  const stars = starsOf(lord, standing.sg);
  if (won && standing.star < stars) standing.star += 1;
  else if (won && stars > 0) assign(standing, { sg: standing.sg + 1, star: 0 });
  else if (!won && standing.star > 0) standing.star -= 1;
  else if (!won && standing.sg > 1) {
    standing.sg -= 1;
    standing.star = starsOf(lord, standing.sg) - 1;
  }
  standing.hs = Math.max(standing.hs, standing.sg);
}

/** All duels are fought with the same heroes, as the formation shows them. */
function duellist(tables: Tables, hid: number, pos: number): Combatant {
  const setting = (name: Setting<'kingbattle_init'>) => tables.setting('kingbattle_init', name);
  const [star, quality, level] = [setting('matchStar'), setting('matchQuality'), setting('matchLevel')];
  const known = listOf(tables, hid, 'fetterid');
  const bonds = tables
    .rows('hero_fetter')
    .filter((row) => known.includes(row.fetterid) && row.level === setting('fetterLV'))
    .map((row): [number, number] => [row.fetterid, row.id]);
  const { own, skills } = bareSheet(tables, { ...newHero(tables, hid), star, quality, level, bonds: new Map(bonds) });
  return {
    pos,
    hid,
    trp: Math.floor(own.get(AttrIds.TROOPS) ?? 0),
    lvl: level,
    star,
    qua: quality,
    attributes: Object.fromEntries(own),
    skills: Object.fromEntries(skills.map(({ id, level: learned }) => [id, learned])),
  };
}

export function armyOf({ tables }: Lord, { id, name, head, level }: Person, hids: string): Army {
  return { id, name, head, level, units: [...readLineUp(hids)].map(([pos, hid]) => duellist(tables, hid, pos)) };
}

export const slotted = (heroes: readonly number[]): string => heroes.map((hero, at) => `${at + 1}:${hero}`).join(';');

const sideOf = ({ name, level, head: icon, frame: wid, vip: vipLv }: Person, win: number, lose: number): DuelSide => {
  return { name, level, icon, wid, vipLv, win, lose };
};

/** Victories and defeats of somebody who is made up: those of the ranking. */
function winsOf(lord: Lord, person: Person): [number, number] {
  const won = scoreOfCitizen(lord, person, RankIds.KingBattle);
  return [won, Math.round(won * 0.7)];
}

/** The own army has defended itself. */
export function reportOf(
  lord: Lord,
  [own, rival]: readonly [Person, Person],
  [ownArmy, rivalArmy]: readonly [Army, Army],
  { won, attacker, defender, report }: Outcome,
  record: [number, number] = winsOf(lord, own),
) {
  const told = {
    reportId: keepReplay(lord, report),
    win: Number(!won),
    ot: clock.date(),
    mf: fightersTold(ownArmy, defender),
    df: fightersTold(rivalArmy, attacker),
    mvo: sideOf(own, ...record),
    dvo: sideOf(rival, ...winsOf(lord, rival)),
  };
  return holding(told, report);
}

/** Duels of the best lords. */
export const topDuels = topFights((lord, second) => {
  const [own, rival] = sample(citizensOf(lord.realm).slice(0, 10), 2, chanceFrom(second));
  const draft = new Draft(lord.tables, rival, lord.realm.chance);
  while (!draft.isOver) draft.pick();
  const armies = [
    armyOf(lord, own, slotted(draft.ordered(true))),
    armyOf(lord, rival, slotted(draft.ordered(false))),
  ] as const;
  const outcome = fight(lord.realm, armies[1], armies[0], { ground: Grounds.arena });
  return { ...reportOf(lord, [own, rival], armies, outcome), ot: second * 1000 };
});
