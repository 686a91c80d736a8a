import { StringUtils } from '#common/text/StringUtils.ts';
import type { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { BuildController } from '../BuildController.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import { BuildMoreInfoSkin } from './BuildMoreInfoSkin.ts';
import { setColumns } from './columns.ts';

/** A table of all levels of a building. */
export class BuildMoreInfoView extends viewOf(BuildMoreInfoSkin)<BuildController> {
  override open(building: BuildVo): void {
    super.open();
    const { introduction = [], desc, maxLevel } = building;
    this.descLb.textFlow = StringUtils.formatTextFlow(desc);
    const titles = [App.tr(1322), ...introduction.map((key) => App.tr(1356, key)), App.tr(1386)];
    setColumns(this.titleGrp, titles.length);
    for (const [index, title] of titles.entries()) (this.titleGrp.children[index] as Label).text = title;
    this.levelList.refreshList((building.getBuildMoreInfo() ?? []).slice(0, maxLevel));
  }

  override close(): void {
    super.close();
    this.levelList.refreshList([]);
  }
}
