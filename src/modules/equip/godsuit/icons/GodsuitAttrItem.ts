import { nameColour } from '#common/items/icons/nameColour.ts';
import { filled } from '#common/text/templates.ts';
import { leaf } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import { type GearAttr, writtenAttrs } from '../../attributes/gearAttrs.ts';
import { AttrBlock } from '../../widgets/AttrBlock.ts';
import { GodsuitConfig } from '../GodsuitConfig.ts';
import { refinedAttrs } from '../godsuitRules.ts';
import type { RefineLine } from '../messages.ts';

/** Markup with the name and the value of a refined attribute, in the colour of its quality. */
export const refinedText = ({ code }: RefineLine): string =>
  filled(App.tr(21078), [nameColour(undefined, GodsuitConfig.attach[code]?.quality, true)]);

/** What a piece has from its level, from its stars or from refining. */
class GodsuitAttrItem extends AttrBlock {
  showAttrs(title: number, attributes: readonly GearAttr[]): void {
    this.show(App.tr(title), writtenAttrs(attributes, App.tr(21065)));
  }

  showRefined(lines: readonly RefineLine[] = []): void {
    this.show(
      App.tr(21035),
      writtenAttrs(refinedAttrs(lines), (at) => refinedText(lines[at] as RefineLine)),
    );
  }
}

export const godsuitAttrs = leaf<GodsuitAttrItem>(GodsuitAttrItem);
