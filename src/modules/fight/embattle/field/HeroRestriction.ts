import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import type { KeZhiState } from '../../fight/hud/FightHeroIcon.ts';
import { positions } from '../data/lineUps.ts';
import type { Side } from './Side.ts';

/** Each own position faces the enemy of the front row in its column. */
const facing = (position: number): number => ((position - 1) % 3) + 1;

const arrowSize = 48;

/** Shows whose nature beats whose: a mark at each own hero, and an arrow that goes from column to column. */
export class HeroRestriction {
  /** Middle of the strip between the two sides. */
  y = 0;
  private isStart = false;
  private currPos = 1;
  private readonly images = [new Image(), new Image()] as const;

  constructor(
    arrowGroup: Group,
    private readonly own: Side,
    private readonly enemy: Side,
  ) {
    for (const image of this.images) arrowGroup.add(assign(image, { visible: false, anchorX: '50%' }));
  }

  /** The arrows only play from then on. */
  setIsStart(isStart: boolean): void {
    this.isStart = isStart;
  }

  /** Marks all own heroes anew, and plays the arrows from a position on. */
  play(start: number): void {
    for (const position of positions) this.own.standAt(position)?.plate.setKeZhiState(this.counterAt(position));
    if (!this.isStart) return;
    this.stop();
    const position = positions.map((step) => ((start + step - 2) % 6) + 1).find((at) => this.counterAt(at) !== 0);
    if (!position) return;
    this.currPos = position;
    const [first, second] = this.images;
    const wins = this.counterAt(position) === 1;
    // Two natures may beat each other.
    const isMutual = wins && this.counterAt(position, true) === 1;
    const aside = isMutual ? arrowSize / 2 : 0;
    this.shoot(first, position, wins, -aside).call(() => this.play(position + 1));
    if (isMutual) this.shoot(second, position, false, aside);
  }

  playAgain(): void {
    this.play(this.currPos);
  }

  stop(): void {
    for (const image of this.images) {
      Tween.remove(image);
      image.visible = false;
    }
  }

  close(): void {
    this.stop();
    this.isStart = false;
  }

  private counterAt(position: number, ofEnemy = false): KeZhiState {
    const [own, enemy] = [this.own.natureAt(position), this.enemy.natureAt(facing(position))];
    if (!own || !enemy) return 0;
    return ofEnemy ? HeroUtils.getRestriction(enemy, own) : HeroUtils.getRestriction(own, enemy);
  }

  /** The arrow grows from the side that strikes. */
  private shoot(image: Image, position: number, wins: boolean, aside: number): Tween {
    const x = this.own.pointAt(position).x + aside;
    const look = wins
      ? ({ source: 'battle/column-wins', anchorY: '100%', y: this.y + arrowSize / 2 } as const)
      : ({ source: 'battle/column-loses', anchorY: 0, y: this.y - arrowSize / 2 } as const);
    assign(image, look, { x, scaleY: 0.12, alpha: 1, visible: true });
    return Tween.get(image).to({ scaleY: 1 }, 630).wait(200).to({ alpha: 0 }, 380).wait(1000);
  }
}
