import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import type { LeagueController } from '../LeagueController.ts';
import { jobTableSkin } from './jobTable.ts';
import { LeagueAddtionItem } from './LeagueAddtionItem.ts';

/** What a lord gains by his job. */
export class LeagueAddtionView extends viewOf(jobTableSkin(5239, 5030, LeagueAddtionItem, 5))<LeagueController> {
  protected override childrenCreated(): void {
    this.list.refreshList(LeagueConfig.getAddList());
  }
}
