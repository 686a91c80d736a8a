/*
 * Deals out the contents of one district of the map. `Land.settle` makes a settler for a
 * district's corner and calls `settle`, which puts up the alliance's buildings first, then draws
 * something for each open plot and hands the plots to `spread`. All draws come from one `#chance`
 * seeded with the corner's tile, so the order of the draws is part of the result: one more or one
 * fewer shifts all that follow. Cities are remembered as they are made, because sites and the fort
 * borrow their lords.
 */
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { LandRecord } from '#modules/world/world/records/wire.ts';
import { dotKeyOf } from '#modules/world/world/rules/WorldGrid.ts';
import type { Row } from '#resource/tables/load.ts';
import type { Column, TableWith } from '#resource/tables/src/ids/columns.ts';
import { lordForRebel } from '#resource/tables/src/ids/world.ts';
import { byWeight, type Chance, chanceFrom, oneOf, sample } from '../../../core/drops.ts';
import { once } from '../../../core/once.ts';
import type { Realm } from '../../../core/Realm.ts';
import type { Tables } from '../../../core/Tables.ts';
import { districtSide, type Ground, isOpen, spread } from './district.ts';
import { type Alliance, camp, chief, type Neighbour, occupy, ofAlliance, type Place, rebels, site } from './Place.ts';
import { heroesAt, powerAt } from './strength.ts';
import type { Levels } from './terrain.ts';

/**
 * Ids start at 1, since `foeNear` takes a `lid` of 0 for no alliance at all.
 */
export const alliances: readonly Alliance[] = [
  'Peach Garden',
  'Tiger Guard',
  'Red Cliffs',
  'Bronze Sparrow',
  'White Horse',
  'Sleeping Dragon',
  'River Wolves',
  'Iron Lotus',
].map((name, at) => ({ id: at + 1, name }));

/** The same objects for all who belong to them: they take new names. */
export const alliancesOf = once((_: Realm) => alliances.map((each) => ({ ...each })));

const signatures = ['Peace to all who pass', 'Farmer, no troops', 'We remember', 'The realm, long divided, must unite'];

/** What stands on a plot of two by two tiles, in per cent. */
const lots = [
  { kind: 'nothing', weight: 62 },
  { kind: 'rebels', weight: 17 },
  { kind: 'site', weight: 9 },
  { kind: 'city', weight: 9 },
  { kind: 'chief', weight: 2 },
  { kind: 'camp', weight: 1 },
] as const;

/** Fills one district with rebels, sites, cities and perhaps an alliance's land: the same way every time. */
export class Settler {
  private readonly tables: Tables;
  readonly #chance: Chance;
  /** The alliance to which most lords of the district belong. */
  readonly #alliance: Alliance;
  /**
   * Grows while the plots are drawn, so a site can only be held by lords of cities drawn before
   * it.
   */
  readonly #cities: Place[] = [];
  #fort: Place | undefined;

  /** @param corner its tile with the lowest coordinates */
  constructor(
    realm: Realm,
    private readonly ground: Ground,
    private readonly corner: Point,
    private readonly now: number,
  ) {
    this.tables = realm.tables;
    this.#chance = chanceFrom(dotKeyOf(corner.x, corner.y));
    // The first draw, so `#chance` must be set by now. It takes the realm's own copies, whose
    // names may change.
    this.#alliance = this.#any(alliancesOf(realm));
  }

