import { commonDlg } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { LeagueController } from '../LeagueController.ts';
import type { LeagueScienceVo } from '../records/LeagueScienceVo.ts';
import { studyHead } from './StudyHead.ts';

const LeagueTechDetailMaxLvSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg('dlg', { dlgHeight: 330 }, studyHead('head', { at: [34, 62, 524, 216] })),
);

/** A study to which nothing can be added. */
export class LeagueTechMaxLvDetailView extends viewOf(LeagueTechDetailMaxLvSkin)<LeagueController> {
  override open(science: LeagueScienceVo): void {
    super.open();
    this.dlg.title = science.name;
    this.head.show(science);
  }
}
