/*
 * Answers the requests that spend a lord's goods to make a hero stronger. A typical handler finds
 * the hero, checks his limits, takes the payment and only then changes him, so that a refusal
 * leaves him as he was. Heroes are changed in place while their sheets are cached in `heroes.ts`,
 * so the reply is built last, by `told`, which has the sheet reckoned anew.
 */
import { assign } from '#engine/assign.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ExerciseType } from '#modules/hero/hero/HeroConst.ts';
import type { HeroUpdate } from '#modules/hero/hero/messages.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { type Hero, listOf, rulesOf } from './Hero.ts';
import { allHeroes, changed, heroOf, payPieces, recordOf, sheetOf } from './heroes.ts';

/**
 * The only items that may be turned into experience; `param` of other items is not read as such.
 */
const books: readonly number[] = [ItemIds.JUNIOREXP, ItemIds.MIDDLEEXP, ItemIds.SENIOREXP];

const capOf = ({ record, tables }: Lord) => Math.min(record.lv, tables.setting('hero_init', 'levelMax'));
/**
 * Call it after the last change to the hero: what is changed later would be missing from both the
 * record and the cached sheet.
 */
const told = (lord: Lord, hero: Hero): HeroUpdate => ({ hs: [changed(lord, hero)] });

/** At the lord's level the bar fills, and what is more is lost. The caller tells of the hero (`changed`). */
export function gainHeroExp(lord: Lord, hero: Hero, exp: number): void {
  // Without this, a gain of nothing would still lift an empty bar to 1 below.
  if (exp <= 0) return;
  const needed = () => lord.tables.number('hero_level', hero.level, 'exp');
  hero.exp += exp;
  // If levels 1 and 2 needed 100 and 150, a gain of 300 would take a fresh hero to level 2 with
  // 200 left. With the cap at 2 the loop stops there, and the bar is cut to 150.
  while (hero.level < capOf(lord) && hero.exp >= needed()) {
    hero.exp -= needed();
    hero.level += 1;
  }
  // Never 0, which the client reads as "unchanged".
  hero.exp = Math.max(1, Math.min(hero.exp, needed()));
}

