import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { Plane } from '#engine/display/Plane.ts';
import type { Done } from '#framework/animation/EffectPlayer.ts';
import { FeatherConfig } from '#modules/equip/feather/FeatherConfig.ts';
import type { Figure } from '#modules/hero/hero/rows.ts';
import { Action, FightDir, FightInfluence } from '../FightConst.ts';
import { FightAnim } from './FightAnim.ts';
import { figureScale } from './looks.ts';

const { T, M, D } = FightDir;
const wingViews = {
  [FightInfluence.LD]: {
    [T]: { view: 'up', isAbove: true, isMirrored: false },
    [M]: { view: 'rightup', isAbove: true, isMirrored: false },
    [D]: { view: 'right', isAbove: false, isMirrored: false },
  },
  [FightInfluence.RU]: {
    [T]: { view: 'right', isAbove: false, isMirrored: true },
    [M]: { view: 'rightdown', isAbove: false, isMirrored: true },
    [D]: { view: 'down', isAbove: false, isMirrored: false },
  },
} as const;

/**
 * A hero or monster with its wings, wherever one stands: in a battle, in a formation, before a boss. Its point is its feet.
 * A still picture shows until the clip has loaded.
 *
 *     figure.initData({ ...HeroConfig.getHeroAnim(id), windId }, FightInfluence.LD);
 */
export class FightHeroAnim extends Plane {
  alive = true;
  private readonly body = this.add(assign(new Plane(), { scale: figureScale }));
  private readonly still = this.body.add(new Image());
  private readonly figure = this.body.add(new FightAnim());
  private readonly wing = this.body.add(new FightAnim());
  private side: FightInfluence = FightInfluence.LD;
  private heroDir: FightDir = M;
  /** Start of the names of the wing's clips; empty without wings. */
  private wingModel = '';
  private isShowWing = true;

  /** Shows another one, standing and facing `M`. */
  initData(look: Figure & { readonly windId?: number }, side: FightInfluence, onLoaded?: Done): void {
    const isLeft = side === FightInfluence.LD;
    const { anchorx: anchorX, anchory: anchorY } = look;
    this.side = side;
    this.heroDir = M;
    this.alive = true;
    this.alpha = 1;
    this.initWind(undefined);
    const source = isLeft ? look.standleft : look.standright;
    assign(this.still, { source, anchorX, anchorY, scaleX: isLeft ? 1 : -1, visible: true });
    this.figure.setFilpX(!isLeft);
    this.figure.setAnchor(anchorX, anchorY);
    const model = isLeft ? look.modelleft : look.modelright;
    if (!model) return;
    this.figure.initMc(model, () => {
      this.still.visible = false;
      // A clip shows nothing until it plays, and its owner may be in the middle of an attack.
      this.figure.gotoAction(Action.StandM);
      this.initWind(look.windId);
      onLoaded?.();
    });
  }

  /** Name of the clip that it shows or waits for. */
  get model(): string {
    return this.figure.getAnim();
  }

  get isLoaded(): boolean {
    return this.figure.getLoaded();
  }

  /** How far the action is, from 0 to 1. */
  get progress(): number {
    return this.figure.progress;
  }

  /** Shows the figure beside the point where it stands. */
  showAside(x: number, y: number): void {
    this.body.standAt(x / this.scale, y / this.scale);
  }

  /** Without a count it goes on for ever. While the clip is not loaded, an action ends at once. */
  gotoAction(action: Action, count?: number, callback?: Done, owner?: unknown, restart?: boolean): void {
    this.figure.gotoAction(action, count, callback, owner, restart);
  }

  /** Lies there, without having fallen. */
  showFallen(): void {
    this.figure.gotoAction(Action.Die, 1);
    this.figure.showEnd(Action.Die);
    this.setAlive(false);
  }

  initWind(wings: number | undefined): void {
    const row = wings === undefined ? undefined : FeatherConfig.getFeatherData(wings);
    this.wingModel = row?.model ?? '';
    this.wing.setAnchor(row?.anchorx, row?.anchory);
    this.showWing();
    this.turnWing();
  }

  /** The clip has an action for each facing; only the wings are turned. */
  setFaceDir(facing: FightDir): void {
    if (facing === this.heroDir) return;
    this.heroDir = facing;
    this.turnWing();
  }

  private turnWing(): void {
    if (!this.wingModel) return;
    const { wing } = this;
    const { view, isAbove, isMirrored } = wingViews[this.side][this.heroDir];
    wing.initMc(`${this.wingModel}_${view}`, () => wing.gotoAction(view, -1, undefined, undefined, true));
    wing.setFilpX(isMirrored);
    if (isAbove !== this.body.indexOf(wing) > 0) this.body.add(wing, isAbove ? undefined : 0);
  }

  setAlive(alive: boolean): void {
    this.alive = alive;
    this.showWing();
  }

  setIsShowWing(isShown: boolean): void {
    this.isShowWing = isShown;
    this.showWing();
  }

  private showWing(): void {
    this.wing.visible = this.wingModel !== '' && this.alive && this.isShowWing;
  }

  setScale(scale: number): void {
    this.scale = scale;
  }

  changeSpeedRate(rate: number): void {
    this.figure.changeSpeedRate(rate);
    this.wing.changeSpeedRate(rate);
  }

  pause(): void {
    this.figure.pause();
    this.wing.pause();
  }

  resume(): void {
    this.figure.resume();
    this.wing.resume();
  }

  /** Shows nothing, until `initData` is called again. */
  release(): void {
    for (const clip of [this.figure, this.wing]) {
      clip.release();
      clip.film = undefined;
    }
    this.still.source = '';
    this.initWind(undefined);
  }
}
