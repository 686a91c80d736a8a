import { formatCount } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import type { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { BuildController } from '../BuildController.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import type { LevelCells } from '../records/details.ts';
import { BuildMoreInfoSkin } from './BuildMoreInfoSkin.ts';
import { setColumns } from './columns.ts';

/** How many levels below the present one the table begins. */
const lead = 4;

/** The wall's table comes as bare numbers. */
const written = ([level = 0, ...values]: LevelCells): LevelCells => [
  level,
  ...values.map((value) => (typeof value === 'number' ? formatCount(value) : value)),
];

/** The table is the same for all lords, while the building's own numbers may be higher. */
function hasBonuses(building: BuildVo, rows: readonly LevelCells[]): boolean {
  const cells = rows.find(([level]) => level === building.level);
  if (!cells) return false;
  const own = building.getBuildInfoByIntroduction(building.level);
  return own.some(({ value }, at) => typeof value === 'number' && formatCount(value) !== cells[at + 1]);
}

/** A table of all levels of a building. It opens at the present one. */
export class BuildMoreInfoView extends viewOf(BuildMoreInfoSkin)<BuildController> {
  override open(building: BuildVo): void {
    super.open();
    const { introduction = [], desc, maxLevel, level } = building;
    this.descLb.textFlow = StringUtils.formatTextFlow(desc);
    const titles = [App.tr(1322), ...introduction.map((key) => App.tr(1356, key)), App.tr(1386)];
    setColumns(this.titleGrp, titles.length);
    for (const [index, title] of titles.entries()) (this.titleGrp.children[index] as Label).text = title;
    const rows = (building.getBuildMoreInfo() ?? []).slice(0, maxLevel).map(written);
    this.bareLb.visible = hasBonuses(building, rows);
    this.levelList.bottom = this.bareLb.visible ? 90 : 56;
    this.levelList.refreshList(rows.map((cells) => ({ cells, isReached: cells[0] === level })));
    // A few lower levels stay in view.
    this.levelList.scrollToItem(this.levelList.listData[Math.max(0, level - lead)]);
  }

  override close(): void {
    super.close();
    this.levelList.refreshList([]);
  }
}
