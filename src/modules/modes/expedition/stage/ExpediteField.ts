import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import type { Plane } from '#engine/display/Plane.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { modelOn } from '#modules/fight/fight/effects/FightSubSkill.ts';
import { Action, FightInfluence } from '#modules/fight/fight/FightConst.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { SkillConfig } from '#modules/hero/hero/skills/SkillConfig.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { General, Soldier } from './General.ts';

/** Where the lord's general is: as he comes, at rest, as he strikes, and as he goes on to the next stage. */
export const spots = {
  start: { x: -120, y: 604 },
  rest: { x: 50, y: 496 },
  attack: { x: 100, y: 465 },
  onward: { x: 240, y: 371 },
} as const;
const enemySpot: Point = { x: 160, y: 430 };
const ringSpot: Point = { x: 225, y: 465 };

/** The first soldier of each row; the others follow to the right and down. */
const rows: readonly Point[] = [
  { x: 90, y: 305 },
  { x: 70, y: 317 },
  { x: 266, y: 393 },
  { x: 246, y: 405 },
];
const [perRow, right, down] = [6, 22, 11];

const ownHero = 20007;
/** Rows of the table of effects. */
const blows = [10191, 10192] as const;

/** The figures of a stage: the lord's general, the enemy with his soldiers, and the ring that marks him. */
export class ExpediteField {
  private own: General | undefined;
  private enemy: General | undefined;
  private soldiers: readonly Soldier[] = [];
  private ring: Image | undefined;

  constructor(
    private readonly layer: Plane,
    private readonly challenge: () => unknown,
  ) {}

  /** The enemy and his men stand there anew. */
  placeEnemy(hero: number | undefined, kind: number): void {
    this.clearEnemy();
    this.soldiers = rows.flatMap(({ x, y }) =>
      Array.from({ length: perRow }, (_, at) =>
        this.layer.add(assign(new Soldier(kind), { x: x + at * right, y: y + at * down })),
      ),
    );
    this.ring = this.layer.add(
      assign(new Image('v1_img_jsd_red_png'), { anchorX: '50%', anchorY: '50%', ...ringSpot } as const),
    );
    const look = HeroConfig.getHeroAnim(hero ?? 0) ?? NpcConfig.getNpcAnim(hero ?? 0);
    this.enemy = this.layer.add(assign(new General(look, FightInfluence.RU), enemySpot));
    this.enemy.tapArea.on('tap', this.challenge);
    // The lord's general stands before all of them.
    if (this.own) this.layer.add(this.own);
  }

  /** The enemy is the one to fight. */
  markEnemy(isMarked: boolean): void {
    if (this.ring) this.ring.visible = isMarked;
  }

  placeOwn(at: Point): General {
    this.own ??= this.layer.add(new General(HeroConfig.getHeroAnim(ownHero), FightInfluence.LD));
    Tween.remove(this.own);
    assign(this.own, { x: at.x, y: at.y });
    this.own.stand();
    return this.own;
  }

  /** The general strikes twice. `struck` is called as the enemy is hurt, `fallen` when he lies on the ground. */
  playVictory(struck: () => unknown, fallen: () => unknown): void {
    const own = this.placeOwn(spots.attack);
    const { enemy, soldiers } = this;
    if (!enemy) return;
    own.play(Action.AngerA, () => {
      this.showBlows();
      own.play(Action.AngerB, () => {
        own.stand();
        struck();
        enemy.play(Action.HurtM, () => {
          for (const soldier of soldiers) soldier.fall();
          enemy.fall(fallen);
        });
      });
    });
  }

  private showBlows(): void {
    for (const id of blows) {
      const row = SkillConfig.getSubSkill(id);
      const effect = row && modelOn(FightInfluence.RU, row);
      const scale = { scaleX: effect?.scale || 1, scaleY: effect?.scale || 1 };
      if (effect) App.SkeletonUtils?.addUIEffect(this.layer, effect.model, ringSpot.x, ringSpot.y, 1, scale);
    }
  }

  private clearEnemy(): void {
    for (const part of [...this.soldiers, this.enemy, this.ring]) part?.destroy();
    this.soldiers = [];
  }
}
