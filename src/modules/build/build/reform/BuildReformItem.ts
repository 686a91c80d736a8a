import { StringUtils } from '#common/text/StringUtils.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { BuildReformItemSkin } from './BuildReformItemSkin.ts';

export interface ReformLine {
  /** With markup. */
  readonly lab1: string;
  /** The value at the next level; absent if there is none. */
  readonly lab2?: string | undefined;
}

export class BuildReformItem extends rowOf(BuildReformItemSkin)<ReformLine> {
  protected override dataChanged(): void {
    this.currentState = this.data.lab2 === undefined ? 'alone' : '';
    this.lab1.textFlow = StringUtils.formatTextFlow(this.data.lab1);
    this.lab2.text = this.data.lab2 ?? '';
  }
}
