import type { Point } from '#framework/kit/MathUtils.ts';
import { isMe, isMyLeague } from '../neighbours.ts';
import { getMapPosByStartDotPos } from '../rules/tiles.ts';
import { LineType } from '../WorldEnums.ts';
import { copyOf } from './copyOf.ts';
import type { LineRecord } from './wire.ts';

/** A line that stands between two objects until the server takes it away. */
export class RedLinePush extends copyOf<LineRecord>() {
  startMapPos: Point = { x: 0, y: 0 };
  endMapPos: Point = this.startMapPos;

  constructor(record: LineRecord) {
    super();
    this.update(record);
  }

  update(record: LineRecord): void {
    this.copy(record);
    this.startMapPos = getMapPosByStartDotPos(this.sx, this.sy, this.st);
    this.endMapPos = getMapPosByStartDotPos(this.ex, this.ey, this.et);
  }

  getLineType = (): LineType => (isMe(this.i) || isMyLeague(this.tlid) ? LineType.BLUE : LineType.GRAY);
}