/** Every way in which a hero grows. */
export const raising: GameModule = {
  goals: {
    // Worked out from the heroes as they are now, whereas the counted goals advance when a handler
    // calls `lord.did` with their name.
    heroLevel: (lord, level) => allHeroes(lord).filter((hero) => hero.level >= level).length,
    promote: 'counted',
    stars: 'counted',
    skill: 'counted',
    bond: 'counted',
  },

  requests: handlers({
    HERO_USE_ITEM_UPGRADE_REQ(lord, { hid, itemId, num }) {
      const hero = heroOf(lord, hid);
      // Must come before the payment and the product below, which a negative number would turn
      // round.
      checkCount(num);
      if (!books.includes(itemId)) refuse(Reason.unknown);
      // A hero at the cap is refused, so no books are spent on a bar that cannot rise a level.
      if (hero.level >= capOf(lord)) refuse(Reason.heroAtLordLevel);
      lord.pay([[itemId, num]]);
      gainHeroExp(lord, hero, num * lord.tables.number('item_base', itemId, 'param'));
      return told(lord, hero);
    },

    HERO_EXERCISE_REQ(lord, { hid, type, exeId }) {
      const hero = heroOf(lord, hid);
      const costOf = (id: number) => lord.tables.pairs('hero_exercise', id, 'needprop');
      const canPay = (id: number) => costOf(id).every(([item, count]) => lord.count(item) >= count);
      const left = exercisesLeft(lord, hero).filter((id) => type === ExerciseType.all || id === exeId);
      // The first is paid for without asking: if none can be, the refusal names what is missing.
      const first = left.find(canPay) ?? left[0] ?? refuse(Reason.alreadyDone);
      // The set moves `first` to the front without repeating it: if only b and c of a, b, c can be
      // paid for, the order is b, a, c, and a is skipped. `canPay` is asked again at each turn
      // because every payment shrinks the stock.
      for (const id of new Set([first, ...left])) {
        if (id !== first && !canPay(id)) continue;
        lord.pay(costOf(id));
        hero.exes.push(id);
      }
      return told(lord, hero);
    },

    HERO_ADVANCE_REQ(lord, { hid }) {
      const hero = heroOf(lord, hid);
      const step = rulesOf(lord.tables).qualityStep(hero.quality) ?? refuse(Reason.highestLevel);
      if (exercisesLeft(lord, hero).length > 0 || hero.level < step.level) refuse(Reason.notReached);
      // Taken before the change, so that the reply holds the hero as he was (`ah`) and as he is
      // (`hs`).
      const ah = recordOf(lord, hero);
      lord.pay([[step.costId, step.costNum]]);
      // Exercises count for one quality only, so the list starts empty at the next.
      assign(hero, { quality: hero.quality + 1, exes: [] });
      lord.did('promote');
      return { ...told(lord, hero), ah };
    },

    HERO_STAR_ACTIVATE_REQ(lord, { hid }) {
      const hero = heroOf(lord, hid);
      const step = rulesOf(lord.tables).starStep(hero.star) ?? refuse(Reason.highestLevel);
      // Shards light one soul point at a time; once all of this star are lit, only
      // HERO_STAR_BREAK_REQ leads on.
      if (isSoulFull(lord, hero)) refuse(Reason.alreadyDone);
      payPieces(lord, lord.tables.number('hero_info', hid, 'pieceid'), step.pieceNum);
      hero.soulStar += 1;
      return told(lord, hero);
    },

    HERO_STAR_BREAK_REQ(lord, { hid }) {
      const hero = heroOf(lord, hid);
      // Either a star at the maximum or a missing step ends the climb, hence the one check of
      // `step` below.
      const step = hero.star < lord.tables.setting('hero_init', 'starMax') && rulesOf(lord.tables).starStep(hero.star);
      if (!step) refuse(Reason.highestLevel);
      if (!isSoulFull(lord, hero)) refuse(Reason.notReached);
      const ah = recordOf(lord, hero);
      lord.pay([[step.costId, step.costNum]]);
      assign(hero, { star: hero.star + 1, soulStar: 0 });
      lord.did('stars');
      return { ...told(lord, hero), ah };
    },

    HERO_SKILL_EXERCISE_REQ(lord, { hid, skillId }) {
      const hero = heroOf(lord, hid);
      // Looks among the open skills only. The client sends the id as shown, which differs from
      // `slot` once the skill has awakened; the level is stored under `slot`.
      const { slot, level } = sheetOf(lord, hero).skills.find(({ id }) => id === skillId) ?? refuse(Reason.notReached);
      const costs = lord.tables.text('skill_base', skillId, 'cost').split('|');
      // The comma belongs to the search: at level 1, "1," does not match an entry for level 10.
      // From "1,a|2,b" a skill at level 2 gets b.
      const cost = costs.find((entry) => entry.startsWith(`${level},`))?.split(',')[1];
      if (!cost || level >= lord.tables.setting('hero_init', 'skillLvMax')) refuse(Reason.highestLevel);
      lord.pay(cost);
      hero.skillLevels.set(slot, level + 1);
      lord.did('skill');
      return told(lord, hero);
    },

    HERO_FETTER_REQ(lord, { hid, fetterId }) {
      const { tables } = lord;
      const hero = heroOf(lord, hid);
      if (!listOf(tables, hid, 'fetterid').includes(fetterId)) refuse(Reason.unknown);
      const reached = hero.bonds.get(fetterId);
      // `reached` is a row id, not a level: its `upid` leads to the next row, and a bond not yet
      // begun starts at the row of level 1.
      const next = reached
        ? tables.row('hero_fetter', tables.number('hero_fetter', reached, 'upid'))
        : tables.rows('hero_fetter').find(({ fetterid, level }) => fetterid === fetterId && level === 1);
      if (!next) refuse(Reason.highestLevel);
      const members = next.heroid.split(';');
      // Every member must be owned, or `heroOf` refuses, and must have the stars that the next row
      // asks for.
      if (members.some((id) => heroOf(lord, Number(id)).star < next.upgrade)) refuse(Reason.notReached);
      hero.bonds.set(fetterId, next.id);
      lord.did('bond');
      return told(lord, hero);
    },

    HERO_GET_LIFEAWARD_REQ(lord, { hid, star }) {
      const hero = heroOf(lord, hid);
      const chapters = lord.tables.text('hero_base', hid, 'lifeunlock').split(';');
      // The third field is the drop: "3,x,77" gives 77 for star 3.
      const drop = chapters.find((entry) => entry.startsWith(`${star},`))?.split(',')[2] ?? refuse(Reason.unknown);
      if (hero.star < star) refuse(Reason.notReached);
      if (hero.life.includes(star)) refuse(Reason.alreadyClaimed);
      hero.life.push(star);
      return { ob: lord.open(drop), ...told(lord, hero) };
    },

    HERO_MERIDIANS_REQ(lord, { hid }) {
      const hero = heroOf(lord, hid);
      // The number already open is also the index of the next; past the end of the list there is
      // none.
      const next = listOf(lord.tables, hid, 'meridians')[hero.meridiansNum] ?? refuse(Reason.highestLevel);
      // A hero opens no more meridians than he has stars: with 3 stars the third opens, the fourth
      // is refused.
      if (hero.star <= hero.meridiansNum) refuse(Reason.notReached);
      lord.pay(lord.tables.pairs('hero_meridians', next, 'needprop'));
      hero.meridiansNum += 1;
      return told(lord, hero);
    },

    HERO_MERIDIANS_MATERIAL_REQ(lord, { id, n }) {
      checkCount(n);
      const recipe = lord.tables.rows('hero_compound').find(({ item }) => item === id) ?? refuse(Reason.unknown);
      lord.pay([...pairs(recipe.compound), ...pairs(recipe.cost)], n);
      return { ob: lord.gain([[id, n]]) };
    },
  }),
};

/**
 * A quality without exercises gives an empty list, which does not hold up the advance.
 */
const exercisesLeft = ({ tables }: Lord, { id, quality, exes }: Hero): number[] =>
  (rulesOf(tables).exercises(id).get(quality) ?? []).filter((exercise) => !exes.includes(exercise));

const isSoulFull = ({ tables }: Lord, { id, star, soulStar }: Hero): boolean =>
  soulStar >= rulesOf(tables).soulPoints(id, star).length;

/** Whether the lord's shards of a hero can still win or raise him. */
export function needsPieces(lord: Lord, id: number): boolean {
  // Searches instead of calling `heroOf`, which would refuse for a hero not yet won; here that
  // case means yes.
  const hero = allHeroes(lord).find((each) => each.id === id);
  return !hero || hero.star < lord.tables.setting('hero_init', 'starMax') || !isSoulFull(lord, hero);
}
