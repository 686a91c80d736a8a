import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import type { Point, Rect } from '#framework/kit/MathUtils.ts';
import { FightConfig } from '../FightConfig.ts';
import type { FightInfluence } from '../FightConst.ts';
import { ClearSpots } from './ClearSpots.ts';
import type { FightAction } from './FightAction.ts';
import { FlyAngerSkill, FlyBitmapLb, FlyImg, FlyText } from './floaters.ts';
import { inSight, type Room } from './inSight.ts';
import { LivePool } from './LivePool.ts';

/** Lets numbers, pictures, words and anger titles rise from a point of the field. */
export class Floating {
  private readonly numbers = new LivePool(FlyBitmapLb);
  private readonly pictures = new LivePool(FlyImg);
  private readonly words = new LivePool(FlyText);
  private readonly titles = new LivePool(FlyAngerSkill);
  private readonly spots = new ClearSpots();
  /** From which x each thing rises. */
  private readonly from = new Map<Part, number>();

  constructor(
    private readonly tweener: FightAction,
    private readonly textLayer: Group,
    private readonly titleLayer: Group,
    private readonly faces: () => readonly Rect[],
    private readonly room: () => Room,
  ) {}

  number(at: Point, text: string, font: string): void {
    const number = this.numbers.pop();
    number.setString(text, font);
    this.rise(this.numbers, number, this.clearSpot(number, at));
  }

  picture(at: Point, source: string): void {
    const picture = assign(this.pictures.pop(), { source });
    this.rise(this.pictures, picture, this.clearSpot(picture, at));
  }

  /** Below the feet, so that it stays clear of the numbers. */
  word({ x, y }: Point, text: string): void {
    const word = assign(this.words.pop(), { text });
    this.rise(this.words, word, this.clearSpot(word, { x, y: y + 22 }));
  }

  /** What belongs to units beyond the edge all moves to it, and must find room there. */
  private clearSpot(thing: Part, at: Point): Point {
    return this.spots.take(thing, inSight(thing, at, this.room()), this.faces());
  }

  angerTitle(at: Point, title: number, side: FightInfluence, skill: string | undefined): void {
    const name = this.titles.pop();
    name.initData(title, side, skill);
    this.rise(this.titles, name, at, this.titleLayer, FightConfig.flyAngerSkillActions);
  }

  private rise<Thing extends Part>(
    pool: LivePool<Thing>,
    thing: Thing,
    { x, y }: Point,
    layer = this.textLayer,
    keyframes = FightConfig.flyImgActions,
  ): void {
    assign<Part>(thing, { x, y, alpha: 1, scale: keyframes[0]?.scale ?? 1 });
    this.from.set(thing, x);
    this.tweener.createAct(thing, keyframes, () => {
      this.from.delete(thing);
      pool.push(thing);
    });
    layer.add(thing);
  }

  /** At the edge of the screen all move in as far as they must to be read. The tweener has put them back to their height. */
  update(): void {
    if (this.from.size === 0) return;
    const room = this.room();
    for (const [thing, x] of this.from) {
      const place = inSight(thing, { x, y: thing.y }, room);
      thing.standAt(place.x, place.y);
    }
  }

  dispose(): void {
    this.from.clear();
    for (const pool of [this.numbers, this.pictures, this.words, this.titles]) pool.dispose();
  }
}
