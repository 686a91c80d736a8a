import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Scroller } from '#engine/scroll/Scroller.ts';
import { Ease } from '#engine/tween/Ease.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import type { Point, Rect } from '#framework/kit/MathUtils.ts';
import { cityPlan } from '#modules/build/build/cityPlan.ts';
import { Ground } from './Ground.ts';

const most = 2;
const zoomTime = 200;
/** What the bars cover of the map: above, where a building would be hidden, and below; with the plates over the line of quests. */
const bars = { top: 100, bottom: 220, corners: 298 } as const;
/** How far the map can be scrolled past its lower edge: else the bars would hide the rings of the last buildings. */
const below = 143;
const [mapWidth = 0, mapHeight = 0] = cityPlan.size;

const within = (value: number, low: number, high: number): number => Math.max(low, Math.min(value, high));

/** What the player sees of the city: where the map is scrolled to, and how near it is. */
export class Camera {
  private readonly map: Group;
  private readonly ground: Ground;
  /** Size of the view, which is asked for in every frame of a drag. */
  private view = { width: 0, height: 0 };
  /** The point of the map that stays where it is on screen while the scale changes, and where that is. */
  private focus: { readonly on: Point; readonly at: Point; readonly clamps: boolean } | undefined;

  constructor(
    private readonly scroller: Scroller,
    floor: Group,
  ) {
    this.map = scroller.contents;
    this.ground = new Ground(floor);
    this.measure();
    const [x = 0, y = 0] = cityPlan.start;
    // In a wide window the same place is in the middle; in a low one the barracks, which he builds first, stay above the bars.
    const lowest = cityPlan.places.INFANTRY.plate[1] + bars.bottom + 30;
    this.place(x + (App.StageUtils.designWidth - scroller.width) / 2, Math.max(y, lowest - scroller.height), true);
    scroller.on('resize', this.resized, this);
    scroller.on('scroll', this.moved, this);
  }

  /** What was in the middle of the view stays there. */
  private resized(): void {
    const { scroller, view, scale } = this;
    const [x, y] = [(scroller.scrollX + view.width / 2) / scale, (scroller.scrollY + view.height / 2) / scale];
    this.measure();
    this.place(x * this.scale - scroller.width / 2, y * this.scale - scroller.height / 2, true);
  }

  private measure(): void {
    const { scroller } = this;
    this.view = { width: scroller.width, height: scroller.height };
    this.scale = Math.max(this.least, this.scale);
    this.fit();
  }

  /** The widest windows would show what lies beyond the map. */
  private get least(): number {
    return Math.max(1, this.view.width / mapWidth);
  }

  get scale(): number {
    return this.map.scale;
  }
  set scale(value: number) {
    const { map, focus } = this;
    const scale = within(value, this.least, most);
    map.scale = scale;
    if (focus) this.place(focus.on.x * scale - focus.at.x, focus.on.y * scale - focus.at.y, focus.clamps);
  }

  /** Lets the scroller know how large the map is by now. While it zooms nobody scrolls. */
  private fit(): void {
    const { map, scale } = this;
    assign(map, { width: mapWidth * scale, height: mapHeight * scale + below });
  }

  /** The farthest places to which it can be scrolled. */
  private get ends(): Point {
    const { view, scale } = this;
    return { x: mapWidth * scale - view.width, y: mapHeight * scale + below - view.height };
  }

  private place(x: number, y: number, clamps: boolean): void {
    const { scroller, ends } = this;
    scroller.scrollX = clamps ? Math.max(0, Math.min(x, ends.x)) : x;
    scroller.scrollY = clamps ? Math.max(0, Math.min(y, ends.y)) : y;
    this.moved();
  }

  /** Called in every frame of a drag. */
  private moved(): void {
    const { scroller, ends, ground } = this;
    const { scrollX: x, scrollY: y } = scroller;
    if (x < 0 || x > ends.x) ground.extend('sides');
    // Above the scroller the map shows, too.
    if (y < scroller.y) ground.extend('north');
    if (y > ends.y - below) ground.extend('south');
  }

  /** Beside the dialogs of a desktop the whole map is in view, so it never passes its ends. */
  private clamped(asked: boolean): boolean {
    return asked || App.StageUtils.isOverIpa;
  }

  /** Brings a part of the map into the middle, or its upper edge `top` units below that of the view. */
  moveTo({ x, y, width, height }: Rect, clamps = true, top = 0): void {
    const { scroller, scale } = this;
    scroller.stop();
    const across = (x + width / 2) * scale - scroller.width / 2;
    const down = top ? y * scale - top : (y + height / 2) * scale - scroller.height / 2;
    this.place(across, down, this.clamped(clamps));
  }

  /** Glides to a building whose ring would reach over the edges of the screen. */
  include(building: Rect, ring: Rect): void {
    const { scroller, scale } = this;
    const [left, top] = [ring.x * scale - scroller.scrollX, building.y * scale - scroller.scrollY];
    const bottom = (ring.y + ring.height) * scale - scroller.scrollY;
    const isAside = left < 0 || left + ring.width * scale > scroller.width;
    const lowest = scroller.height - bars.corners;
    const isCovered = top < bars.top || bottom > lowest;
    if (!isAside && !isCovered) return;
    const middle = (building.y + building.height / 2) * scale - scroller.height / 2;
    scroller.glideTo({
      ...(isAside && { x: (building.x + building.width / 2) * scale - scroller.width / 2 }),
      ...(isCovered && { y: Math.max(middle, (ring.y + ring.height) * scale - lowest) }),
    });
  }

  /** The middle of this part of the map stays where it is on screen. */
  zoom({ x, y, width, height }: Rect, scale: number, clamps = true, isAnimated = true): void {
    const { scroller } = this;
    this.stop();
    const on = { x: x + width / 2, y: y + height / 2 };
    const at = { x: on.x * this.scale - scroller.scrollX, y: on.y * this.scale - scroller.scrollY };
    this.focus = { on, at, clamps: this.clamped(clamps) };
    if (!isAnimated || scale === this.scale) {
      this.scale = scale;
      this.stop();
      return;
    }
    scroller.direction = 'none';
    Tween.get(this)
      .to({ scale }, zoomTime, Ease.quadOut)
      .call(() => this.stop());
  }

  /** Ends any movement where it is, and the player can scroll again. */
  stop(): void {
    Tween.remove(this);
    this.focus = undefined;
    this.fit();
    if (this.scroller.direction !== 'both') this.scroller.direction = 'both';
    this.scroller.stop();
  }

  /** Shows the city as the player finds it whenever he comes back. */
  reset(): void {
    this.stop();
    this.scale = this.least;
    this.fit();
    this.place(this.scroller.scrollX, this.scroller.scrollY, true);
  }
}
