import { Component, withSkin } from '#engine/layout/Component.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { runningIn } from '#modules/build/build/signs/countdowns.ts';
import { BuildCdGroupSkin } from './BuildCdGroupSkin.ts';
import { BuildWorkingCdView } from './BuildWorkingCdView.ts';

/** The countdowns over a building. Its rows are made when they are needed, and kept. */
export class BuildCdGroupView extends withSkin(Component, BuildCdGroupSkin) {
  override touchEnabled = false;
  override touchChildren = false;
  private readonly rows: BuildWorkingCdView[] = [];

  /** Shows what runs in the building now. */
  setData(building: BuildVo): void {
    this.make();
    const running = runningIn(building);
    for (const [index, kind] of running.entries()) this.getCdLayer(index).setCurData(kind, building);
    for (const row of this.rows.slice(running.length)) row.hide();
  }

  getCdLayer(index: number): BuildWorkingCdView {
    const row = this.rows[index] ?? this.baseGroup.add(new BuildWorkingCdView());
    this.rows[index] = row;
    return row;
  }
}
