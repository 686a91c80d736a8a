/*
 * Builds the armies and member records of a team and lets its members fight one common enemy in
 * turn. Citizens bring an army made up from their line-up, other players one that the caller
 * supplies through a callback. fightTogether returns a single TeamBattle for the whole team, from
 * which reportFor then makes the report with stars and loot for one player.
 */
import { clock } from '#engine/clock.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import type { FightRecord } from '#modules/mail/records/wire.ts';
import type { MemberRecord, TeamRecord } from '#modules/modes/teamwar/messages.ts';
import type { Lord } from '../../core/Lord.ts';
import { citizensOf, type Person } from '../chat/people.ts';
import type { Army } from '../fight/battle/Army.ts';
import { fight } from '../fight/battle/fight.ts';
import { madeUpArmy } from '../fight/battle/lineUps.ts';
import { lordArmy } from '../fight/battle/lordArmy.ts';
import { monsterArmy } from '../fight/battle/monsters.ts';
import { fightRecord, sideOfArmy, sideOfLord, templateOf } from '../mail/fights.ts';
import { lineUpOf } from '../pvp/arena/holders.ts';

/** Who stands in a team, and how its members fight one after the other. */

const armyOf = (lord: Lord, { id, name, level, head }: Person): Army =>
  madeUpArmy(lord.tables, lineUpOf(lord, id), level, { id, name, head, level });

/**
 * Keyed by position. Where a unit lacks level, stars, quality or merd, the record gets 1, 0, 1 or
 * 0.
 */
const heroesOf = ({ units }: Army): MemberRecord['heros'] =>
  Object.fromEntries(
    units.map(({ pos, hid, lvl = 1, star = 0, qua = 1, merd = 0 }) => [
      pos,
      { id: hid, level: lvl, star, quality: qua, meridiansNum: merd },
    ]),
  );

export const memberOf = (lord: Lord, person: Person): MemberRecord => {
  const { id, name, level, power, head, frame, vip } = person;
  const heros = heroesOf(armyOf(lord, person));
  return { aid: id, n: name, level, sname: lord.realm.sign, s: power, icon: head, wig: frame, v: vip, heros };
};

export function memberOfLord(lord: Lord, hids: string): MemberRecord {
  const { id, n, lv, s, icon, wig, v } = lord.record;
  return { aid: id, n, level: lv, sname: lord.realm.sign, s, icon, wig, v, heros: heroesOf(lordArmy(lord, hids)) };
}

/** What the stars of a chapter ask, by the key of the condition. */
const Star = { victory: 1, heroesLost: 2, seconds: 3 } as const;

/**
 * The outcome for the whole team: losses and seconds add up over the members who fought, and won
 * is that of the last fight.
 */
interface TeamBattle {
  foe: string;
  fights: FightRecord[];
  won: boolean;
  heroesLost: number;
  seconds: number;
}

/** Each member fights what the one before him has left of the enemy. */
export function fightTogether(lord: Lord, team: TeamRecord, armyOfPlayer: (player: Lord) => Army): TeamBattle {
  const { realm, tables } = lord;
  const whole = monsterArmy(tables, tables.number('teamwar_base', team.tid, 'monsters'));
  const battle: TeamBattle = { foe: whole.name, fights: [], won: false, heroesLost: 0, seconds: 0 };
  let foe: Army = whole;
  for (const { aid } of team.vos) {
    const player = realm.lords.get(aid);
    const person = citizensOf(realm).find(({ id }) => id === aid);
    // An id that is neither a player nor a citizen is passed over, and the enemy stays as it was.
    if (!player && !person) continue;
    const army = person ? armyOf(lord, person) : armyOfPlayer(player ?? lord);
    const outcome = fight(realm, army, foe);
    const side = { ...(player ? sideOfLord(player) : sideOfArmy(army)), sn: lord.realm.sign };
    battle.fights.push(fightRecord(lord, outcome, side, sideOfArmy(whole)));
    battle.heroesLost += outcome.attacker.fallen;
    battle.seconds += outcome.time / 1000;
    battle.won = outcome.won;
    // Those who come after the victor don't fight and add nothing to losses or time.
    if (battle.won) break;
    // Units with nothing left drop out and the others go on with what they have left as trp: of
    // two units with 0 and 400 left, one remains with 400.
    const left = new Map(outcome.defender.units.map((unit) => [unit.pos, unit.left]));
    foe = {
      ...foe,
      units: foe.units.flatMap((unit) => (left.get(unit.pos) ? { ...unit, trp: left.get(unit.pos) ?? 0 } : [])),
    };
  }
  return battle;
}

/** What one of its players gets of it. */
export function reportFor(lord: Lord, { tid }: TeamRecord, battle: TeamBattle) {
  const { tables } = lord;
  const { foe, fights, won, heroesLost, seconds } = battle;
  // No star without victory. A limit may be reached exactly: 3 heroes lost fulfil the condition
  // 2,3 and 4 don't. A key other than 2 and 3 asks for nothing but the victory.
  const isMet = (key: number, value: number): boolean =>
    won && (key === Star.heroesLost ? heroesLost <= value : key !== Star.seconds || seconds <= value);
  const stars = tables
    .text('teamwar_base', tid, 'condition')
    .split(';')
    .map((condition) => condition.split(',').map(Number))
    .map(([k = 0, value = 0]) => ({ k, v: Number(isMet(k, value)) }));
  const isuc = Number(won);
  // After a victory the drop is opened while the report is built, so call this once for each
  // player and fight.
  const reportMsg = {
    id: 0,
    ty: RpTargetType.TEAMWAR,
    st: clock.date(),
    blo: 1,
    isuc,
    f: fights,
    stars,
    twTid: tid,
    tid: templateOf(RpTargetType.TEAMWAR, won ? 'won' : 'lost'),
    fill: [foe],
    tn: foe,
    ob: won ? lord.open(tables.number('teamwar_base', tid, 'drop')) : [],
  };
  return { win: isuc, read: 0, tid, reportMsg };
}
