import { Arrows } from '../../../armies/ArrowLine.ts';
import { worldModel } from '../../neighbours.ts';
import { LineType } from '../../WorldEnums.ts';
import { LineBase } from './LineBase.ts';
import { isFighting, wayOf } from './marchRules.ts';

const arrows: Readonly<Record<LineType, string>> = {
  [LineType.Green]: Arrows.green,
  [LineType.RED]: Arrows.red,
  [LineType.BLUE]: Arrows.blue,
  [LineType.GRAY]: Arrows.grey,
};

/** The way of a march. */
export class Line extends LineBase {
  get isKnown(): boolean {
    return worldModel().getTaskMovePush(this.id) !== undefined;
  }

  reloadData(): void {
    const march = worldModel().getTaskMovePush(this.id);
    if (march) this.span(...wayOf(march), arrows[march.getLineType()]);
  }

  override update(): void {
    super.update();
    const march = this.lineImg && worldModel().getTaskMovePush(this.id);
    if (this.lineImg && march) this.lineImg.visible = !isFighting(march);
  }
}

/** A pale line that stands between two objects, without an army. */
export class LineRed extends LineBase {
  get isKnown(): boolean {
    return worldModel().getRedLinePush(this.id) !== undefined;
  }

  reloadData(): void {
    const line = worldModel().getRedLinePush(this.id);
    if (line) this.span(line.startMapPos, line.endMapPos, arrows[line.getLineType()], 0.5);
  }
}
