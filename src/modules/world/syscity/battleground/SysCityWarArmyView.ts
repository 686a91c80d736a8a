import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ArmyInfo } from '../../world/records/CityBattleGround.ts';
import { SysCityWarArmyItem } from './SysCityWarArmyItem.ts';

const SysCityWarArmyViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'commonDlg',
    { title: tr(3415) },
    commonList('list', { row: SysCityWarArmyItem, gap: 8, left: 34, width: 524, top: 66, bottom: 48 }),
  ),
);

/** The heroes of an own army in a battleground, as they were when it was tapped. */
export class SysCityWarArmyView extends viewOf(SysCityWarArmyViewSkin) {
  override open(army: ArmyInfo): void {
    super.open();
    const heroes = army.getHeroInfos();
    this.commonDlg.dlgHeight = 106 + 104 * Math.max(1, heroes.length);
    this.list.refreshList(heroes);
  }
}
