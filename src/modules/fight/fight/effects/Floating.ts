import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { FightConfig } from '../FightConfig.ts';
import type { FightInfluence } from '../FightConst.ts';
import type { FightAction } from './FightAction.ts';
import { FlyAngerSkill, FlyBitmapLb, FlyImg, FlyText } from './floaters.ts';
import { LivePool } from './LivePool.ts';

/** Lets numbers, pictures, words and anger titles rise from a point of the field. */
export class Floating {
  private readonly numbers = new LivePool(FlyBitmapLb);
  private readonly pictures = new LivePool(FlyImg);
  private readonly words = new LivePool(FlyText);
  private readonly titles = new LivePool(FlyAngerSkill);

  constructor(
    private readonly tweener: FightAction,
    private readonly textLayer: Group,
    private readonly titleLayer: Group,
  ) {}

  number(at: Point, text: string, font: string): void {
    this.rise(this.numbers, at).setString(text, font);
  }

  picture(at: Point, source: string): void {
    this.rise(this.pictures, at).source = source;
  }

  /** Below the feet, so that it stays clear of the numbers. */
  word({ x, y }: Point, text: string): void {
    this.rise(this.words, { x, y: y + 22 }).text = text;
  }

  angerTitle(at: Point, title: number, side: FightInfluence): void {
    this.rise(this.titles, at, this.titleLayer, FightConfig.flyAngerSkillActions).initData(title, side);
  }

  private rise<Thing extends Part>(
    pool: LivePool<Thing>,
    { x, y }: Point,
    layer = this.textLayer,
    keyframes = FightConfig.flyImgActions,
  ): Thing {
    const thing = pool.pop();
    assign<Part>(thing, { x, y, alpha: 1, scale: keyframes[0]?.scale ?? 1 });
    this.tweener.createAct(thing, keyframes, () => pool.push(thing));
    return layer.add(thing);
  }

  dispose(): void {
    for (const pool of [this.numbers, this.pictures, this.words, this.titles]) pool.dispose();
  }
}
