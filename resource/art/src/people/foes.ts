// The common enemies: eight peoples, each with four kinds of troops and a chief. A people shares colours and hats.
import { earth, jade, lacquer, lake, type Metal, night, violet } from '../core.ts';
import { leaders } from './foes/leaders.ts';
import { black, brass, bronze, type HeroTraits, linen, patina, saffron, silver, sky, steel } from './traits.ts';

type Look = Partial<HeroTraits>;
/** Woven of the vines of the south: light, and hard to cut. */
const rattan: Metal = ['#f0cf88', '#c08a40', '#7a4e20'];
const roles = {
  Infantry: { weapon: 'spear', shield: true, build: 1.08, mood: 'fierce', beard: 'short', jaw: 5 },
  Cavalry: { weapon: 'glaive', build: 1, mood: 'shout', beard: 'moustache', jaw: 3, extras: ['cape'] },
  Archers: { weapon: 'bow', build: 0.92, mood: 'sly', beard: 'none', jaw: 0, age: 0 },
  Strategists: {
    weapon: 'staff',
    build: 0.94,
    mood: 'stern',
    beard: 'goatee',
    jaw: -1,
    age: 2,
    hair: 'grey',
    armour: 'robe',
  },
  Chief: { weapon: 'axe', build: 1.3, mood: 'shout', beard: 'bushy', jaw: 9, extras: ['cape', 'scar'] },
} satisfies Record<string, Look>;
type Role = keyof typeof roles;

/** What all of a people share, and what each role has of its own. */
const peoples: Record<string, { all: Look } & Partial<Record<Role, Look>>> = {
  rebels: {
    all: { hat: 'straw', cloth: linen, sash: lacquer, metal: black, armour: 'bare', skin: 'tan' },
    Cavalry: { hat: undefined, head: 'band', cloth: lacquer, sash: linen, armour: 'fur' },
    Chief: { hat: 'bear', armour: 'fur', cloth: earth, extras: ['cape', 'scar'] },
  },
  yellowTurbans: {
    all: { hat: 'scarf', cloth: saffron, sash: linen, metal: bronze, armour: 'bare' },
    Infantry: { weapon: 'sword' },
    Cavalry: { armour: 'scale', sash: saffron },
    Archers: { armour: 'fur' },
    Chief: { weapon: 'staff', armour: 'robe', beard: 'forked', sash: lacquer, build: 1.2, extras: ['cape', 'paint'] },
  },
  xiliang: {
    all: { hat: 'furCap', cloth: violet, sash: night, metal: black, armour: 'fur', skin: 'tan' },
    Infantry: { weapon: 'mace', armour: 'scale' },
    Cavalry: { weapon: 'spear', armour: 'plate' },
    Strategists: { weapon: 'leafFan' },
    Chief: { weapon: 'glaive', armour: 'plate', cloth: night, sash: lacquer, metal: brass },
  },
  tribes: {
    all: {
      hat: 'knot',
      cloth: jade,
      sash: saffron,
      metal: rattan,
      armour: 'bare',
      skin: 'brown',
      extras: ['earrings'],
    },
    Infantry: { hat: 'rattan', armour: 'scale', beard: 'none' },
    Cavalry: { hat: 'leopard', armour: 'fur', beard: 'none' },
    Strategists: { hair: 'white', beard: 'long' },
    Chief: { hat: 'sun', weapon: 'mace', armour: 'fur', metal: silver, extras: ['cape', 'earrings'] },
  },
  pirates: {
    all: { hat: 'kerchief', cloth: lake, sash: lacquer, metal: patina, armour: 'bare', skin: 'tan' },
    Infantry: { weapon: 'sabre', shield: false, extras: ['scar'] },
    Cavalry: { weapon: 'halberd', extras: [] },
    Strategists: { hat: 'straw' },
    Chief: {
      weapon: 'sabre',
      cloth: lacquer,
      sash: night,
      armour: 'fur',
      extras: ['cape', 'scar'],
    },
  },
  guards: {
    all: { hat: 'ironCap', cloth: lacquer, sash: night, metal: steel, armour: 'scale', skin: 'fair' },
    Infantry: { weapon: 'halberd', mood: 'stern' },
    Cavalry: { weapon: 'spear', armour: 'plate', sash: lacquer, mood: 'proud' },
    Strategists: { hat: undefined, head: 'scholar', weapon: 'leafFan' },
    Chief: {
      metal: brass,
      armour: 'mirror',
      weapon: 'glaive',
      sash: lacquer,
      beard: 'long',
      mood: 'stern',
      build: 1.2,
    },
  },
  snowmen: {
    all: {
      hat: 'ironCap',
      skin: 'snow',
      hair: 'white',
      beard: 'none',
      cloth: sky,
      sash: lacquer,
      metal: silver,
      extras: [],
      shield: false,
    },
    Cavalry: { hat: 'furCap', sash: lake },
    Archers: { hat: 'straw', sash: jade },
    Strategists: { hat: 'kerchief', sash: violet },
    Chief: { hat: 'dragon', metal: brass, weapon: 'mace', extras: ['cape'] },
  },
  dragons: {
    all: { hat: 'dragon', cloth: lacquer, sash: saffron, metal: patina, armour: 'scale', skin: 'red' },
    Cavalry: { weapon: 'serpent', armour: 'plate' },
    Strategists: { hair: 'white', beard: 'forked' },
    Chief: { metal: brass, armour: 'mirror', weapon: 'staff', hair: 'white', cloth: jade, sash: lacquer },
  },
};

const common: Look = { lady: false, age: 1, head: 'topknot', hair: 'black', skin: 'warm', turn: -1, eye: 0.95 };

const lookOf = (name: string, role: Role): Look => {
  const people = peoples[name];
  return {
    ...common,
    ...roles[role],
    ...people?.all,
    ...(role === 'Strategists' && { armour: 'robe' as const }),
    ...people?.[role],
  };
};
/** By ids such as `rebelsInfantry` and `piratesChief`, and by those of the leaders. */
export const foes: Record<string, Look> = {
  ...Object.fromEntries(
    Object.keys(peoples).flatMap((name) =>
      (Object.keys(roles) as Role[]).map((role) => [name + role, lookOf(name, role)]),
    ),
  ),
  ...Object.fromEntries(
    Object.entries(leaders).map(([id, [people, look]]) => [
      id,
      { ...lookOf(people, 'Chief'), extras: ['cape'], ...look },
    ]),
  ),
};
