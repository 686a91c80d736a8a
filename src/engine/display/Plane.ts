import { Group } from './Group.ts';
import type { Part, Size } from './Part.ts';

/** Planes on which something has to be arranged before the next frame. */
const changed = new Set<Plane>();

export function arrangePlanes(): void {
  if (changed.size === 0) return;
  const planes = [...changed];
  changed.clear();
  for (const plane of planes) if (!plane.node.destroyed) plane.arrangeAlone();
}

/**
 * A point round which things are placed by `x` and `y` alone: the layers of a battlefield. It takes no room and has no
 * layout, so that hundreds of children may come, go, hide and move without their siblings being arranged anew.
 */
export class Plane extends Group {
  override readonly isLoose = true;

  constructor() {
    super();
    this.inLayout = false;
  }

  override add<Child extends Part>(child: Child, index?: number): Child {
    child.inLayout = false;
    return super.add(child, index);
  }

  /** Tells nobody above the plane: a whole screen would be arranged anew for each soldier that comes. */
  override contentChanged(): void {
    if (this.dirty) return;
    this.dirty = true;
    changed.add(this);
  }

  protected override measureContent(): Size {
    return { width: 0, height: 0 };
  }

  protected override arranged(): void {
    for (const child of this.children) child.arrangeAlone();
  }
}
