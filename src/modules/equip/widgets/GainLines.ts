import { getAttrValStr } from '#common/text/attributes.ts';
import { cut, product } from '#common/text/decimals.ts';
import { assign } from '#engine/assign.ts';
import { Gain } from '#engine/controls/Gain.ts';
import { Group } from '#engine/display/Group.ts';
import { leaf } from '#engine/layout/node.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { AttrConfig } from '../attributes/AttrConfig.ts';
import type { GearAttr } from '../attributes/gearAttrs.ts';

interface GainLine {
  readonly icon: string;
  readonly text: string;
  readonly now: string | number;
  /** '' at the highest level. */
  readonly next: string | number;
}

/** What a piece is now and after its next step, a line for each value. */
class GainLines extends Group {
  constructor() {
    super();
    this.flow = 'column';
  }

  show(lines: readonly GainLine[]): void {
    while (this.children.length < lines.length) this.add(assign(new Gain(), { width: '100%' } as const));
    for (const [at, part] of this.children.entries()) {
      const line = lines[at];
      part.visible = line !== undefined;
      if (line) assign(part as Gain, line);
    }
  }
}

export const gainLines = leaf<GainLines, { gap?: number }>(GainLines);

/** As all attributes are written; with a digit more where a small step would read as none. */
function stepTexts({ value, type }: GearAttr, next: number): [now: string, next: string] {
  const texts = [value, next].map((each) => getAttrValStr(each, type));
  const [now = '', later = ''] =
    next === value || texts[0] !== texts[1]
      ? texts
      : [value, next].map((each) => (type === AttrType.PERCENT ? `${cut(product(each, 100), 2)}%` : cut(each, 1)));
  return [now, later];
}

/** Attributes now and later, in the same order; without `later` there is no next step. */
export const attrGains = (now: readonly GearAttr[], later: readonly GearAttr[] | undefined): GainLine[] =>
  now.map((attribute, at) => {
    const { attrId, value, type } = attribute;
    const next = later?.[at];
    const [from, to] = next ? stepTexts(attribute, next.value) : [getAttrValStr(value, type), ''];
    return { icon: AttrConfig.getAttrIcon(attrId), text: AttrConfig.getAttrName(attrId), now: from, next: to };
  });
