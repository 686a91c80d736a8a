import { registerClasses } from '#engine/classes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { StringUtils } from '../text/StringUtils.ts';
import type { SelectSortBtnSkin, SelectSortSkin } from './SelectSortSkin.ts';

interface SortLooks {
  /** Called with the index of a tapped entry. */
  readonly callbackFunc: (index: number) => unknown;
  readonly selectIdx: number;
  /** 1: without the boxes for ticks. */
  readonly showType?: number | undefined;
}

/** A list of which the player chooses one entry. The names may hold markup. */
export class SelectSortView extends withSkin<typeof SelectSortSkin>()(Component, 'SelectSortSkin') {
  private record: (SortLooks & { readonly names: readonly string[] }) | undefined;

  updataView(record: SortLooks & { readonly names: readonly string[] }): void {
    this.record = record;
    this.make();
    const { names, selectIdx, showType } = record;
    const callbackFunc = (index: number) => this.choose(index);
    this.btnDataGrp.data = names.map((nameLab) => ({ callbackFunc, selectIdx, nameLab, showType }));
  }

  private choose(index: number): void {
    const { record } = this;
    if (!record) return;
    this.updataView({ ...record, selectIdx: index });
    record.callbackFunc(index);
  }

  override setOnStage(onStage: boolean): void {
    const leaves = this.onStage && !onStage;
    super.setOnStage(onStage);
    if (!leaves) return;
    this.record = undefined;
    this.btnDataGrp.data = [];
  }
}

export class SelectSortBtn extends rowOf<typeof SelectSortBtnSkin, SortLooks & { readonly nameLab: string }>(
  'SelectSortBtnSkin',
) {
  protected override childrenCreated(): void {
    this.contGrp.on('tap', () => this.data.callbackFunc(this.index));
  }

  protected override dataChanged(): void {
    const { nameLab, selectIdx, showType } = this.data;
    this.nameLab.textFlow = StringUtils.formatTextFlow(nameLab);
    this.gouGrp.visible = showType !== 1;
    this.lightImg.visible = this.tickImg.visible = this.index === selectIdx;
  }
}

registerClasses({ SelectSortView, SelectSortBtn });
