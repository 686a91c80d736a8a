/*
 * Sets a hero back to how he was when new and returns a share of what was spent on him. Materials
 * are added up from the tables by going through the steps he has passed, and experience comes back
 * as books. All of this has to be worked out before the hero is reset, because the reset wipes out
 * the very values it is read from. Gear and relic are looked at after it.
 */
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import type { HeroRebornActBody } from '#modules/activity/heroRebornAct/messages.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { type Amount, sumOf } from '../../core/Tables.ts';
import { freeClosedRelic } from '../equip/artifacts.ts';
import { freeClosedGear } from '../equip/equipment.ts';
import { type Hero, listOf, newHero, rulesOf } from '../hero/Hero.ts';
import { changed, heroOf, sheetOf } from '../hero/heroes.ts';
import { answer, type EventModule, effectsOf, eventModule } from './events.ts';

const heroesOf = ({ tables }: Lord): number[] =>
  tables.rows('hero_info').flatMap(({ id, show }) => (show === 1 ? id : []));

/** Books that hold so much experience, the largest first, as exactly as the smallest one allows. */
function booksOf({ tables }: Lord, experience: number): Amount[] {
  const size = (book: number) => tables.number('item_base', book, 'param');
  const smallest = size(ItemIds.JUNIOREXP);
  // If books held 1000, 500 and 100, then 1740 would become 1700: one large, one middle and two
  // small ones. Taking the largest first keeps their number low.
  let left = Math.round(experience / smallest) * smallest;
  return [ItemIds.SENIOREXP, ItemIds.MIDDLEEXP, ItemIds.JUNIOREXP].map((book): Amount => {
    const count = Math.floor(left / size(book));
    left -= count * size(book);
    return [book, count];
  });
}

/** All experience that a hero has gained. */
function experienceOf({ tables }: Lord, { level, exp }: Hero): number {
  // Rows 1 up to the level before his own are complete, and `exp` is what he has towards the next:
  // at level 4 with 50, it is rows 1 to 3 plus 50. At level 1 the list is empty.
  const levels = Array.from({ length: level - 1 }, (_, at) => tables.number('hero_level', at + 1, 'exp'));
  return levels.reduce((sum, each) => sum + each, exp);
}

/** What the steps of a hero have cost since he was new, besides his experience. */
function spentOn(lord: Lord, hero: Hero): Amount[] {
  const { tables } = lord;
  const rules = rulesOf(tables);
  const first = newHero(tables, hero.id);
  const exercisesAt = (quality: number) => rules.exercises(hero.id).get(quality) ?? [];
  // The qualities he has left behind: from 2 to 5 these are 2, 3 and 4. The step out of his
  // present one hasn't been paid yet.
  const passed = Array.from({ length: hero.quality - first.quality }, (_, at) => first.quality + at);
  const promotions = passed.flatMap((quality): Amount[] => {
    const step = rules.qualityStep(quality);
    return step ? [[step.costId, step.costNum]] : [];
  });
  // Each quality left behind took all of its exercises; at the present one just those in `exes`
  // are done.
  const exercises = [...passed.flatMap(exercisesAt), ...hero.exes].flatMap((id) =>
    tables.pairs('hero_exercise', id, 'needprop'),
  );
  // An entry is a level, a comma and the price of going on from it. With `1,5:10;6:2|2,5:20` a
  // skill at level 2 has cost 10 of 5 and 2 of 6; the second entry isn't below its level.
  const skills = sheetOf(lord, hero).skills.flatMap(({ id, level }) =>
    tables
      .text('skill_base', id, 'cost')
      .split('|')
      .map((entry) => entry.split(','))
      .filter(([at]) => Number(at) < level)
      .flatMap(([, cost = '']) => cost.split(';').map((pair) => pair.split(':').map(Number) as [number, number])),
  );
  const meridians = listOf(tables, hero.id, 'meridians')
    .slice(0, hero.meridiansNum)
    .flatMap((id) => tables.pairs('hero_meridians', id, 'needprop'));
  return sumOf([...promotions, ...exercises, ...skills, ...meridians]);
}

/** A hero begins anew. He keeps his stars and bonds, and the gear that he can still wear. */
export const heroRebornAct: EventModule<undefined> = eventModule({
  event: { id: ActivityIds.HEROREBORN_ACT, conf: (lord): HeroRebornActBody => ({ heroList: heroesOf(lord) }) },

  requests: handlers({
    HERORESET_REQ(lord, { hid }) {
      const hero = heroOf(lord, hid);
      if (!heroesOf(lord).includes(hid)) refuse(Reason.unknown);
      if (hero.w || hero.c || hero.d) refuse(hero.w ? Reason.heroOut : hero.c ? Reason.heroCaptive : Reason.heroDead);
      // Without an effect the share is 0, nothing comes back, and the request is refused below.
      const [share = 0] = effectsOf(lord, heroRebornAct);
      const things = spentOn(lord, hero).map(([id, amount]): Amount => [id, Math.floor(amount * share)]);
      const books = booksOf(lord, experienceOf(lord, hero) * share);
      // Zero amounts go, such as books of a size that wasn't needed. If nothing is left, the
      // refusal comes before the hero has been touched.
      const back = [...things, ...books].filter(([, amount]) => amount > 0);
      if (back.length === 0) refuse(Reason.alreadyDone);
      // Just these fields are taken from a new hero; whatever isn't named here, like his stars,
      // stays.
      const { quality, exes, skillLevels, meridiansNum, level } = newHero(lord.tables, hid);
      // No experience at all would tell the client that it has not changed.
      assign(hero, { quality, exes, skillLevels, meridiansNum, level, exp: 1 });
      // After the reset, so that gear and relic are judged by the hero as he is now, and before
      // the client is told of him.
      freeClosedGear(lord, hero);
      freeClosedRelic(lord, hero);
      lord.change('uh', [changed(lord, hero)]);
      return answer(lord, heroRebornAct, { ob: lord.gain(back) });
    },
  }),
});
