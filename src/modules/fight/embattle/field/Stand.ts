import { FunctionID } from '#boot/platform/FunctionID.ts';
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Plane } from '#engine/display/Plane.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { FightInfluence } from '../../fight/FightConst.ts';
import { figureScale, heroShadow } from '../../fight/figure/looks.ts';
import { FightHeroIcon } from '../../fight/hud/FightHeroIcon.ts';
import { EmbattleHeroAnim } from './EmbattleHeroAnim.ts';
import { HeroPlate } from './HeroPlate.ts';

/** Who stands on a position. */
export interface Unit {
  /** A hero, or with `isNpc` a monster. */
  readonly id: number;
  readonly isNpc?: boolean;
  readonly wing?: number | undefined;
  readonly level: number;
  readonly troops: number;
  /** The end of his bar, where that is not `troops`. */
  readonly most?: number;
  readonly isBeaten?: boolean;
  readonly isLarge?: boolean;
  /** His soldiers never talk. */
  readonly isSilent?: boolean;
}

const middle = { anchorX: '50%', anchorY: '50%' } as const;
/** How high a figure of size 1 is, and how far his plate reaches below his feet. */
const [tall, below] = [124, 46];

/** A figure with its shadow. Its point is the figure's feet; its plate lies above all figures, and goes where it goes. */
export class Stand extends Group {
  unit: Unit | undefined;
  nature: number | undefined;
  /** The `y` of its position. Reading `y` itself would arrange the whole screen for each figure that is added. */
  depth = 0;
  private readonly body = this.add(new Plane());
  private readonly figure = new EmbattleHeroAnim();
  /** Some channels show a small head in the place of the plate. */
  readonly plate = platform.enableFunc(FunctionID.H5_HERO_MODEL) ? new FightHeroIcon() : new HeroPlate();
  private readonly killedImg = this.add(assign(new Image('v1_btn_siwang_png'), middle));
  /** The only part that takes touches. */
  readonly touchArea = assign(new Group(), { width: 140, anchorX: '50%', touchEnabled: true } as const);

  constructor(
    private readonly side: FightInfluence,
    plates: Group,
  ) {
    super();
    this.width = this.height = 0;
    this.inLayout = false;
    for (const part of [heroShadow(), this.figure]) this.body.add(part);
    for (const part of [this.body, this.killedImg]) part.touchEnabled = false;
    this.body.touchChildren = false;
    plates.add(assign(this.plate, { inLayout: false, touchEnabled: false, touchChildren: false }));
    if (side === FightInfluence.LD) this.add(this.touchArea);
  }

  override get x(): number {
    return super.x;
  }
  override set x(x: number) {
    super.x = x;
    this.plate.x = x - (this.plate instanceof FightHeroIcon ? 96 : 78);
  }

  override get y(): number {
    return super.y;
  }
  override set y(y: number) {
    super.y = y;
    this.plate.y = y + (this.plate instanceof FightHeroIcon ? 32 : 6);
  }

  /** As large as the rows leave room for. */
  set size(size: number) {
    this.body.scale = (size * 0.82) / figureScale;
    this.killedImg.y = -tall * size * 0.5;
    assign(this.touchArea, { y: -tall * size, height: tall * size + below });
  }

  /** Where a bubble of speech ends. */
  get headY(): number {
    return this.depth - this.body.scale * 90;
  }

  show(unit: Unit | undefined): void {
    this.unit = unit;
    this.visible = this.plate.visible = unit !== undefined;
    if (!unit) return;
    const { side, plate } = this;
    const { id, isNpc = false, wing, level, troops, most = troops, isBeaten = false, isLarge = false } = unit;
    this.nature = (isNpc ? NpcConfig.getMonster(id) : HeroConfig.getInfo(id))?.nature;
    if (isNpc) this.figure.initAnimByMonster(id, isBeaten, side, isLarge, wing);
    else this.figure.initAnimByHeroId(id, side, isBeaten, wing);
    if (plate instanceof FightHeroIcon) plate.initData(id, isNpc, troops, most, side);
    else plate.initData(level, troops, most, side, this.nature ?? 0);
    this.figure.grey = plate.grey = isBeaten;
    this.killedImg.visible = isBeaten;
  }

  override destroy(): void {
    this.figure.release();
    this.plate.destroy();
    super.destroy();
  }
}
