/*
 * Picks the lookup for an id: `getEffect` for artifacts, `getSubSkill` for any other kind. Callers
 * must handle undefined.
 */
import type { EffectRow } from '#modules/hero/hero/skills/rows.ts';
import { SkillConfig } from '#modules/hero/hero/skills/SkillConfig.ts';
import { SkillEffectType } from '../FightConst.ts';

export const effectRow = (id: number, per: SkillEffectType): EffectRow | undefined =>
  per === SkillEffectType.Artifact ? SkillConfig.getEffect(id) : SkillConfig.getSubSkill(id);
