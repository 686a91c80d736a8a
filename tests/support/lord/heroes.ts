/** How a lord keeps his best heroes: all that money buys for them. */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { ProductionConst } from '#modules/city/production/ProductionConst.ts';
import { HeroConst } from '#modules/hero/hero/HeroConst.ts';
import { RecruitTypes } from '#modules/hero/recruit/RecruitConst.ts';
import { PackConst } from '#modules/items/bag/PackConst.ts';
import type { Row } from '#resource/tables/load.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { equipment } from '#server/modules/equip/equipment.ts';
import type { Hero } from '#server/modules/hero/Hero.ts';
import { allHeroes, sheetOf } from '#server/modules/hero/heroes.ts';
import type { Client } from '../client.ts';
import { equip, practiseSkills, promote, raiseStar, teach } from './growth.ts';
import { afford, ask } from './purse.ts';

const { Hero: heroModule } = ControllerConst;

const mostHeroes = 6;

/** Heroes at home on whom care is best spent: who has most stars, then the strongest. */
function team({ server: { lord } }: Client, count = mostHeroes, isFit = (_hero: Hero) => true): Hero[] {
  return allHeroes(lord)
    .filter((hero) => !hero.w && !hero.c && !hero.d && isFit(hero))
    .toSorted((a, b) => b.star - a.star || sheetOf(lord, b).score - sheetOf(lord, a).score)
    .slice(0, count);
}

/** The lord's strongest heroes at the positions that are open to him, infantry and cavalry in front. */
export function lineUp(client: Client, isFit?: (hero: Hero) => boolean): string {
  const { lord } = client.server;
  const places = [1, 2, 3, 4, 5, 6].filter((at) => AvatarUtil.getEmbattlePosUnlock(at, lord.record.lv).isUnlock);
  const kindOf = ({ id }: Hero) => lord.tables.number('hero_info', id, 'kind');
  const heroes = team(client, places.length, isFit).toSorted((a, b) => kindOf(a) - kindOf(b));
  return heroes.map(({ id }, at) => `${places[at]}:${id}`).join(';');
}

export async function recruitTen(client: Client): Promise<void> {
  await afford(client, [[Items.grandRecruitToken, 10]]);
  await ask(client, heroModule, HeroConst.RECRUIT_HERO_REQ, RecruitTypes.Recruit4);
}

/** Writes all his letters to one hero: whom he has with few stars, or else somebody new, until he has a full team. */
async function writeLetters(client: Client): Promise<void> {
  const { lord } = client.server;
  const letters = lord.count(Items.heroShardChoice);
  if (letters === 0) return;
  const shards = lord.tables.pairs('item_base', Items.heroShardChoice, 'param').map(([id]) => id);
  const guests = lord.tables.rows('hero_info').filter(({ pieceid }) => shards.includes(pieceid));
  const heroOfRow = ({ id }: Row<'id'>) => allHeroes(lord).find((hero) => hero.id === id);
  const isFull = allHeroes(lord).filter(({ star }) => star > 3).length >= mostHeroes;
  const starsOf = (row: Row<'id'>) => heroOfRow(row)?.star ?? (isFull ? Number.POSITIVE_INFINITY : 3.5);
  const [guest] = guests.toSorted((a, b) => starsOf(a) - starsOf(b));
  const { id, pieceid, piece } = guest ?? {};
  await ask(client, ControllerConst.Pack, PackConst.ITEM_LUCKY_BAG_USE_REQ, Items.heroShardChoice, letters, pieceid);
  if (lord.count(id) === 0 && lord.count(pieceid) >= piece)
    await ask(client, heroModule, HeroConst.HERO_COMPOUND_REQ, id);
  const hero = guest && heroOfRow(guest);
  if (hero) await raiseStar(client, hero);
}

/** An army that may bring gear does not set out while the bag is full. */
async function makeRoom(client: Client): Promise<void> {
  const spare = client.server.lord.of(equipment).stock.all.filter(({ w }) => !w);
  if (spare.length < 50) return;
  const { PRODUCTION_DECOMPOSE_QUALITY_REQ } = ProductionConst;
  await ask(
    client,
    ControllerConst.Production,
    PRODUCTION_DECOMPOSE_QUALITY_REQ,
    ProResolveCategroy.equip,
    '1,2,3,4,5',
  );
}

export async function teachHeroes(client: Client): Promise<void> {
  for (const hero of team(client)) await teach(client, hero);
}

/** Prestige lets all heroes lead more troops. */
async function raisePrestige(client: Client): Promise<void> {
  const { record, tables } = client.server.lord;
  for (let tries = 0; record.pre < record.lv && record.lv >= 11 && tries < 20; tries++) {
    await afford(
      client,
      tables.pairs('avatar_prestige', record.pre, 'item').map(([id, count]) => [id, count * 5]),
    );
    await ask(client, ControllerConst.Avatar, AvatarConst.AVATAR_PRESTIGE_UP_REQ, 5);
  }
}

/** Before, lessons show how each of these things is done, and need what is still to do. */
const learnsUntil = 13;

export async function careForHeroes(client: Client): Promise<void> {
  if (client.server.lord.record.lv < learnsUntil) return teachHeroes(client);
  await raisePrestige(client);
  await writeLetters(client);
  for (const hero of team(client)) {
    await teach(client, hero);
    await promote(client, hero);
    await raiseStar(client, hero);
    await practiseSkills(client, hero);
    await equip(client, hero);
  }
  await makeRoom(client);
}
