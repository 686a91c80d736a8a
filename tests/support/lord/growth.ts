/** What money buys for one hero. */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { EquipConst } from '#modules/equip/equip/EquipConst.ts';
import { ExerciseType, HeroConst } from '#modules/hero/hero/HeroConst.ts';
import { pairs, sumOf } from '#server/core/Tables.ts';
import { equipment } from '#server/modules/equip/equipment.ts';
import { kindOfPiece } from '#server/modules/equip/equipmentPieces.ts';
import { type Hero, rulesOf } from '#server/modules/hero/Hero.ts';
import { sheetOf } from '#server/modules/hero/heroes.ts';
import type { Client } from '../client.ts';
import { afford, ask } from './purse.ts';

/**
 * Five routines improve one hero by looping over requests until a limit of level, quality, star or
 * skill is reached. The loops read the same `hero` object again after each reply, so they advance
 * only because the server changes that object. `teach`, `promote` and `practiseSkills` buy what is
 * missing through `afford`, while `raiseStar` and `equip` use only what the lord owns. Teaching
 * belongs before the others, because a hero's level bounds his promotions and skills.
 */
const { Hero: heroModule } = ControllerConst;
/**
 * The order matters: `teach` takes the first book that is not worth more than the missing
 * experience.
 */
const books = [ItemIds.SENIOREXP, ItemIds.MIDDLEEXP, ItemIds.JUNIOREXP];

export async function teach(client: Client, hero: Hero): Promise<void> {
  const { lord } = client.server;
  while (hero.level < lord.record.lv) {
    const missing = lord.tables.number('hero_level', hero.level, 'exp') - hero.exp;
    const worth = (book: number) => lord.tables.number('item_base', book, 'param');
    const book = books.find((each) => worth(each) <= missing) ?? ItemIds.JUNIOREXP;
    // If books were worth 5000, 1000 and 100, a gap of 2300 would pick the 1000 and round 2.3 up
    // to 3 books. A gap below the smallest book falls back to that one, and `Math.max` still sends
    // one book when the gap is 0.
    const count = Math.max(1, Math.ceil(missing / worth(book)));
    await afford(client, [[book, count]]);
    await ask(client, heroModule, HeroConst.HERO_USE_ITEM_UPGRADE_REQ, book, count, hero.id);
  }
}

/** Lets him practise, and promotes him as far as his level allows. */
export async function promote(client: Client, hero: Hero): Promise<void> {
  const { lord } = client.server;
  const rules = rulesOf(lord.tables);
  for (
    let step = rules.qualityStep(hero.quality);
    step && step.level <= hero.level;
    step = rules.qualityStep(hero.quality)
  ) {
    const practices = (rules.exercises(hero.id).get(hero.quality) ?? []).filter((id) => !hero.exes.includes(id));
    const price = practices.flatMap((id) => lord.tables.pairs('hero_exercise', id, 'needprop'));
    // `afford` compares each entry of a price by itself with what he has: two entries of 3 would
    // both look covered by 4 of an item. Hence practices and promotion go through `sumOf` as one
    // price.
    await afford(client, sumOf([...price, [step.costId, step.costNum]]));
    // Practices precede the promotion, and the request is left out when `hero.exes` already holds
    // them all.
    if (practices.length > 0) await ask(client, heroModule, HeroConst.HERO_EXERCISE_REQ, ExerciseType.all, hero.id);
    await ask(client, heroModule, HeroConst.HERO_ADVANCE_REQ, hero.id);
  }
}

/** With the shards and stones that he has. */
export async function raiseStar(client: Client, hero: Hero): Promise<void> {
  const { lord } = client.server;
  const rules = rulesOf(lord.tables);
  const shard = lord.tables.number('hero_info', hero.id, 'pieceid');
  while (hero.star < lord.tables.setting('hero_init', 'starMax')) {
    const step = rules.starStep(hero.star);
    if (!step || lord.count(shard) < step.pieceNum) return;
    // Soul points come before the break: with three points and `soulStar` at 1, points are
    // activated until it reaches 3. `continue` checks the shards again before each further step.
    if (hero.soulStar < rules.soulPoints(hero.id, hero.star).length) {
      await ask(client, heroModule, HeroConst.HERO_STAR_ACTIVATE_REQ, hero.id);
      continue;
    }
    if (lord.count(step.costId) < step.costNum) return;
    await ask(client, heroModule, HeroConst.HERO_STAR_BREAK_REQ, hero.id);
  }
}

/** As far as manuals from the shop suffice. */
export async function practiseSkills(client: Client, hero: Hero): Promise<void> {
  const { lord } = client.server;
  for (const { id, level } of sheetOf(lord, hero).skills) {
    const costs = lord.tables.text('skill_base', id, 'cost').split('|');
    // A hero of level 17 gets 3 here, so a skill of level 1 is practised twice, at 1 and at 2.
    // Below level 5 the limit is 0.
    const most = Math.min(6, Math.floor(hero.level / 5));
    for (let next = level; next < most; next++) {
      // The comma in the prefix keeps level 1 from matching an entry for level 10. A level without
      // a price ends this skill only.
      const price = costs.find((entry) => entry.startsWith(`${next},`))?.split(',')[1];
      if (!price) break;
      await afford(client, pairs(price));
      await ask(client, heroModule, HeroConst.HERO_SKILL_EXERCISE_REQ, 1, hero.id, id);
    }
  }
}

/** Gives him the best pieces that nobody wears. */
export async function equip(client: Client, hero: Hero): Promise<void> {
  const { lord } = client.server;
  // Quality outweighs `sl` while `sl` stays below 100: quality 3 with 20 makes 320 and beats
  // quality 2 with 90, which makes 290.
  const worth = ({ i, sl }: { i: number; sl: number }) => lord.tables.number('equip_ebase', i, 'quality') * 100 + sl;
  for (const kind of [1, 2, 3, 4, 5, 6]) {
    if (hero.quality < (rulesOf(lord.tables).gearOpening(kind) ?? 1)) continue;
    const pieces = lord.of(equipment).stock.all.filter((piece) => kindOfPiece(lord, piece) === kind);
    // The piece he wears competes too, so he changes only when another one ranks first.
    const [best] = pieces.filter(({ w }) => !w || w === hero.id).toSorted((a, b) => worth(b) - worth(a));
    if (best && best.w !== hero.id)
      await ask(client, ControllerConst.Equip, EquipConst.EQUIP_PUT_ON_REQ, best.u, hero.id);
  }
}
