import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Strip } from '#engine/display/Strip.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { worldModel } from '../../neighbours.ts';
import { WorldConfig } from '../../WorldConfig.ts';
import { IdleList } from '../IdleList.ts';
import { Line, LineRed } from './Line.ts';
import type { LineBase } from './LineBase.ts';
import { isDrawable } from './marchRules.ts';

type Lines = Map<number, LineBase>;

const newArrows = (): Strip => assign(new Strip(), { streams: true });

function drop(lines: Lines, line: LineBase): void {
  line.lineHide();
  lines.delete(line.id);
}

function update(lines: Lines): void {
  const model = worldModel();
  for (const line of lines.values()) if (!line.update(model)) drop(lines, line);
}

/** The lines of all marches, and the standing ones. */
export class WarLineLayer {
  private readonly lines: Lines = new Map();
  private readonly redLines: Lines = new Map();
  private readonly lineImgs: IdleList<Strip>;
  private viewRect: Rect | undefined;

  constructor(group: Group) {
    this.lineImgs = new IdleList(group, newArrows, { anchorY: 9 });
    WorldConfig.initLineLengthMax();
    for (const id of worldModel().getTaskMovePushs().keys()) this.updateTaskMovPush(id);
    this.updateRedLinePushs();
  }

  updateTaskMovPush(id: number): void {
    const march = worldModel().getTaskMovePush(id);
    if (!this.lines.has(id) && march && isDrawable(march)) this.lines.set(id, new Line(id, this.lineImgs));
    this.reload(this.lines, id);
  }

  updateRedLinePushs(): void {
    for (const id of worldModel().getRedLinePushs().keys()) this.updateRedLinePush(id);
  }

  updateRedLinePush(id: number): void {
    if (!this.redLines.has(id)) this.redLines.set(id, new LineRed(id, this.lineImgs));
    this.reload(this.redLines, id);
  }

  onUpdateFrame(): void {
    update(this.lines);
    update(this.redLines);
  }

  /** Marches whose lines have left the view are offered to the model, which forgets those that it no longer needs. */
  updateViewPos(view: Rect): void {
    this.viewRect = view;
    const model = worldModel();
    for (const line of this.lines.values()) {
      line.updateLineVisible(view);
      if (line.getLineIsHide() && model.getIsDeleteMovePushByView(line.id)) drop(this.lines, line);
    }
    for (const line of this.redLines.values()) line.updateLineVisible(view);
  }

  onResize(): void {
    WorldConfig.initLineLengthMax();
    for (const lines of [this.lines, this.redLines]) for (const line of lines.values()) line.onResize();
  }

  release(): void {
    for (const lines of [this.lines, this.redLines]) for (const line of lines.values()) drop(lines, line);
    this.lineImgs.clear();
  }

  private reload(lines: Lines, id: number): void {
    const line = lines.get(id);
    if (!line) return;
    if (!line.reloadData(worldModel())) drop(lines, line);
    else if (this.viewRect) line.updateLineVisible(this.viewRect);
  }
}
