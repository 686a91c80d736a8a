import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { StringUtils } from '../text/StringUtils.ts';
import { RulesItemSkin } from './RulesItemSkin.ts';

/** A line of a help text, with markup. */
export class RulesItem extends rowOf(RulesItemSkin)<string> {
  protected override dataChanged(): void {
    this.nameLb.textFlow = StringUtils.formatTextFlow(this.data);
  }
}
