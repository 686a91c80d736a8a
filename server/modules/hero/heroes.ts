import { sortedBy } from '#common/records/sortedBy.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import type { HeroRecord, LineUp } from '#modules/hero/hero/messages.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { buff } from '../avatar/buff.ts';
import { share } from '../chat/board.ts';
import { type Hero, newHero } from './Hero.ts';
import { reckon, recordFrom, type Sheet } from './sheet.ts';
import { startingHeroes, startingLineUps } from './starting.ts';

interface Roster {
  readonly own: Map<number, Hero>;
  readonly lineUps: Map<number, LineUp>;
  /** Kept because the lord's power is added up at every request. They hold for what is named beside them. */
  readonly sheets: Map<number, Sheet>;
  strengthened: string;
  isLoaded: boolean;
}

const positions = 6;
const exchangeNatures = [4, 5];

/** Who serves the lord, and how he comes to them. */
export const heroes: GameModule<Roster> = {
  state: (lord) => ({
    own: new Map(startingHeroes(lord).map((hero) => [hero.id, hero])),
    lineUps: new Map(startingLineUps(lord).map((lineUp) => [lineUp.id, lineUp])),
    sheets: new Map(),
    strengthened: strengthOf(lord),
    isLoaded: false,
  }),

  requests: handlers({
    HERO_SAVE_BATTLE_ARRAY_REQ(lord, { id, name, hids }) {
      const slots = hids.split(',');
      const ids = slots.filter(Boolean).map((slot) => heroOf(lord, Number.parseInt(slot, 10)).id);
      if (slots.length > positions || new Set(ids).size < ids.length) refuse(Reason.unknown);
      lord.of(heroes).lineUps.set(id, { id, name, hids });
      return { ba: [{ id, name, hids }] };
    },

    HERO_COMPOUND_REQ(lord, { hid }) {
      const { pieceid, piece } = lord.tables.row('hero_info', hid) ?? refuse(Reason.unknown);
      if (lord.count(hid) > 0) refuse(Reason.alreadyDone);
      payPieces(lord, pieceid, piece);
      lord.gain([[hid, 1]]);
      return {};
    },

    HERO_FRAGMENT_EXCHANGE_REQ(lord, { id, n, target }) {
      checkCount(n);
      const ownerOf = (piece: number) =>
        lord.tables.rows('hero_info').find(({ pieceid }) => pieceid === piece) ?? refuse(Reason.unknown);
      const [given, wanted] = [ownerOf(id), ownerOf(target)];
      const isRare = ({ nature }: typeof given) => exchangeNatures.includes(nature);
      const isHidden = lord.tables.text('hero_init', 'hide', 'value').split(',').includes(String(id));
      const isAlike = given.star === wanted.star && given.kind === wanted.kind;
      if (!isAlike || isHidden || isRare(given) || !isRare(wanted)) refuse(Reason.unknown);
      payPieces(lord, id, n * lord.tables.setting('hero_init', 'exchange'));
      return { ob: lord.gain([[target, n]]) };
    },

    HERO_SHARE_REQ(lord, { hid, channel }) {
      const hvo = recordOf(lord, heroOf(lord, hid));
      share(lord, channel, SharedKind.hero, [lord.tables.text('hero_info', hid, 'name')], { hvo });
      return {};
    },

    /** Only of his own: the client asks about nobody else's. */
    HERO_LOOK_INFO_REQ(lord, { aid, heros }) {
      if (aid !== lord.record.id) refuse(Reason.unknown);
      return { hs: heros.split(',').map((id) => recordOf(lord, heroOf(lord, Number(id)))) };
    },
  }),

  holds: [
    {
      ids: [20_001, 29_999],
      count: (lord, id) => Number(lord.of(heroes).own.has(id)),
      another: (lord, id) => (lord.tables.row('hero_info', id) ? piecesInPlaceOf(lord, id) : undefined),
      gain(lord, id) {
        if (!lord.tables.row('hero_info', id)) return;
        lord.of(heroes).own.set(id, newHero(lord.tables, id));
        lord.change('uh', [changed(lord, heroOf(lord, id))]);
      },
    },
  ],

  /** Buffs that come or go change the heroes, as do the lord's rank, prestige and prosperity. */
  settle(lord) {
    const roster = lord.of(heroes);
    const strengthened = strengthOf(lord);
    if (strengthened === roster.strengthened) return;
    const before = new Map(roster.sheets);
    roster.strengthened = strengthened;
    roster.sheets.clear();
    if (!roster.isLoaded) return;
    const figures = (sheet?: Sheet) => String([...(sheet?.shown ?? [])]);
    const touched = allHeroes(lord).filter((hero) => figures(before.get(hero.id)) !== figures(sheetOf(lord, hero)));
    const records = touched.map((hero) => recordOf(lord, hero));
    if (records.length > 0) lord.change('uh', records);
  },

  power: (lord) => allHeroes(lord).reduce((sum, hero) => sum + sheetOf(lord, hero).score, 0),
};

/** What all heroes owe to their lord: his buffs and his standing. */
const strengthOf = (lord: Lord): string =>
  [...lord.of(buff).ends.keys(), lord.record.mlv, lord.record.pre, lord.record.plv].join();

export const allHeroes = (lord: Lord): Hero[] => [...lord.of(heroes).own.values()];

/** Refuses if the lord does not have him. */
export const heroOf = (lord: Lord, id: number): Hero => lord.of(heroes).own.get(id) ?? refuse(Reason.heroNotOwned);

/** His attributes, skills and score. */
export function sheetOf(lord: Lord, hero: Hero): Sheet {
  const { sheets } = lord.of(heroes);
  const sheet = sheets.get(hero.id) ?? reckon(lord, hero);
  sheets.set(hero.id, sheet);
  return sheet;
}

/** All of them, wherever they are, the one with the most power first. */
export const strongest = (lord: Lord): Hero[] => sortedBy(allHeroes(lord), (hero) => -sheetOf(lord, hero).score);

export const recordOf = (lord: Lord, hero: Hero): HeroRecord => recordFrom(hero, sheetOf(lord, hero));

/** Reckons a hero anew. The record that it returns belongs into a reply's `hs`, or into `lord.change('uh', …)`. */
export function changed(lord: Lord, hero: Hero): HeroRecord {
  lord.of(heroes).sheets.delete(hero.id);
  return recordOf(lord, hero);
}

/** What the lord gets for a hero whom he has already. */
const piecesInPlaceOf = ({ tables }: Lord, hero: number): Amount => [
  tables.number('hero_info', hero, 'pieceid'),
  Math.ceil(tables.number('hero_info', hero, 'piece') / 2),
];

export function payPieces(lord: Lord, piece: number, count: number): void {
  if (lord.count(piece) < count) refuse(Reason.shards);
  lord.pay([[piece, count]]);
}
