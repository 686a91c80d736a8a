// Finds out from the tables themselves where each thing comes from, so that its page and the list of where to find it
// name only places that give it.
import { ItemEffect, ItemLink } from '../ids/kinds.ts';
import { Screens as S } from '../ids/screens.ts';
import type { Fault, Tables } from './collect.ts';
import { tableOfItem } from './existing.ts';
import { type NamedThing, thingsIn } from './things.ts';

/** A source of things: its name in a text, what it gives (file, table, row and column), and the screen that leads there. */
type Place = readonly [name: string, gives: RegExp, screen?: number];
/** In the order in which a page names them. */
const places: readonly Place[] = [
  ['daily quests', /^quests.(daily|prizes)/, S.MissionDaily],
  ['quests', /^quests.(main|more|story)/, S.MissionMainView],
  ['events', /^(bosses.(?!worldBoss)|contests|events|games|offers|social)| store_show [345]/],
  ['the campaign', / dragon_(base 1?\d{3,4}|chapter \d+) /, S.BattleNorMal],
  ['elite stages', / dragon_base 2\d{4} /, S.BattleElite],
  ['trial stages', / dragon_base 3\d{4} /, S.BattleTRIAL],
  ['the world', /^world.rebels/, S.WorldBase],
  ['the shop', / shop_base /, S.ShopNormal],
  ['the Tavern', / store_(show [126]|init (com|good|jade))/, S.RecruitHero],
  ['the Device Yard', / store_(show 7|init devices)/, S.devicesRec],
  ['the Workshop', / production_/, S.Production],
  ['the Feather Hall', / feather_init /, S.FeatherBuy],
  ['the City War', /^world.(cities|settings)/, S.CityWarIntroduce],
  ['the World Boss', / boss_/, S.BossMain],
  ['the War Drill', / drill_/, S.Drill],
  ['the Blood War', / challenge_/, S.BloodWarBig],
  ['the Team War', / teamwar_/, S.Teamwar],
  ['the Five Altars', / altar_/, S.Altar],
  ['the Expedition', / expedite_/, S.PassKillGeneral],
  ['the Maze', / maze_/, S.Maze],
  ['the Arena', / arena_/, S.Arena],
  ['the King’s Duel', / kingbattle_/, S.KingBattle],
  ['the alliance shop', / league_shop /, S.LeagueShop],
  ['treasures of the alliance', / league_treasure /, S.LeagueTreasure],
  ['the Night Market', / shop_ranshop /, S.ShopTimeLimit],
  ['the honour shop', / shop_honorshop /],
  ['chests', /^items.chests item_base /],
];
/** Tables of the shops that a hero's shards name besides their stages and the Tavern. */
const shops = / (league_shop|shop_ranshop|arena_shop|kingbattle_shop|expedite_goods) /;
/** No page names more of them. */
const most = 4;
/** What gives a thing but once. Such places are named last, as the lord may have had it there. */
const once = / (mission_base|mission_achievement|plot_\w+|dragon_chapter) | first(drop|reward)$/;

/**
 * Writes into the rows of things where they come from, unless that stands there already. To the links of a hero's shards it
 * only adds shops. Gives back the prices that ask for what is found nowhere.
 */
export function tellPlaces(tables: Tables): Fault[] {
  const found = new Map<string, string[]>();
  const prices: NamedThing[] = [];
  for (const named of thingsIn(tables)) {
    if (named.isPrice) prices.push(named);
    else found.set(named.thing, [...(found.get(named.thing) ?? []), named.at]);
  }
  const giving = (rewards: readonly string[]) => places.filter(([, gives]) => rewards.some((at) => gives.test(at)));
  const screensOf = (named: readonly Place[]) =>
    named.flatMap(([, , screen]) => (screen ? `${ItemLink.view}:${screen}` : []));
  const rowOf = (thing: string) => tables.get(tableOfItem(Number(thing)) ?? '')?.get(thing);
  for (const [thing, rewards] of found) {
    const row = rowOf(thing);
    const lasting = giving(rewards.filter((at) => !once.test(at)));
    const named = [...new Set([...lasting, ...giving(rewards)])].slice(0, most);
    if (!row || named.length === 0) continue;
    const words = named.map(([name]) => name).join(', ');
    if (tableOfItem(Number(thing)) === 'item_base') row.cells.get ??= words.charAt(0).toUpperCase() + words.slice(1);
    const { linked, effecttype } = row.cells;
    const sellers = effecttype === ItemEffect.shard ? giving(rewards.filter((at) => shops.test(at))) : [];
    const links = linked === undefined ? screensOf(named) : [linked, ...screensOf(sellers)];
    if (links.length > 0) row.cells.linked = links.join(';');
  }
  return prices.flatMap(({ thing, at, file }) =>
    rowOf(thing)?.cells.linked ? [] : [{ file, fault: `${at}: ${thing} is found nowhere` }],
  );
}
