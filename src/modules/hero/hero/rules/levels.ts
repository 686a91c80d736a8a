import { ItemConfig } from '#common/items/ItemConfig.ts';
import { HeroConfig } from '../HeroConfig.ts';
import { levelOfLord } from '../neighbours.ts';

/** The experience that leads from a level to the next. */
export const getNextLvExp = (level: number): number => Number(HeroConfig.getLevel()[level]?.exp ?? 0);

export const getMaxLv = (): number => Number(HeroConfig.getInitValueByKey('levelMax'));

/** A hero never passes his lord. */
export const getHeroCanLvUpMax = (): number => Math.min(levelOfLord(), getMaxLv());

/** The experience that would fill the bar of the highest level that he can reach now. */
export function getHNeedHeroExpTpMaxLv(level: number, exp: number): number {
  const cap = getHeroCanLvUpMax();
  if (level > cap) return 0;
  let needed = -exp;
  for (let passed = level; passed <= cap; passed++) needed += getNextLvExp(passed);
  return needed;
}

export const expOfItem = (item: number): number => Number.parseInt(String(ItemConfig.getItemData(item)?.param), 10);

/** How many of an item together bring no more than `exp` experience. */
export const getHeroLvUpItemMaxNum = (item: number, exp: number): number => Math.floor(exp / expOfItem(item));

/** Where added experience takes him: at most to a full bar at his cap. */
export function getLvUpTotal(level: number, exp: number, added: number): { level: number; exp: number } {
  const cap = getHeroCanLvUpMax();
  const reached = { level, exp: exp + added };
  while (getNextLvExp(reached.level) > 0 && reached.exp >= getNextLvExp(reached.level)) {
    reached.exp -= getNextLvExp(reached.level);
    reached.level += 1;
  }
  return reached.level > cap && reached.level > level ? { level: cap, exp: getNextLvExp(cap) } : reached;
}
