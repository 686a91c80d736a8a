import { Emitter } from '#engine/Emitter.ts';
import { Log } from '#engine/Log.ts';
import { App } from '#framework/App.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { ObjectPool } from '#framework/kit/ObjectPool.ts';
import { spriteOf } from '../mapObjects.ts';
import { worldModel } from '../neighbours.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import type { DotBase } from '../sprites/DotBase.ts';
import { DotMineShow } from '../sprites/mines.ts';
import { WorldUI } from '../WorldEnums.ts';
import { withRim } from './geometry.ts';
import type { MapGroups } from './MapGroups.ts';
import { MapPieces } from './MapPieces.ts';

/** One object that can't be drawn must not empty the map. */
function guarded(sprite: DotBase, draw: () => void): void {
  try {
    draw();
  } catch (error) {
    Log.error(`The map could not draw the object at ${sprite.dotKey}:`, error);
  }
}

const redraw = (sprite: DotBase): void => guarded(sprite, () => sprite.updateView());

/** The sprites of the objects near the view. It tells of each that has come, and of each that is about to go. */
export class MapSprites extends Emitter<{ shown: DotBase; leaving: DotBase }> {
  /** Sprites by the keys of their objects' start tiles. */
  private readonly dots = new Map<number, DotBase>();
  /** One picture for the four places of a resource site. */
  private readonly mineShowDots = new Map<number, DotMineShow>();
  private readonly pieces: MapPieces;

  /** @param area what is drawn; the camera keeps it up to date */
  constructor(
    private readonly groups: MapGroups,
    private readonly area: Rect,
  ) {
    super();
    this.pieces = new MapPieces(groups);
  }

  getDotBase(key: number, kind: ViewDotType): DotBase | undefined {
    const sprite = this.dots.get(key);
    return sprite?.dotType === kind ? sprite : undefined;
  }

  getDotsByType(kind: ViewDotType): DotBase[] {
    return [...this.dots.values()].filter(({ dotType }) => dotType === kind).sort((a, b) => a.dotKey - b.dotKey);
  }

  /** Drops what is far off, and adds what has come into the area. */
  cull(): void {
    const kept = withRim(this.area);
    for (const [key, sprite] of this.dots) if (!this.isNear(sprite.getViewDotMsg(), kept)) this.delDot(key);
    const known = this.dots.size;
    for (const dot of worldModel().getViewDotMsgs().values())
      if (this.isNear(dot) && !this.dots.has(dot.startDotKey)) this.addDot(dot);
    this.updateMineShowDots();
    if (this.dots.size > known) this.sort();
  }

  /** Draws all objects anew: any record may have changed. */
  updateDots(): void {
    for (const sprite of [...this.dots.values(), ...this.mineShowDots.values()]) redraw(sprite);
    this.cull();
  }

  /** Draws one object that has come, changed or gone. */
  updateDot(key: number): void {
    const dot = worldModel().getViewDotMsgByStartDotKey(key);
    const sprite = dot && this.getDotBase(key, dot.t);
    if (sprite) redraw(sprite);
    else {
      this.delDot(key);
      if (dot && this.isNear(dot)) this.addDot(dot);
    }
    this.updateMineShowDots();
    this.mineShowDots.forEach(redraw);
    this.sort();
  }

  refreshCurrDotSysCitys(): void {
    this.getDotsByType(ViewDotType.systemCity).forEach(redraw);
  }

  /** What stands nearer covers what stands behind. */
  sort(): void {
    this.groups.unit.sortByDepth(({ y }) => y);
  }

  release(): void {
    for (const key of this.dots.keys()) this.delDot(key);
    for (const key of this.mineShowDots.keys()) this.delMineShowDot(key);
    this.pieces.clear();
    for (const pool of Object.values(WorldUI)) ObjectPool.clearClass(pool);
  }

  private isNear(dot: ViewDotMsg | undefined, area = this.area): boolean {
    return !!dot && App.MathUtils.rectIntersectsRect(dot.getViewRect(), area);
  }

  private addDot(dot: ViewDotMsg): void {
    const pool = spriteOf(dot.t);
    if (!pool) return;
    const sprite = ObjectPool.pop<DotBase>(pool);
    this.dots.set(dot.getStartDotKey(), sprite);
    guarded(sprite, () => sprite.initData(this.pieces, dot));
    if (dot.t === ViewDotType.mine) this.addMineShowBySub(dot);
    this.emit('shown', sprite);
  }

  private delDot(key: number): void {
    const sprite = this.dots.get(key);
    if (!sprite) return;
    this.emit('leaving', sprite);
    this.dots.delete(key);
    sprite.release();
    ObjectPool.push(sprite);
  }

  private addMineShowBySub(place: ViewDotMsg): void {
    if (this.mineShowDots.has(place.getMineShowStartDotKey())) return;
    const site = ObjectPool.pop(DotMineShow);
    this.mineShowDots.set(place.getMineShowStartDotKey(), site);
    site.setMineShowDotKeys(place.getMineShowDotKeys());
    guarded(site, () => site.initData(this.pieces, place));
  }

  /** A site's picture stays as long as one of its places is drawn. */
  private updateMineShowDots(): void {
    for (const [key, site] of this.mineShowDots) {
      if (!site.mineDotKeys.some((place) => this.getDotBase(place, ViewDotType.mine))) this.delMineShowDot(key);
    }
  }

  private delMineShowDot(key: number): void {
    const site = this.mineShowDots.get(key);
    if (!site) return;
    this.mineShowDots.delete(key);
    site.release();
    ObjectPool.push(site);
  }
}
