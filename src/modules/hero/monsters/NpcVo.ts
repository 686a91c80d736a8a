import type { HeroKind } from '#framework/ids/HeroKind.ts';
import type { HeroNature } from '#framework/ids/HeroNature.ts';
import { scaledFigures } from './NpcRules.ts';
import type { MonsterRow, NpcFigures, NpcGroupRow } from './rows.ts';

/** A monster as he stands in an army, or by himself. */
export interface NpcVo extends NpcFigures {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  readonly img: string;
  readonly kind: HeroKind;
  readonly nature: HeroNature;
  readonly country: number;
  readonly sex: number;
  readonly level: number;
  readonly star: number;
  readonly quality: number;
}

export function npcVoOf(monster: MonsterRow, group?: NpcGroupRow, ratio?: NpcFigures): NpcVo {
  const alone = { ...monster, img: monster.img ?? '' };
  if (!group) return alone;
  const { npclevel: level, npcstar: star, npcquality: quality } = group;
  return { ...alone, level, star, quality, ...scaledFigures(group, monster, ratio) };
}
