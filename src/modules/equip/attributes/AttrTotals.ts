import { getAttrValStr } from '#common/text/attributes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { AttrConfig } from './AttrConfig.ts';

/** What all that is worn adds up to, by the ids of attributes. */
type SumsOf = (type: AttrType) => Readonly<Record<number, number>>;

interface Total {
  readonly id: number;
  /** "+24", "+1.2%", or both. */
  readonly text: string;
}

const AttrTotalSkin = skin(
  { width: 276, height: 44 },
  frame('ui/panel-light'),
  image('iconImg', { at: [10, 6, 32, 32] }),
  label('nameLb', { at: [50, 0, 136, 43], look: 's' }),
  label('valueLb', { at: [150, 0, 114, 43], look: 's r b good' }),
);

class AttrTotal extends rowOf(AttrTotalSkin)<Total> {
  protected override dataChanged(): void {
    const { id, text } = this.data;
    this.iconImg.source = AttrConfig.getAttrIcon(id);
    this.nameLb.text = AttrConfig.getAttrName(id);
    this.valueLb.text = text;
    this.nameLb.width = 214 - this.valueLb.measure().width - 8;
  }
}

const AttrTotalsSkin = skin(
  { width: 564, flow: 'column', gap: 6 },
  heading({}, tr('合计加成')),
  rowGroup('rows', { width: 564, flow: 'tile', columns: 2, gap: 12, gapY: 6, row: AttrTotal }),
  group(
    'emptyGp',
    { width: 564, height: 64 },
    frame('ui/field'),
    label('emptyLb', { left: 20, right: 20, top: 0, height: 62, look: 'c muted' }),
  ),
);

/** What all that is worn adds up to: two attributes in a line, each with its plain value and its share. */
class AttrTotals extends withSkin(Component, AttrTotalsSkin) {
  /** `none` stands there instead while nothing is worn. */
  show(sumsOf: SumsOf, isWorn: boolean, none = ''): void {
    this.make();
    this.rows.data = isWorn ? totals(sumsOf) : [];
    this.rows.visible = isWorn;
    this.emptyGp.visible = !isWorn;
    this.emptyLb.text = none;
  }
}

function totals(sumsOf: SumsOf): Total[] {
  const types = [AttrType.VAL, AttrType.PERCENT];
  const sums = types.map(sumsOf);
  const ids = [...new Set(sums.flatMap((each) => Object.keys(each).map(Number)))].sort((a, b) => a - b);
  return ids.map((id) => {
    const written = types.flatMap((type, at) => {
      const value = sums[at]?.[id] ?? 0;
      return value > 0 ? [`+${getAttrValStr(value, type)}`] : [];
    });
    return { id, text: written.join('  ') };
  });
}

export const attrTotals = leaf<AttrTotals>(AttrTotals);

/** Under a picture that stands above the totals and a footer of 84, and takes the height that they leave. */
export const roomBelow = (totals: AttrTotals): number => 138 + (totals.visible ? totals.height + 12 : 0);
