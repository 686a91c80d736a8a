/*
 * Renders one row of the log: the entry's key picks a template from the configuration, and its
 * values fill the places in it.
 */
import { filled } from '#common/text/templates.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { CentralPlainsConfig } from '../CentralPlainsConfig.ts';
import type { PlainsNews } from '../messages.ts';

const CentralPlainsTextItemSkin = skin({ width: 528 }, label('textLb', { left: 8, right: 8, look: 'night s lines' }));

/** A line of the battlefield's log. It names lords, who have written their names themselves. */
export class CentralPlainsTextItem extends rowOf(CentralPlainsTextItemSkin)<PlainsNews> {
  protected override dataChanged(): void {
    const { k, v = [] } = this.data;
    // Only the values are escaped, not the template, whose own markup has to survive because the
    // result is assigned to `markup`.
    const values = v.map((value) => escapeMarkup(String(value)));
    this.textLb.markup = filled(CentralPlainsConfig.message[k]?.describe ?? '', values);
  }
}
