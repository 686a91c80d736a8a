import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import type { Done } from '#framework/animation/EffectPlayer.ts';
import { FightConfig } from '../FightConfig.ts';
import { FightInfluence } from '../FightConst.ts';
import type { FightAnim } from './FightAnim.ts';

/** The art is larger than the measures of the field, in which a hero stands 90 high. */
export const figureScale = 0.6;
export const soldierScale = 0.68;

export const heroShadow = (anchorY = 16.5): Image =>
  assign(new Image('v1_hero_shader_png'), { anchorX: 23.5, anchorY });

/** Its anchor lies a pixel low, so that it stands a pixel above the soldier's point. */
export const soldierShadow = (): Image => assign(new Image('v1_soldier_shader_png'), { anchorX: 14, anchorY: 11 });

/** Makes a clip a soldier of that kind of troops. */
export function dressSoldier(clip: FightAnim, kind: number, side: FightInfluence, onLoaded: Done): void {
  const arms = FightConfig.getArms(kind);
  if (!arms) return;
  const isLeft = side === FightInfluence.LD;
  clip.setScale(soldierScale);
  clip.setFilpX(!isLeft);
  clip.setAnchor(arms.anchorx, arms.anchory);
  clip.initMc(isLeft ? arms.modelleft : arms.modelright, onLoaded);
}
