import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import type { KeZhiState } from '../../fight/hud/EmbattleHeroInfo.ts';
import { positions } from '../data/lineUps.ts';
import { pointAt } from './places.ts';
import type { Side } from './Side.ts';

/** Each own position faces the enemy of the front row in its column. */
const facing = (position: number): number => ((position - 1) % 3) + 1;

const arrows = {
  own: { front: 'plix_tx_jmtx_bzjtdh_jt_01_png', back: 'plix_tx_jmtx_bzjtdh_jt_03_png' },
  enemy: { front: 'plix_tx_jmtx_bzjtdh_jt_02_png', back: 'plix_tx_jmtx_bzjtdh_jt_04_png' },
} as const;

/** Shows whose nature beats whose: a mark over each own hero, and an arrow that goes from column to column. */
export class HeroRestriction {
  private isStart = false;
  private currPos = 1;
  private readonly images = [new Image(), new Image()] as const;

  constructor(
    arrowGroup: Group,
    private readonly own: Side,
    private readonly enemy: Side,
  ) {
    for (const image of this.images) arrowGroup.add(assign(image, { visible: false }));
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
    const isStronger = this.counterAt(position) === 1;
    this.shoot(first, position, isStronger, isStronger ? arrows.own : arrows.enemy).call(() => this.play(position + 1));
    // Two natures may beat each other.
    if (isStronger && this.counterAt(position, true) === 1) this.shoot(second, position, false, arrows.own);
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

  private shoot(image: Image, position: number, isFromOwn: boolean, pictures: { front: string; back: string }): Tween {
    const look =
      position > 3
        ? { source: pictures.back, anchorX: 15, anchorY: 199 }
        : { source: pictures.front, anchorX: 16, anchorY: 87 };
    const from = isFromOwn
      ? pointAt(this.own.places, position, [82, 18])
      : pointAt(this.enemy.places, facing(position), [23, 60]);
    assign(image, look, from, { rotation: isFromOwn ? 52 : 232, scaleY: 0.12, alpha: 1, visible: true });
    return Tween.get(image).to({ scaleY: 1 }, 630).wait(200).to({ alpha: 0 }, 380).wait(1000);
  }
}
