import { FightInfluence } from '#modules/fight/fight/FightConst.ts';
import type { ReportUnit } from '#modules/fight/fight/messages.ts';
import { chanceFrom } from '../../../core/drops.ts';
import type { Realm } from '../../../core/Realm.ts';
import type { Army, ArmyOutcome, Combatant, Outcome } from './Army.ts';
import { Battle } from './Battle.ts';
import { Fighter } from './Fighter.ts';

interface FightOptions {
  /** `FightType`; ordinary fights need none. */
  readonly type?: number;
  /** The same armies and the same seed give the same battle. Absent: the realm's luck picks one. */
  readonly seed?: number;
  /** Picture of the ground. */
  readonly ground?: string;
  /** In ms. */
  readonly limit?: number;
  /** The heroes speak before their anger skills: the tutorial's battle and the campaign's "performance" post. */
  readonly isScripted?: boolean;
}

const reported = ({ attributes, otherAttack, lifts, skills, charms, anger, ...unit }: Combatant): ReportUnit => unit;

function outcomeOf(fighters: readonly Fighter[]): ArmyOutcome {
  const units = fighters.map(({ unit: { pos, hid, trp }, hp, dealt, taken, healed }) => {
    return { pos, hid, troops: trp, left: hp, lost: trp - hp, dealt, taken, healed };
  });
  const sum = (key: 'troops' | 'left' | 'lost') => units.reduce((total, unit) => total + unit[key], 0);
  const fallen = units.filter(({ left }) => left === 0).length;
  return { units, troops: sum('troops'), left: sum('left'), lost: sum('lost'), fallen };
}

/**
 * Fights a battle and changes nothing: the caller takes the losses and hands out the spoils. Units without troops stay away.
 * `const { report, won } = fight(lord.realm, lordArmy(lord, hids), monsterArmy(lord.tables, group))`.
 */
export function fight(
  { tables, chance }: Pick<Realm, 'tables' | 'chance'>,
  attacker: Army,
  defender: Army,
  options: FightOptions = {},
): Outcome {
  const { type = 0, seed = chance() * 2 ** 31, ground, limit = tables.setting('fight_init', 'fightTime') } = options;
  const battle = new Battle(tables, chanceFrom(Math.floor(seed)));
  if (options.isScripted) battle.angerDelay = tables.setting('dragon_init', 'skillLate') + 1;
  const muster = ({ units }: Army, side: FightInfluence) =>
    units.filter(({ trp }) => trp > 0).map((unit) => new Fighter(tables, unit, side));
  const [attackers, defenders] = [muster(attacker, FightInfluence.LD), muster(defender, FightInfluence.RU)];
  for (const fighter of [...attackers, ...defenders]) battle.armies.add(fighter);
  const won = battle.run(limit);
  return {
    won,
    time: battle.now,
    attacker: outcomeOf(attackers),
    defender: outcomeOf(defenders),
    report: {
      t: type,
      top: limit,
      w: Number(won),
      ...(ground && { bs: ground }),
      oi: attacker.id ?? 0,
      on: attacker.name,
      oh: attacker.head,
      ol: attacker.level ?? 0,
      di: defender.id ?? 0,
      dn: defender.name,
      dh: defender.head,
      dl: defender.level ?? 0,
      ous: attackers.map(({ unit }) => reported(unit)),
      dus: defenders.map(({ unit }) => reported(unit)),
      acts: battle.acts,
    },
  };
}
