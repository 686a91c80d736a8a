import { beatWithin } from '#engine/animation/running.ts';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import type { Group } from '#engine/display/Group.ts';
import { type TouchEvent, toLocal } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { Point, Rect } from '#framework/kit/MathUtils.ts';
import { Column, stride } from '../../../armies/Column.ts';
import { distanceOf, headingOf, marchSheet } from '../../../armies/headings.ts';
import type { WarLineHeroHead } from '../../../armies/WarLineHeroHead.ts';
import type { TaskMovePush } from '../../records/TaskMovePush.ts';
import { WorldConst } from '../../WorldConst.ts';
import { LineType } from '../../WorldEnums.ts';
import type { IdleList } from '../IdleList.ts';
import { wayOf } from './marchRules.ts';

/** Where columns stand and get their portraits, and whom they tell of a tap on a figure: where that stands on the map, and where the finger is. */
export interface Barracks {
  readonly figures: Group;
  readonly heads: IdleList<WarLineHeroHead>;
  readonly tapped: (march: number, feet: Point, finger: Point) => void;
}

const figureScale = 1.5;
/** How far above his feet the middle of a figure is, on the map. */
const waist = 30;
const headAbove = 80;
/** From the line of a march that leads straight up or down to its troops. */
const besideWay = 26;
/** Milliseconds after which it asks again whether a watchtower shoots at it. */
const arrowPause = 200;

/** The column of one march: the hero, a figure for each kind of troops, and the lords' portraits. It has them only in view. */
export class LineHero {
  private readonly point = { x: 0, y: 0 };
  /** The time until which the hero stays where he is. */
  private restsUntil = 0;
  /** Where its parts were put last, and the portraits that they show: absent while it is not on the map. */
  private readonly drawn: { x: number; y: number; heads?: readonly string[] | undefined } = { x: 0, y: 0 };
  /** Its direction in degrees, and as a step of one pixel. */
  private angle = Number.NaN;
  private readonly ahead = { x: 0, y: 0 };
  /** Made when it first comes into view; on the map only while it is there. */
  private column: Column | undefined;
  /** Clips and number of its figures, the hero first. */
  private clips: readonly string[] = [];
  private head: WarLineHeroHead | undefined;
  private reqArrowTimer = Number.NEGATIVE_INFINITY;

  constructor(
    readonly id: number,
    private readonly barracks: Barracks,
  ) {}

  reloadData(march: TaskMovePush): void {
    this.restsUntil = 0;
    const [from, to] = wayOf(march);
    const radian = Math.atan2(to.y - from.y, to.x - from.x);
    const angle = App.MathUtils.getAngleIn360(App.MathUtils.getAngle(radian));
    if (angle === this.angle) return;
    this.angle = angle;
    assign(this.ahead, { x: Math.cos(radian), y: Math.sin(radian) });
    this.release();
  }

  /** Asked in every frame, for dozens of marches: whether it looks as it should, and need not move on yet. */
  isAtRest(view: Rect): boolean {
    const isShown = this.drawn.heads !== undefined;
    return clock.now() < this.restsUntil && App.MathUtils.rectContainsPoint(view, this.point) === isShown;
  }

  update(march: TaskMovePush, view: Rect, isFighting: boolean): void {
    march.getMovePos(this.point);
    if (App.MathUtils.rectContainsPoint(view, this.point) && !isFighting) this.heroShow(march);
    else this.heroHide();
    // Most are slow: they move on when all figures take a step, and between two steps nothing is drawn anew.
    this.restsUntil = march.getSpeed() * stride <= 1 ? beatWithin(stride, stride) : 0;
  }

  heroHide(): void {
    if (!this.drawn.heads) return;
    this.drawn.heads = undefined;
    this.column?.removeFromParent();
    this.hideHead();
  }

  release(): void {
    this.heroHide();
    this.column?.destroy();
    this.column = undefined;
    this.clips = [];
  }

  private heroShow(march: TaskMovePush): void {
    const { point, drawn } = this;
    const heads = march.getHeadList();
    if (!drawn.heads) this.lineUp(march);
    if (heads !== drawn.heads || point.x !== drawn.x || point.y !== drawn.y) this.place(heads);
    this.head?.countTo(march.getIsMeJoin() ? march.countdown : undefined);

    if (clock.now() - this.reqArrowTimer < arrowPause) return;
    this.reqArrowTimer = clock.now();
    App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.WORLD_BARTIZAN_ARROW, this.id);
  }

  private place(heads: readonly string[]): void {
    const { x, y } = this.point;
    assign(this.drawn, { x, y, heads });
    this.column?.standAt(x, y);
    if (heads.length > 0) {
      this.head ??= this.barracks.heads.pop();
      this.head.initData(heads);
      this.head.standAt(x, y - headAbove);
    } else this.hideHead();
  }

  private hideHead(): void {
    if (!this.head) return;
    this.head.release();
    this.barracks.heads.push(this.head);
    this.head = undefined;
  }

  /** Brings the column onto the map. Its figures are chosen anew only if they would look different. */
  private lineUp(march: TaskMovePush): void {
    const { lineDir, isMirrored } = headingOf(this.angle);
    const isOwn = march.getLineType() !== LineType.RED;
    const clips = (['hero', ...march.troopsTypes] as const).map((kind) => marchSheet(kind, lineDir, isOwn));
    this.column ??= new Column().on('tap', this.onClickMc, this);
    const { column } = this;
    if (String(clips) !== String(this.clips)) {
      this.clips = clips;
      column.scaleX = isMirrored ? -figureScale : figureScale;
      column.scaleY = figureScale;
      const walkers = this.figures().map(({ clip, x, y }) => ({ clip, x: x / column.scaleX, y: y / figureScale }));
      const isHeroOnTop = App.MathUtils.getAngleIn360(this.angle - 180) <= 180;
      column.muster(isHeroOnTop ? walkers.reverse() : walkers);
    }
    this.barracks.figures.add(column);
  }

  /** The figures and their places, seen from the hero. The steeper the way, the further they walk beside each other: else one would stand on the next one's head. */
  private figures(): (Point & { clip: string })[] {
    const { x, y } = this.ahead;
    return this.clips.map((clip, at) => {
      const aside = at === 0 ? 0 : (at % 2 ? besideWay : -besideWay) * y * y;
      return { clip, x: -x * distanceOf(at) - y * aside, y: -y * distanceOf(at) + x * aside };
    });
  }

  /** The figure is the one whose middle is nearest to the finger. */
  private onClickMc({ stageX, stageY }: TouchEvent): void {
    const finger = toLocal(this.barracks.figures, stageX, stageY);
    const { x, y } = this.point;
    const feet = this.figures().map((place) => ({ x: x + place.x, y: y + place.y }));
    const offBy = (foot: Point) => Math.hypot(finger.x - foot.x, finger.y + waist - foot.y);
    const [nearest] = feet.sort((one, other) => offBy(one) - offBy(other));
    if (nearest) this.barracks.tapped(this.id, nearest, finger);
  }
}
