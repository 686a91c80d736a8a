import { Group } from './Group.ts';
import type { Part, Size } from './Part.ts';

/**
 * A point round which things are placed by `x` and `y` alone: the layers of a battlefield. It takes no room and has no
 * layout, so that hundreds of children may come, go, hide and move without their siblings being arranged anew.
 */
export class Plane extends Group {
  constructor() {
    super();
    this.inLayout = false;
  }

  override add<Child extends Part>(child: Child, index?: number): Child {
    child.inLayout = false;
    return super.add(child, index);
  }

  protected override measureContent(): Size {
    return { width: 0, height: 0 };
  }

  protected override arranged(): void {
    for (const child of this.children) child.arrangeAlone();
  }
}
