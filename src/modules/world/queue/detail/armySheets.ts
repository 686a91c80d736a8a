import type { Pair } from '#common/cells/pairs.ts';
import { toPairList } from '#common/cells/pairs.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import type { HeroRecord } from '#modules/hero/hero/messages.ts';
import type { HeroHead } from '#modules/hero/widgets/HeroIconBase.ts';
import type { ArmyLook } from '../../world/messages.ts';
import { HelpMsg } from '../../world/records/arrivals.ts';
import { LoadArmyRes } from '../../world/records/LoadArmyRes.ts';
import { TaskMovePush } from '../../world/records/TaskMovePush.ts';
import { TaskMsg } from '../../world/records/TaskMsg.ts';

/** One position of an army. */
export interface Post {
  readonly pos: number;
  readonly hero: HeroHead;
  /** Troops by now, and at the departure, as far as they are known. */
  readonly now?: number | undefined;
  readonly led?: number | undefined;
  /** Troops that a hero has lost, if no more is known of him. */
  readonly harm?: number;
}

export interface ArmySheet {
  readonly name: string;
  readonly posts: readonly Post[];
  /** Absent while nothing is known of it. */
  readonly total: number | undefined;
}

type ByPosition<Hero> = Readonly<Record<number, Hero | undefined>>;

/** A named army of another module, with the troops that each hero set out with. */
interface Named {
  readonly name: string;
  readonly htrps?: readonly Pair[] | undefined;
}

/** What is read of `DefendArmyVo`, `TroopsInfo`, `LeagueTowerInfoVo`, `LeagueHHeroVo` and `CentralPlainsArmyVo`. */
type Defenders = Named & { fightes: ByPosition<Record<'heroId' | 'heroStar' | 'heroLevel' | 'trp', number>> };
type Garrison = Named & { his: ByPosition<Record<'hid' | 'qt' | 'star' | 'lv' | 'lt', number>> };
type TowerVictim = Named & { is: ByPosition<Record<'hid' | 'quality' | 'star' | 'harm', number>> };
type HegemonyHero = Readonly<Record<'p' | 'id' | 's' | 'l' | 't', number>>;
type PlainsArmy = { hm: ByPosition<Record<'i' | 's' | 'l' | 't' | 'dt', number>> };

export type ArmyRecord =
  | TaskMovePush
  | TaskMsg
  | HelpMsg
  | LoadArmyRes
  | Defenders
  | Garrison
  | TowerVictim
  | PlainsArmy
  | readonly HegemonyHero[];

const ownName = () => modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.n ?? '';

const ledBy = (hero: number, counts: readonly Pair[] = []) => counts.find(({ k }) => k === hero)?.v;

const sheet = (name: string, posts: readonly Post[], count = ({ now = 0 }: Post) => now): ArmySheet => ({
  name,
  posts,
  total: posts.reduce((sum, post) => sum + count(post), 0),
});

const postsOf = <Hero>(heroes: ByPosition<Hero>, read: (hero: Hero) => Omit<Post, 'pos'>): Post[] =>
  Object.entries(heroes).flatMap(([pos, hero]) => (hero ? { pos: Number(pos), ...read(hero) } : []));

/** The sheet of an army whose heroes the server has told. */
export const sheetOfLook = (name: string, { heros, ttrp }: ArmyLook): ArmySheet =>
  sheet(
    name,
    heros.flatMap(({ k: pos, v }) => {
      const hero = HeroUtils.heroOf(v);
      return hero ? { pos, hero, now: hero.getTroops(), led: ledBy(hero.id, ttrp) } : [];
    }),
  );

/** The sheet of an own army. Its troops are known only of the heroes that the server has `told`. */
export function sheetOfTask(task: TaskMsg, told: readonly HeroRecord[] = []): ArmySheet {
  const posts = task.heros.map(({ k: pos, v: id }): Post => {
    const record = told.find((hero) => hero.id === id);
    const hero = record && HeroUtils.heroOf(record);
    if (hero) return { pos, hero, now: hero.getTroops(), led: task.getTtrp(id) };
    return { pos, hero: modelOf(ControllerConst.Hero)?.getHeroById(id) ?? { id } };
  });
  return sheet(ownName(), posts);
}

/** What a record of any kind tells by itself. */
export function sheetOfArmy(army: ArmyRecord): ArmySheet {
  if (army instanceof TaskMovePush) return { name: army.n ?? '', posts: [], total: undefined };
  if (army instanceof TaskMsg) return sheetOfTask(army);
  if (army instanceof LoadArmyRes) return sheetOfLook(army.tn ?? '', army);
  if (army instanceof HelpMsg) {
    const counts = toPairList(army.htrps);
    const heroes = army.hv?.hs ?? [];
    return sheet(
      army.n,
      heroes.map(({ pos, hid, tr }) => ({ pos, hero: { id: hid }, now: tr, led: ledBy(hid, counts) })),
    );
  }
  if ('fightes' in army) {
    const posts = postsOf(army.fightes, ({ heroId: id, heroStar: star, heroLevel: level, trp }) => ({
      hero: { id, star, level },
      now: trp,
      led: ledBy(id, army.htrps),
    }));
    return sheet(army.name, posts);
  }
  if ('his' in army) {
    const posts = postsOf(army.his, ({ hid: id, qt: quality, star, lv: level, lt }) => ({
      hero: { id, quality, star, level },
      now: lt,
      led: ledBy(id, army.htrps),
    }));
    return sheet(army.name, posts);
  }
  if ('is' in army) {
    const posts = postsOf(army.is, ({ hid: id, quality, star, harm }) => {
      const led = ledBy(id, army.htrps);
      return { hero: { id, quality, star }, ...(led ? { now: led - harm, led } : { harm }) };
    });
    return sheet(army.name, posts);
  }
  if ('hm' in army) {
    const posts = postsOf(army.hm, ({ i, s, l, t, dt }) => ({
      hero: { id: i, star: s, level: l },
      now: t - dt,
      led: t,
    }));
    return sheet(ownName(), posts, ({ led = 0 }) => led);
  }
  return sheet(
    ownName(),
    army.map(({ p, id, s, l, t }) => ({ pos: p, hero: { id, star: s, level: l }, now: t })),
  );
}
