import { assign } from '#engine/assign.ts';
import type { Strip } from '#engine/display/Strip.ts';
import type { Point, Rect } from '#framework/kit/MathUtils.ts';
import { arrowStep } from '../../../armies/ArrowLine.ts';
import type { WorldModel } from '../../../main/WorldModel.ts';
import { WorldConfig } from '../../WorldConfig.ts';
import { crosses } from '../geometry.ts';
import type { IdleList } from '../IdleList.ts';

const seen = { from: 0, to: 0 };

/** A line of flowing arrows. However long it is, only the piece in view is drawn, and it holds an image only then. */
export abstract class LineBase {
  protected lineImg: Strip | undefined;
  private startPos: Point = { x: 0, y: 0 };
  private endPos = this.startPos;
  private lineImgStr = '';
  private alpha = 1;
  private length = 0;
  private radian = 0;
  /** A step of one pixel along it. */
  private ahead = this.startPos;
  /** The length of its image, and how far from the start that begins. */
  private lineDistance = 0;
  private pinnedAt = 0;

  constructor(
    readonly id: number,
    private readonly images: IdleList<Strip>,
  ) {}

  /** Called when the line's record has changed, and in every frame. Both give false if the model no longer has it. */
  abstract reloadData(model: WorldModel): boolean;
  abstract update(model: WorldModel): boolean;

  protected span(start: Point, end: Point, source: string, alpha = 1): void {
    this.startPos = start;
    this.endPos = end;
    this.lineImgStr = source;
    this.alpha = alpha;
    this.length = Math.hypot(end.x - start.x, end.y - start.y);
    this.radian = Math.atan2(end.y - start.y, end.x - start.x);
    this.ahead = { x: Math.cos(this.radian), y: Math.sin(this.radian) };
    this.onResize();
  }

  onResize(): void {
    this.lineDistance = arrowStep * Math.ceil(Math.min(this.length, WorldConfig.LINE_LENGTH_MAX) / arrowStep);
    this.dress();
  }

  getLineIsHide(): boolean {
    return this.lineImg === undefined;
  }

  updateLineVisible(view: Rect): void {
    if (!crosses(this.startPos, this.endPos, view, seen)) this.lineHide();
    else if (seen.from === 0) this.lineShow(0);
    else if (seen.to === 1) this.lineShow(this.length - this.lineDistance);
    // A whole number of arrows from the start, so that they do not slide with the view.
    else this.lineShow(arrowStep * Math.floor((seen.from * this.length) / arrowStep));
  }

  lineHide(): void {
    if (this.lineImg) this.images.push(this.lineImg);
    this.lineImg = undefined;
  }

  private lineShow(pinnedAt: number): void {
    if (this.lineImg && pinnedAt === this.pinnedAt) return;
    this.pinnedAt = pinnedAt;
    if (this.lineImg) this.place();
    else {
      this.lineImg = this.images.pop();
      this.dress();
    }
  }

  private dress(): void {
    if (!this.lineImg) return;
    const { lineImgStr: source, lineDistance: width, alpha } = this;
    assign(this.lineImg, { source, width, alpha, rotation: (this.radian * 180) / Math.PI });
    this.place();
  }

  private place(): void {
    if (!this.lineImg) return;
    const { startPos, ahead, pinnedAt } = this;
    this.lineImg.standAt(startPos.x + pinnedAt * ahead.x, startPos.y + pinnedAt * ahead.y);
  }
}
