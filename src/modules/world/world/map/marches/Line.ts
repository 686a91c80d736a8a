import { Arrows } from '../../../armies/ArrowLine.ts';
import type { WorldModel } from '../../../main/WorldModel.ts';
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
  reloadData(model: WorldModel): boolean {
    const march = model.getTaskMovePush(this.id);
    if (march) this.span(...wayOf(march), arrows[march.getLineType()]);
    return !!march;
  }

  update(model: WorldModel): boolean {
    const march = model.getTaskMovePush(this.id);
    if (march && this.lineImg) this.lineImg.visible = !isFighting(march, model);
    return !!march;
  }
}

/** A pale line that stands between two objects, without an army. */
export class LineRed extends LineBase {
  reloadData(model: WorldModel): boolean {
    const line = model.getRedLinePush(this.id);
    if (line) this.span(line.startMapPos, line.endMapPos, arrows[line.getLineType()], 0.5);
    return !!line;
  }

  update(model: WorldModel): boolean {
    return !!model.getRedLinePush(this.id);
  }
}
