import { toNumbers } from '#common/cells/pairs.ts';
import type { Part } from '#engine/display/Part.ts';
import type { FightAction } from '../effects/FightAction.ts';
import { FightConfig } from '../FightConfig.ts';

const strengths = [FightConfig.smallShake, FightConfig.bigShake];

/** Shakes the field at heavy blows. */
export class Shake {
  private shakeType = 0;
  /** When the next shakes start, counted from the order. */
  private shakeTimeList: number[] = [];
  private shakeTime = 0;
  private shakeActId = 0;

  constructor(
    private readonly tweener: FightAction,
    private readonly layer: Part,
  ) {}

  /** `2,0,300`: how hard, and when. It takes the place of the order before it. */
  createShake(order: string | number | undefined): void {
    if (!order) return;
    const [type = 0, ...times] = toNumbers(String(order));
    const end = times.indexOf(0, 1);
    this.shakeType = type;
    this.shakeTimeList = end < 0 ? times : times.slice(0, end);
    this.shakeTime = 0;
    this.update(0);
  }

  update(elapsed: number): void {
    const [next] = this.shakeTimeList;
    if (next === undefined) return;
    this.shakeTime += elapsed;
    if (this.shakeTime < next) return;
    this.shakeTimeList.shift();
    this.stop();
    this.shakeActId = this.tweener.createAct(this.layer, strengths[this.shakeType - 1] ?? FightConfig.biggestShake);
  }

  stop(): void {
    this.tweener.deleteAct(this.shakeActId);
    this.layer.x = 0;
    this.layer.y = 0;
  }
}
