import { formatCount } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { BuildLvAgrItemSkin } from './BuildLvAgrItemSkin.ts';

/** A number, or a text with its unit. */
type Amount = number | string;

interface LevelGain {
  readonly key: string;
  readonly now: Amount;
  /** At the next level. */
  readonly val: Amount;
}

const written = (amount: Amount) => (typeof amount === 'string' ? amount : formatCount(amount));

/** One thing of which the next level gives more. */
export class BuildLvAgrItem extends rowOf(BuildLvAgrItemSkin)<LevelGain> {
  protected override dataChanged(): void {
    const { key, now, val } = this.data;
    this.keyLb.textFlow = StringUtils.formatTextFlow(App.tr(1327, key));
    this.nowLb.textFlow = StringUtils.formatTextFlow(App.tr(1328, written(now)));
    this.valLb.textFlow = StringUtils.formatTextFlow(App.tr(1328, written(val)));
  }
}
