import type { HeroTroops, Positions } from '#modules/fight/embattle/data/lineUps.ts';
import { FightConfig } from '#modules/fight/fight/FightConfig.ts';
import type { LeagueHHeroVo } from '../../hegemony/messages.ts';

/** Armies that are signed up, as the formation screen asks for them. */

type Army = readonly LeagueHHeroVo[];

/** Heroes by position. */
export const positionsOf = (army: Army): Positions => Object.fromEntries(army.map(({ p, id }) => [p, id]));

/** The heroes as a set. */
export const heroesOf = (army: Army): Readonly<Record<number, true>> =>
  Object.fromEntries(army.map(({ id }) => [id, true as const]));

/** Whether a formation has the same heroes with the same troops at the same positions. */
export function isSameArmy(army: Army, formation: HeroTroops): boolean {
  const signed: HeroTroops = Object.fromEntries(army.map(({ p, id, t }) => [p, [id, t]]));
  const positions = Array.from({ length: FightConfig.matrixMax }, (_, at) => at + 1);
  return positions.every((position) => {
    const [hero, troops] = signed[position] ?? [];
    const [otherHero, otherTroops] = formation[position] ?? [];
    return hero === otherHero && troops === otherTroops;
  });
}
