import { readable } from '#common/text/templates.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { attrLines } from '../../attributes/AttrLines.ts';
import { writtenAttrs } from '../../attributes/gearAttrs.ts';
import { bonusAttrs } from '../godsuitRules.ts';

/** The head of a part of the list, or a bonus: what it takes, and what it gives. */
export interface Bonus {
  readonly title?: string;
  /** Markup for dark ground, one below the other. */
  readonly lines?: readonly string[];
  /** A cell such as "201,0.02,2;203,40,1". */
  readonly attrStr?: string;
}

const GodsuitGMItemSkin = skin(
  { width: 564, flow: 'column', gap: 6 },
  group(
    'headGp',
    { width: 564, height: 36 },
    frame('ui/heading'),
    label('titleLb', { left: 40, right: 0, top: 0, bottom: 0, look: 'b' }),
  ),
  group(
    'bonusGp',
    { width: 564 },
    frame('ui/panel-dark'),
    group(
      { width: 564, flow: 'column', gap: 4, padding: [12, 20, 12, 20] },
      label('linesLb', { width: 524, look: 'night s lines' }),
      attrLines('attrs', { width: 524, look: 'night' }),
    ),
  ),
);

/** A tier of a suit or a chain of stars. */
export class GodsuitGMItem extends rowOf(GodsuitGMItemSkin)<Bonus> {
  protected override dataChanged(): void {
    const { title = '', lines = [], attrStr } = this.data;
    this.headGp.visible = title !== '';
    this.titleLb.text = title;
    this.bonusGp.visible = lines.length > 0;
    this.linesLb.textFlow = readable(lines.join('\n'));
    this.attrs.show(writtenAttrs(bonusAttrs(attrStr), App.tr(21065)));
  }
}
