import { FunctionID } from '#boot/platform/FunctionID.ts';
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { FightInfluence } from '../../fight/FightConst.ts';
import { heroShadow } from '../../fight/figure/looks.ts';
import { EmbattleHeroInfo } from '../../fight/hud/EmbattleHeroInfo.ts';
import { FightHeroIcon } from '../../fight/hud/FightHeroIcon.ts';
import { EmbattleHeroAnim } from './EmbattleHeroAnim.ts';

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

/** A figure with its shadow and its plate. Its point is the figure's feet. */
export class Stand extends Group {
  unit: Unit | undefined;
  nature: number | undefined;
  /** The `y` of its position. Reading `y` itself would arrange the whole screen for each figure that is added. */
  depth = 0;
  private readonly figure = new EmbattleHeroAnim();
  /** Some channels show a small head in the place of the plate. */
  readonly plate = platform.enableFunc(FunctionID.H5_HERO_MODEL) ? new FightHeroIcon() : new EmbattleHeroInfo();
  private readonly killedImg = assign(new Image('v1_btn_siwang_png'), { centerX: 0, y: 10 });
  /** The only part that takes touches. */
  readonly touchArea = assign(new Group(), { width: 60, height: 80, touchEnabled: true });

  constructor(private readonly side: FightInfluence) {
    super();
    this.width = 60;
    this.height = 80;
    this.anchorX = 30;
    this.anchorY = 60;
    this.inLayout = false;
    for (const part of [heroShadow(), this.figure]) this.add(assign(part, { x: 30, y: 60 }));
    for (const part of [this.plate, this.killedImg]) this.add(part);
    for (const part of this.children) {
      part.touchEnabled = false;
      if (part instanceof Group) part.touchChildren = false;
    }
    if (side === FightInfluence.LD) this.add(this.touchArea);
  }

  show(unit: Unit | undefined): void {
    this.unit = unit;
    this.visible = unit !== undefined;
    if (!unit) return;
    const { side, plate } = this;
    const { id, isNpc = false, wing, level, troops, most = troops, isBeaten = false, isLarge = false } = unit;
    this.nature = (isNpc ? NpcConfig.getMonster(id) : HeroConfig.getInfo(id))?.nature;
    if (isNpc) this.figure.initAnimByMonster(id, isBeaten, side, isLarge, wing);
    else this.figure.initAnimByHeroId(id, side, isBeaten, wing);
    const isHead = plate instanceof FightHeroIcon;
    if (isHead) plate.initData(id, isNpc, troops, most, side);
    else plate.initData(level, troops, most, side, this.nature ?? 0);
    assign(plate, { x: isHead ? -10 : -18, y: isLarge ? -72 : isHead ? -20 : -48, grey: isBeaten });
    this.figure.grey = isBeaten;
    this.killedImg.visible = isBeaten;
  }

  override destroy(): void {
    this.figure.release();
    super.destroy();
  }
}
