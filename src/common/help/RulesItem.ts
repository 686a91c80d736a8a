import { registerClass } from '#engine/classes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { StringUtils } from '../text/StringUtils.ts';
import type { RulesItemSkin } from './RulesItemSkin.ts';

/** A line of a help text, with markup. */
export class RulesItem extends rowOf<typeof RulesItemSkin, string>('RulesItemSkin') {
  protected override dataChanged(): void {
    this.nameLb.textFlow = StringUtils.formatTextFlow(this.data);
  }
}

registerClass('RulesItem', RulesItem);
