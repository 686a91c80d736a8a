import { assign } from '#engine/assign.ts';
import { Fill } from '#engine/display/Fill.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';

const size = 66;

/** Lies over a medal that leads nowhere yet: a lock, and below it the level that opens it. */
export class LockMark extends Group {
  private readonly levelLb = new Label('', 'c lit x');

  constructor() {
    super();
    assign<LockMark>(this, { width: size, height: size, touchEnabled: false, touchChildren: false, visible: false });
    const shade = this.add(assign(new Group(), { width: size, height: size, clip: true, clipCorner: size / 2 }));
    shade.add(assign(new Fill('#0f1c24'), { width: size, height: size, alpha: 0.72 }));
    this.add(assign(new Image('icon/lock'), { left: 19, top: 8, width: 28, height: 28 }));
    this.add(assign(this.levelLb, { left: 0, top: 36, width: size, height: 22 }));
  }

  /** Nothing: the way is open. */
  set until(level: string | undefined) {
    this.visible = level !== undefined;
    this.levelLb.text = level ?? '';
  }
}
