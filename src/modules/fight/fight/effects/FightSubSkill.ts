import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import type { EffectRow } from '#modules/hero/hero/skills/rows.ts';
import type { FightHero } from '../actor/FightHero.ts';
import { FightAnimType, FightInfluence } from '../FightConst.ts';
import type { Battlefield } from '../scene/Battlefield.ts';
import { animationOf, type Clip, type Model, moveToLayer, skeletal } from './Clips.ts';

/** The spark of a blow that lands. It has three looks, and a unit shows one at a time. */
export const hitSpark = 'plix_sjxg_ty_001';

/** A row's `leftmodel` is what the left side casts, so it lies on units of the right one. */
export function modelOn(side: FightInfluence, row: EffectRow): Model | undefined {
  if (row.model) return { ...row, model: row.model };
  const [model, anchorx, anchory] =
    side === FightInfluence.RU
      ? [row.leftmodel, row.leftmodelax, row.leftmodelay]
      : [row.rightmodel, row.rightmodelax, row.rightmodelay];
  return model ? { ...row, model, anchorx, anchory } : undefined;
}

/** An effect on a unit: one that plays once and ends by itself, or one that goes on until it is released. */
export class FightSubSkill {
  private readonly confScale: number;
  private readonly clip: Clip;

  constructor(
    private readonly field: Battlefield,
    readonly owner: FightHero,
    model: Model,
    isOnce: boolean,
  ) {
    const look = model.model === hitSpark && model.modeltype === skeletal ? App.MathUtils.randomNum(1, 3) : '';
    this.confScale = model.scale || 1;
    this.clip = field.clips.pop(model, field.layerOf(FightAnimType.BUFF), (clip) => {
      if (isOnce) clip.gotoAction(animationOf(clip) + look, 1, this.release, this);
      else clip.gotoAction(animationOf(clip) + look);
    });
    // A unit may glow with several for a long time, each of dozens of slow parts.
    if (!isOnce) this.clip.interval = 30;
    this.setMcPos(owner.x, owner.y);
  }

  setMcPos(x: number, y: number): void {
    this.clip.setPosition(x, y);
    this.field.isSortWanted = true;
  }

  changeParent(layer: Group): void {
    moveToLayer(this.clip, layer);
  }

  addScale(added: number): void {
    this.clip.setScale(this.confScale + added);
  }

  setPaused(paused: boolean): void {
    this.clip.paused = paused;
  }

  release(): void {
    if (this.field.subSkills.delete(this)) this.field.clips.push(this.clip);
  }
}
