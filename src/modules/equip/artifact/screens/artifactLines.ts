import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { SkillConfig } from '#modules/hero/hero/skills/SkillConfig.ts';
import { AttrConfig } from '../../attributes/AttrConfig.ts';
import type { AttrLine } from '../../attributes/AttrLines.ts';
import { ArtifactConfig } from '../ArtifactConfig.ts';
import type { ArtifactVo } from '../ArtifactVo.ts';

/** A line for each attribute, by ascending id. The text takes its name, its value, and what `third` says of it. */
export const artifactLines = (
  { i, sl }: ArtifactVo,
  text: number,
  third: (attribute: number, value: number) => string = () => '',
): AttrLine[] =>
  Object.entries(ArtifactConfig.getLvAttrs(i, sl)).map(([key, value]) => {
    const id = Number(key);
    return [id, App.tr(text, AttrConfig.getAttrName(id), formatCount(value), third(id, value))];
  });

/** Markup of what its skill does at a strengthen level. */
export const skillTextAt = ({ row }: ArtifactVo, level: number): string =>
  SkillConfig.getArtifactSkillDesc(row?.skill ?? 0, ArtifactConfig.getEffectLv(level));
