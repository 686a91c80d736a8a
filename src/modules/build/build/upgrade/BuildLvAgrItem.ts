import { formatCount } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { BuildLvAgrItemSkin } from './BuildLvAgrItemSkin.ts';

interface LevelGain {
  readonly key: string;
  /** At the next level: a number, or a text with its unit. */
  readonly val: number | string;
  /** `+40`. */
  readonly addVal: string;
}

/** One thing of which the next level gives more. */
export class BuildLvAgrItem extends rowOf(BuildLvAgrItemSkin)<LevelGain> {
  protected override dataChanged(): void {
    const { key, val, addVal } = this.data;
    this.keyLb.textFlow = StringUtils.formatTextFlow(App.tr(1327, key));
    this.valLb.textFlow = StringUtils.formatTextFlow(App.tr(1328, typeof val === 'string' ? val : formatCount(val)));
    this.addLb.textFlow = StringUtils.formatTextFlow(App.tr(1329, addVal));
  }
}
