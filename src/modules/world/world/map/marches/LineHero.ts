import { clock } from '#engine/clock.ts';
import type { TouchEvent } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import type { MovieClipEx } from '#framework/animation/MovieClipEx.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { distanceOf, headingOf, marchSheet } from '../../../armies/headings.ts';
import type { WarLineHeroHead } from '../../../armies/WarLineHeroHead.ts';
import type { TaskMovePush } from '../../records/TaskMovePush.ts';
import { WorldConst } from '../../WorldConst.ts';
import { LineType } from '../../WorldEnums.ts';
import type { IdleList } from '../IdleList.ts';
import { wayOf } from './marchRules.ts';

/** Where columns get their parts, and whom they tell of a tap on a figure, with its map position. */
export interface Barracks {
  readonly clips: IdleList<MovieClipEx>;
  readonly heads: IdleList<WarLineHeroHead>;
  readonly tapped: (march: number, x: number, y: number) => void;
}

const figureScale = 1.5;
const headAbove = 80;
/** Milliseconds after which it asks again whether a watchtower shoots at it. */
const arrowPause = 200;

/** The column of one march: the hero, a figure for each kind of troops, and the lords' portraits. It has them only in view. */
export class LineHero {
  private readonly point = { x: 0, y: 0 };
  /** Where its figures were put last. */
  private readonly drawn = { x: Number.NaN, y: Number.NaN };
  /** Its direction in degrees, and as a step of one pixel. */
  private angle = Number.NaN;
  private readonly ahead = { x: 0, y: 0 };
  /** The hero first. */
  private readonly mcList: MovieClipEx[] = [];
  private head: WarLineHeroHead | undefined;
  private reqArrowTimer = Number.NEGATIVE_INFINITY;

  constructor(
    readonly id: number,
    private readonly barracks: Barracks,
  ) {}

  reloadData(march: TaskMovePush): void {
    const [from, to] = wayOf(march);
    const radian = Math.atan2(to.y - from.y, to.x - from.x);
    const angle = App.MathUtils.getAngleIn360(App.MathUtils.getAngle(radian));
    if (angle === this.angle) return;
    this.angle = angle;
    Object.assign(this.ahead, { x: Math.cos(radian), y: Math.sin(radian) });
    this.heroHide();
  }

  /** Every frame. */
  update(march: TaskMovePush, view: Rect, isFighting: boolean): void {
    march.getMovePos(this.point);
    if (App.MathUtils.rectContainsPoint(view, this.point) && !isFighting) this.heroShow(march);
    else this.heroHide();
  }

  heroHide(): void {
    if (this.mcList.length === 0) return;
    for (const clip of this.mcList.splice(0)) {
      clip.off('tap', this.onClickMc, this);
      clip.release();
      this.barracks.clips.push(clip);
    }
    this.hideHead();
  }

  private heroShow(march: TaskMovePush): void {
    const { mcList, point, drawn, ahead } = this;
    const isNew = mcList.length === 0;
    if (isNew) this.makeFigures(march);
    if (isNew || point.x !== drawn.x || point.y !== drawn.y) {
      for (let place = 0; place < mcList.length; place++)
        mcList[place].setPosition(point.x - ahead.x * distanceOf(place), point.y - ahead.y * distanceOf(place));
      drawn.x = point.x;
      drawn.y = point.y;
    }

    if (march.getHeadList().length > 0) {
      this.head ??= this.barracks.heads.pop();
      this.head.initData(march.getHeadList());
      this.head.standAt(point.x, point.y - headAbove);
    } else this.hideHead();

    if (clock.now() - this.reqArrowTimer < arrowPause) return;
    this.reqArrowTimer = clock.now();
    App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.WORLD_BARTIZAN_ARROW, this.id);
  }

  private hideHead(): void {
    if (!this.head) return;
    this.head.release();
    this.barracks.heads.push(this.head);
    this.head = undefined;
  }

  private makeFigures(march: TaskMovePush): void {
    const { lineDir, isMirrored } = headingOf(this.angle);
    const column = [...(['hero', ...march.troopsTypes] as const).entries()];
    const isHeroOnTop = App.MathUtils.getAngleIn360(this.angle - 180) <= 180;
    for (const [place, kind] of isHeroOnTop ? column.reverse() : column) {
      const clip = this.barracks.clips.pop();
      const run = () => clip.gotoAction('run');
      clip.initMc(marchSheet(kind, lineDir, march.getLineType() !== LineType.RED), run);
      clip.setScale(figureScale);
      clip.setFilpX(isMirrored);
      clip.on('tap', this.onClickMc, this);
      this.mcList[place] = clip;
    }
  }

  private onClickMc({ target }: TouchEvent): void {
    this.barracks.tapped(this.id, target.x, target.y);
  }
}
