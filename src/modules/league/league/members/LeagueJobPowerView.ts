import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import type { LeagueController } from '../LeagueController.ts';
import { jobTableSkin } from './jobTable.ts';
import { LeaguePowerItem } from './LeaguePowerItem.ts';

/** What each job may do. */
export class LeagueJobPowerView extends viewOf(jobTableSkin(5236, 5002, LeaguePowerItem, 13))<LeagueController> {
  protected override childrenCreated(): void {
    this.list.refreshList(Array.from({ length: LeagueConfig.getPowerMaxNum() }, (_, at) => at + 1));
  }
}
