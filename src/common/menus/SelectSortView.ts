import { registerClasses } from '#engine/classes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import type { SortLooks } from './SelectSortBtn.ts';
import { SelectSortSkin } from './SelectSortSkin.ts';

/** A list of which the player chooses one entry. The names may hold markup. */
export class SelectSortView extends withSkin(Component, SelectSortSkin) {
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

registerClasses({ SelectSortView });
