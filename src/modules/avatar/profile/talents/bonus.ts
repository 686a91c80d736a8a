import { product, sum } from '#common/text/decimals.ts';
import { BuffConfig } from '../../buff/BuffConfig.ts';
import { AvatarConfig } from '../AvatarConfig.ts';

/** What a level of a talent adds, in percent; nothing below the first and above the last one. A saving lowers a price. */
const bonusOf = (talent: number, level: number): number =>
  product(Math.abs(BuffConfig.getBuffEffectValue(AvatarConfig.getTalentData(talent, level)?.buffid ?? 0)), 100);

/** The bonus of a level, and what the next one adds to it. */
export function bonusesOf(talent: number, level: number): { current: number; increase: number } {
  const current = bonusOf(talent, level);
  return { current, increase: sum(bonusOf(talent, level + 1), -current) };
}
