/*
 * Draws one row of a sort menu. The row keeps no choice of its own: a tap passes its index to the
 * callback, and the marks move when the rows get new data.
 */
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { StringUtils } from '../text/StringUtils.ts';
import { SelectSortBtnSkin } from './SelectSortBtnSkin.ts';

export interface SortLooks {
  /** Called with the index of a tapped entry. */
  readonly callbackFunc: (index: number) => unknown;
  readonly selectIdx: number;
  /** 1: without the boxes for ticks. */
  readonly showType?: number | undefined;
}

export class SelectSortBtn extends rowOf(SelectSortBtnSkin)<SortLooks & { readonly nameLab: string }> {
  protected override childrenCreated(): void {
    // Reads the data at the tap, so a row that was given new data calls the newest callback.
    this.contGrp.on('tap', () => this.data.callbackFunc(this.index));
  }

  protected override dataChanged(): void {
    const { nameLab, selectIdx, showType } = this.data;
    this.nameLab.textFlow = StringUtils.formatTextFlow(nameLab);
    this.gouGrp.visible = showType !== 1;
    this.lightImg.visible = this.tickImg.visible = this.index === selectIdx;
  }
}
