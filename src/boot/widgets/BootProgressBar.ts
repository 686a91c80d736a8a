import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { BootBitmap } from './BootBitmap.ts';

interface BarLooks {
  readonly w: number;
  readonly h: number;
  /** Track and fill: names and sizes of their pictures. */
  readonly bgStr: string;
  readonly bgW: number;
  readonly bgH: number;
  readonly thumbStr: string;
  readonly thumbW: number;
  readonly thumbH: number;
}

/** Uncovers its fill from the left. */
export class BootProgressBar extends Group {
  minimum = 0;
  maximum = 100;
  private at = 0;
  private fillWidth = 0;
  private readonly track = this.add(new BootBitmap());
  private readonly window = this.add(assign(new Group(), { clip: true }));
  private readonly fill = this.window.add(new BootBitmap());

  initData({ w, h, bgStr, bgW, bgH, thumbStr, thumbW, thumbH }: BarLooks): void {
    this.width = w;
    this.height = h;
    this.fillWidth = thumbW;
    assign(this.track, { source: bgStr, width: bgW, height: bgH, centerX: 0, centerY: 0 });
    assign(this.window, { width: thumbW, height: thumbH, left: (w - thumbW) / 2, centerY: 0 });
    assign(this.fill, { source: thumbStr, width: thumbW, height: thumbH });
  }

  get value(): number {
    return this.at;
  }
  set value(value: number) {
    this.at = value;
    this.window.width = (value / (this.maximum - this.minimum)) * this.fillWidth;
  }
}
