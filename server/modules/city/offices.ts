import { listToObject, toPairList } from '#common/cells/pairs.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import type { OfficesUpdate } from '#modules/city/offices/messages.ts';
import { OfficialType } from '#modules/city/offices/OfficialConst.ts';
import type { AttrValue } from '#modules/equip/attributes/AttrLabelView.ts';
import { Offices } from '#resource/tables/src/ids/offices.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { levelOf } from '../build/city.ts';
import { allHeroes, changed, heroOf, sheetOf } from '../hero/heroes.ts';

/** Who holds which office. A hero can have one of each type. */
export const offices: GameModule<{ readonly holders: Map<number, number> }> = {
  state(lord) {
    const holders = new Map<number, number>();
    const share = { new: 0, poor: 0, mid: 0.4, rich: 1 }[lord.situation];
    for (const type of Object.values(OfficialType)) {
      const open = openOffices(lord, type);
      const heroes = allHeroes(lord).slice(0, Math.ceil(open.length * share));
      for (const [at, { id }] of heroes.entries()) if (open[at]) holders.set(open[at], id);
    }
    return { holders };
  },

  goals: { office: (lord) => lord.of(offices).holders.size },

  requests: handlers({
    BUILD_OFFICER_SET_REQ(lord, { oid, hid }) {
      const { holders } = lord.of(offices);
      const type = typeOf(lord, oid);
      heroOf(lord, hid);
      if (!openOffices(lord, type).includes(oid)) refuse(Reason.notOpen);
      const held = [...holders].find(([office, hero]) => hero === hid && typeOf(lord, office) === type);
      if (held && held[0] !== oid) refuse(Reason.alreadyDone);
      holders.set(oid, hid);
      return newOfficers(lord);
    },

    BUILD_OFFICER_ONEKEY_REQ(lord, { type, opt }) {
      const { holders } = lord.of(offices);
      const ofType = [...holders].filter(([office]) => typeOf(lord, office) === type);
      if (opt === 2) for (const [office] of ofType) holders.delete(office);
      else fillOffices(lord, type);
      return newOfficers(lord);
    },

    BUILD_OFFICER_REMOVE_REQ(lord, { oid }) {
      if (!lord.of(offices).holders.delete(oid)) refuse(Reason.alreadyDone);
      return newOfficers(lord);
    },
  }),

  /** The offices of the army make every hero stronger. */
  heroGear(lord) {
    const held = [...lord.of(offices).holders.keys()];
    const bonuses = held.flatMap((office) =>
      lord.tables
        .text('build_officer', office, 'military')
        .split(';')
        .flatMap((entry): AttrValue[] => {
          const [attr, type, value] = entry.split(',').map(Number);
          return attr ? [{ attr, type: type as AttrValue['type'], value: value ?? 0 }] : [];
        }),
    );
    return { bonuses };
  },

  output: (lord) => officeBonus(lord, Offices.output),
};

const typeOf = ({ tables }: Lord, office: number): number => tables.number('build_officer', office, 'type');
const skillOf = (lord: Lord, hero: number): number =>
  Math.trunc(sheetOf(lord, heroOf(lord, hero)).total.get(AttrIds.MANAGE) ?? 0);

/** Offices of a type whose building, and whose rank's building, is high enough. */
function openOffices(lord: Lord, type: number): number[] {
  const isOpen = (cell: unknown) => {
    const [building = 0, level = 0] = String(cell ?? '')
      .split(',')
      .map(Number);
    return !building || levelOf(lord, building) >= level;
  };
  return lord.tables
    .rows('build_officer')
    .filter((row) => row.type === type && isOpen(row.open))
    .filter((row) => isOpen(lord.tables.row('build_officertype', row.classify)?.open))
    .map(({ id }) => id);
}

/** The hero who brings most in one of the vacant offices gets it, then the next one. Who holds an office keeps it. */
function fillOffices(lord: Lord, type: number): void {
  const { holders } = lord.of(offices);
  const busy = new Set([...holders].filter(([office]) => typeOf(lord, office) === type).map(([, hero]) => hero));
  const free = allHeroes(lord).filter(({ id }) => !busy.has(id));
  const skills = free.map(({ id }) => [id, skillOf(lord, id)] as const);
  const choices = openOffices(lord, type)
    .filter((office) => !holders.has(office))
    .flatMap((office) => skills.map(([hero, skill]) => ({ office, hero, gain: gainOf(lord, office, hero, skill) })))
    .sort((a, b) => b.gain - a.gain);
  for (const { office, hero } of choices) {
    if (holders.has(office) || busy.has(hero)) continue;
    holders.set(office, hero);
    busy.add(hero);
  }
}

/** What an office of the city gives: its part of the hero's statecraft, and his gift for it. */
function gainOf(lord: Lord, office: number, hero: number, skill = skillOf(lord, hero)): number {
  const gifts = listToObject(toPairList(lord.tables.text('hero_base', hero, 'interior'), true));
  const own = gifts[lord.tables.number('build_officer', office, 'inid')] ?? 0;
  return lord.tables.number('build_officer', office, 'inparm') * skill + own;
}

/** What the held offices of a group (`Offices`) give together, as a share of 1. */
export const officeBonus = (lord: Lord, group: number): number =>
  [...lord.of(offices).holders].reduce(
    (sum, [office, hero]) =>
      lord.tables.number('build_officer', office, 'classify') === group ? sum + gainOf(lord, office, hero) : sum,
    0,
  );

export function officesOf(lord: Lord): OfficesUpdate {
  const { holders } = lord.of(offices);
  const ofCity = [...holders].filter(([office]) => typeOf(lord, office) === OfficialType.Interior);
  return {
    ofs: [...holders].map(([k, v]) => ({ k, v })),
    ofv: ofCity.map(([office, hero]) => ({ k: office, v: Number(gainOf(lord, office, hero).toFixed(4)) })),
  };
}

/** All heroes change with the offices of the army. */
function newOfficers(lord: Lord): OfficesUpdate {
  const records = allHeroes(lord).map((hero) => changed(lord, hero));
  lord.change('uh', records);
  return officesOf(lord);
}
