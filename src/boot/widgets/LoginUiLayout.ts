import { Log } from '#engine/Log.ts';

/** Where an element stands in its parent. What is absent leaves it as it is; 0 counts, except for the shares. */
export interface UiRule {
  /** Percent of the parent's size. */
  readonly uiPerW?: number;
  readonly uiPerH?: number;
  readonly top?: number;
  readonly bottom?: number;
  /** Offsets of the middle. */
  readonly verticalCenter?: number;
  readonly horizontalCenter?: number;
  readonly left?: number;
  readonly right?: number;
  readonly x?: number;
  readonly y?: number;
}

interface Box {
  width: number;
  height: number;
}

interface Element extends Box {
  x: number;
  y: number;
  readonly parent?: Readonly<Box> | undefined;
}

/** Places the elements of a boot screen anew whenever its size has changed. */
export class LoginUiLayout {
  private readonly rules = new Map<Element, UiRule>();

  addLayout(element: Element, rule: UiRule): void {
    if (!element.parent) Log.warn('ui 没有父节点');
    this.rules.set(element, rule);
  }

  refreshLayout(element: Element): void {
    const { parent } = element;
    const rule = this.rules.get(element);
    if (!parent || !rule) return;
    if (rule.uiPerW) element.width = (parent.width * rule.uiPerW) / 100;
    if (rule.uiPerH) element.height = (parent.height * rule.uiPerH) / 100;
    const { top, bottom, left, right, verticalCenter, horizontalCenter } = rule;
    if (top !== undefined && bottom !== undefined) element.height = parent.height - top - bottom;
    if (left !== undefined && right !== undefined) element.width = parent.width - left - right;
    element.y = start(top, bottom, verticalCenter, parent.height, element.height) ?? rule.y ?? element.y;
    element.x = start(left, right, horizontalCenter, parent.width, element.width) ?? rule.x ?? element.x;
  }

  onResize(): void {
    for (const element of this.rules.keys()) this.refreshLayout(element);
  }

  release(): void {
    this.rules.clear();
  }
}

function start(near?: number, far?: number, middle?: number, whole = 0, size = 0): number | undefined {
  if (near !== undefined) return near;
  if (far !== undefined) return whole - far - size;
  return middle === undefined ? undefined : (whole - size) / 2 + middle;
}
