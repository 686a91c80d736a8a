import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import type { PostRow } from '#modules/modes/campaign/rows.ts';
import type { Lord } from '../../../core/Lord.ts';
import { bonus } from '../../avatar/buff.ts';
import type { Army, Outcome } from '../../fight/battle/Army.ts';
import { fight } from '../../fight/battle/fight.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import { changed, heroOf } from '../../hero/heroes.ts';
import { gainHeroExp } from '../../hero/raising.ts';

export const foeAt = (tables: Lord['tables'], post: PostRow, isForced: boolean): Army =>
  monsterArmy(tables, (isForced && post.enemy) || post.monsters);

/** Changes nothing. */
export function fightAt({ realm, tables }: Lord, post: PostRow, army: Army, isForced: boolean): Outcome {
  return fight(realm, army, foeAt(tables, post, isForced), {
    ground: tables.text('dragon_chapter', post.chapterid, 'batscene'),
    isScripted: post.id === tables.setting('dragon_init', 'performance'),
  });
}

/** 1 for each condition of the post's stars that a victory has met; the column `desc` words them. */
export function conditionsMet({ type }: PostRow, { attacker }: Outcome): number[] {
  const [mayFall, share] = type === ChapterKind.TRIAL ? [0, 0.75] : [1, 0.5];
  return [true, attacker.fallen <= mayFall, attacker.left >= share * attacker.troops].map(Number);
}

/** The experience of a stage with what studies add to it. */
export const experienceIn = (lord: Lord, effect: number, exp: number): number =>
  Math.round(exp * (1 + bonus(lord, effect)));

/** Gives the heroes of an army their experience, and tells it as the result screen wants it. */
export function teachHeroes(lord: Lord, { units }: Army, exp: number) {
  return units.map(({ hid, npc, lvl = 1 }) => {
    if (npc) return { i: hid, n: 1, e: 0, b: 0, a: 0, z: lvl, y: lvl };
    const hero = heroOf(lord, hid);
    const before = { b: hero.exp, z: hero.level };
    gainHeroExp(lord, hero, exp);
    lord.change('uh', [changed(lord, hero)]);
    return { i: hid, e: exp, ...before, a: hero.exp, y: hero.level };
  });
}
