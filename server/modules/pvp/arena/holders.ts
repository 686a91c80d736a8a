import { chanceFrom, oneOf } from '../../../core/drops.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Tables } from '../../../core/Tables.ts';
import type { Person } from '../../chat/people.ts';
import { citizensOf, madeUpName, perRealm } from '../../chat/people.ts';
import type { Army } from '../../fight/battle/Army.ts';
import { madeUpArmy } from '../../fight/battle/lineUps.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import { powerOfHeroes } from '../fighters.ts';

/** Who holds a place of the arena: a lord, or officers of the old court. Armies are raised when somebody looks at them. */
export class Holder {
  #army: Army | undefined;
  #power: number | undefined;

  constructor(
    readonly name: string,
    readonly level: number,
    readonly person: Person | undefined,
    readonly group: number | undefined,
    private readonly muster: () => Army,
    private readonly weigh: (army: Army) => number,
  ) {}

  get army(): Army {
    this.#army ??= this.muster();
    return this.#army;
  }

  get power(): number {
    this.#power ??= this.weigh(this.army);
    return this.#power;
  }
}

export const lastPlace = 5000;
/** The best places belong to the citizens whom everybody knows. */
const citizens = 44;
export const wanderers = 800_000;
/** Level of made-up lords' heroes, as a share of their own level. */
const lag = 0.72;
/** Raises the power that lords are named with: they are harder to beat than officers with equal figures. */
const worth = 1.18;

/** Of every three places, the last one belongs to officers. */
const isOfOfficers = (seat: number): boolean => seat % 3 === 0;

function groupAt({ tables }: Lord, seat: number): number {
  const band = tables.rows('arena_npc').find(({ startrk, endrk }) => seat >= startrk && seat <= endrk);
  const groups = (band?.monsters ?? '').split(';');
  return Number(groups[seat % groups.length]);
}

/** From level 40 at the hundredth place to 16 at the last. */
export function wandererAt(tables: Tables, seat: number): Person {
  const chance = chanceFrom(wanderers + seat);
  const level = Math.round(40 - 24 * Math.min(1, Math.max(0, Math.log(seat / 100) / Math.log(lastPlace / 100))));
  const heads = tables.rows('avatar_icon').slice(0, 12);
  return {
    id: wanderers + seat,
    name: madeUpName(tables, chance),
    level,
    head: Number(oneOf(heads, chance)?.id),
    frame: 1,
    vip: Math.floor(chance() * 5),
    power: 60 * level ** 2,
    alliance: undefined,
  };
}

function personAt(lord: Lord, seat: number): Person {
  const citizen = citizensOf(lord.realm)[seat - Math.floor(seat / 3) - 1];
  return seat <= citizens * 1.5 && citizen ? citizen : wandererAt(lord.tables, seat);
}

/** Three for the front row and three for the back row, always the same for a seat. */
export function lineUpOf({ tables }: Pick<Lord, 'tables'>, seed: number): string {
  const chance = chanceFrom(seed);
  const heroes = tables.rows('hero_info').filter(({ id, show }) => show && tables.row('hero_base', id));
  const rows = [heroes.filter(({ kind }) => kind <= 2), heroes.filter(({ kind }) => kind > 2)];
  return [1, 2, 3, 4, 5, 6]
    .map((position) => {
      const row = rows[position <= 3 ? 0 : 1];
      const [hero] = row.splice(Math.floor(chance() * row.length), 1);
      return `${position}:${hero.id}`;
    })
    .join(';');
}

const holdersOf = perRealm(() => new Map<number, Holder>());

/** Seats are the places as they were at first. */
export function holderOf(lord: Lord, seat: number): Holder {
  const holders = holdersOf(lord.realm);
  const holder = holders.get(seat) ?? holderAt(lord, seat);
  holders.set(seat, holder);
  return holder;
}

function holderAt(lord: Lord, seat: number): Holder {
  const { tables } = lord;
  const weigh = (army: Army) => powerOfHeroes(tables, army);
  if (isOfOfficers(seat)) {
    const group = groupAt(lord, seat);
    const name = tables.text('npc_groups', group, 'name');
    const level = tables.number('npc_groups', group, 'level');
    return new Holder(name, level, undefined, group, () => monsterArmy(tables, group), weigh);
  }
  const person = personAt(lord, seat);
  const { id, name, level, head } = person;
  const heroes = id > wanderers && id <= wanderers + lastPlace ? Math.round(level * lag) : level;
  const muster = () => madeUpArmy(tables, lineUpOf({ tables }, seat), heroes, { id, name, head, level });
  return new Holder(name, level, person, undefined, muster, (army) => Math.floor(worth * weigh(army)));
}