  /** Gives the tiles of the alliance's land. */
  settle(hasFort = this.#chance() < 0.5): LandRecord[] {
    // A caller who gives `hasFort` skips the draw of its default, which shifts all later draws of
    // the district.
    const land = hasFort ? this.#foundAlliance() : [];
    // Hides the table of weights of the same name, which `#fill` still reads.
    const lots: Place[][] = [];
    for (let x = this.corner.x + 1; x < this.corner.x + districtSide; x += 2)
      for (let y = this.corner.y + 1; y < this.corner.y + districtSide; y += 2)
        if (isOpen(this.ground, { x, y }, 2)) lots.push(this.#fill({ x, y }));
    spread(this.ground, this.corner, lots);
    // Who strikes at the fort meets this lord.
    if (this.#fort) this.#fort.neighbour = this.#cities.find(({ neighbour }) => neighbour?.alliance)?.neighbour;
    return land;
  }

  #fill(start: Point): Place[] {
    const levels = (of: 'sites' | 'rebels') => this.ground.terrain.levelsAt(start, of);
    const row = (table: TableWith<'id' | 'level'>, of: 'sites' | 'rebels') => Number(this.#rowOf(table, levels(of)).id);
    switch (byWeight(lots, this.#chance)?.kind) {
      case 'rebels':
        // Rebels cover one tile, and a plot reaches from its start towards lower coordinates: with
        // a start of 4, they stand on 3 or 4.
        return [
          rebels({ x: start.x - this.#any([0, 1]), y: start.y - this.#any([0, 1]) }, row('world_rebel', 'rebels')),
        ];
      case 'site':
        return this.#gatheredAt(site(start, row('world_mine', 'sites')));
      case 'city':
        // Cities follow the rebels' levels at that spot, turned into a lord's level.
        return [this.city(start, lordForRebel(this.#between(levels('rebels'))))];
      case 'chief':
        return [chief(start, row('world_head', 'rebels'), this.now + this.#between([3600, 7200]))];
      case 'camp':
        return [camp(start, row('world_camp', 'rebels'))];
      default:
        return [];
    }
  }

  city(start: Point, level: number): Place {
    const neighbour = this.#neighbour(start, level);
    // A lord of level 20 has a city of level 6 and prosperity level 2; at level 1 the rounding
    // gives 0, which is raised to 1.
    const lv = Math.max(1, Math.round(level * 0.3));
    const plv = Math.min(this.tables.rows('avatar_prosperity').length, Math.ceil(lv / 3));
    const pl = this.tables.number('avatar_prosperity', plv, 'value') + 500;
    // All three are drawn whatever comes of them; only a signature costs a further draw.
    const [isRaided, isShielded, isSigned] = [0.08, 0.15, 0.12].map((share) => this.#chance() < share);
    const place: Place = {
      dot: {
        t: ViewDotType.playerCity,
        x: start.x,
        y: start.y,
        qq: neighbour.id,
        n: neighbour.name,
        al: level,
        sc: powerAt(level),
        ...ofAlliance(neighbour.alliance),
        lv,
        plv,
        pl,
        pro: isRaided ? Math.round(pl / 3) : pl,
        ...(isSigned && { sign: this.#any(signatures) }),
      },
      size: 2,
      neighbour,
      burntAt: this.now,
      ...(isShielded && { shieldEnds: this.now + 8 * 3600 }),
    };
    this.#cities.push(place);
    return place;
  }

  #neighbour(home: Point, level: number): Neighbour {
    const part = (column: Column<'avatar_name'>) =>
      this.#any(this.tables.rows('avatar_name').flatMap((row) => row[column] || [])) ?? '';
    const known = this.tables.rows('hero_info').filter(({ show }) => show === 1);
    const heroes = sample(known, heroesAt(level), this.#chance);
    // The id follows from the start tile, so the same city gets the same one whenever its district
    // is filled.
    return {
      id: 1_000_000 + dotKeyOf(home.x, home.y),
      name: `${part('first')}${part('mid')}${part('last')}`,
      level,
      head: this.#any(this.tables.rows('avatar_icon').slice(0, 8)).id,
      alliance: this.#chance() < 0.7 ? this.#alliance : undefined,
      hids: heroes.map(({ id }, at) => `${at + 1}:${id}`).join(';'),
    };
  }

  /** Some places of a site are taken by lords of the district. */
  #gatheredAt(places: Place[]): Place[] {
    // Each place is drawn for by itself, so one lord may hold several. Once there are cities,
    // about 60 in 100 sites stay wholly free (0.88 to the fourth power).
    for (const place of places) {
      const lord = this.#chance() < 0.12 ? oneOf(this.#cities, this.#chance)?.neighbour : undefined;
      if (lord) occupy(place, lord);
    }
    return places;
  }

  /** A fort in the middle, and round it the alliance's land with its other buildings. */
  #foundAlliance(): LandRecord[] {
    const middle = { x: this.corner.x + districtSide / 2 - 1, y: this.corner.y + districtSide / 2 - 1 };
    const [fort] = this.tables.rows('league_fort');
    this.#fort = this.#build(ViewDotType.fort, fort, middle);
    const buildId = this.#fort?.dot.lbid;
    // Without room for the fort there is neither land nor any other building. The others may fail
    // to fit without such an effect.
    if (!buildId) return [];
    const [tower] = this.tables.rows('league_bartizan');
    this.#build(ViewDotType.bartizan, tower, { x: middle.x + 3, y: middle.y + 3 });
    this.#build(ViewDotType.leagueMine, this.#any(this.tables.rows('league_mine')), {
      x: middle.x - 2,
      y: middle.y + 2,
    });
    this.#build(ViewDotType.depot, this.tables.rows('league_depot')[0], { x: middle.x + 2, y: middle.y - 2 }, 0.3);
    const cover = fort.cover;
    // A square that reaches one tile further towards the low coordinates. With a cover of 2 it has
    // 16 tiles, from middle - 2 to middle + 1, and number 5 lies at middle - 1 both ways.
    return Array.from({ length: (2 * cover) ** 2 }, (_, at) => ({
      x: middle.x - cover + Math.floor(at / (2 * cover)),
      y: middle.y - cover + (at % (2 * cover)),
      leagueId: this.#alliance.id,
      buildId,
    }));
  }

  /** Gives the building, if there is room for it. `unfinished` is the chance that it stands in its scaffold. */
  #build(t: ViewDotType, row: Row<'id' | 'grid' | 'buildvalue'>, start: Point, unfinished = 0): Place | undefined {
    const size = Number(row.grid);
    if (!this.ground.isFree(start, size)) return undefined;
    const lbid = dotKeyOf(start.x, start.y);
    const whole = Number(row.buildvalue);
    // The draw is made even where `unfinished` is 0. A scaffold starts at half: 500 of a
    // `buildvalue` of 1000.
    const progress = this.#chance() < unfinished ? { cpl: 0, pg: whole / 2, sp: 0 } : { cpl: 1, pg: whole };
    const place: Place = {
      dot: { t, ...start, tid: Number(row.id), lbid, ...progress, ...ofAlliance(this.#alliance) },
      size,
    };
    // On the ground at once, so that `isFree` counts it for the next building.
    this.ground.add(place);
    return place;
  }

  #rowOf(table: TableWith<'id' | 'level'>, [from, to]: Levels): Row<'id'> {
    const rows = this.tables.rows(table);
    // No row within the levels makes `#any` give undefined, and the table's first row steps in.
    return this.#any(rows.filter(({ level }) => Number(level) >= from && Number(level) <= to)) ?? rows[0];
  }

  #between([from, to]: Levels): number {
    // Both ends can come up: from 3 to 5, a draw of 0.5 gives 4 and one of 0.9 gives 5.
    return from + Math.floor(this.#chance() * (to - from + 1));
  }

  #any<Thing>(things: readonly Thing[]): Thing {
    // An empty list still uses up a draw and gives undefined, despite the return type.
    return things[Math.floor(this.#chance() * things.length)];
  }
}
