import { TabsPage } from '#modules/pvp/shared/TabsPage.ts';
import type { WarController } from '../war/War.ts';

/** The rankings of lords and alliances. */
export class LeagueHegemonyRankView extends TabsPage<WarController> {
  protected readonly names = [5425, 5426];
  protected tabs = () => ({ page: this.controller.war.pages[2][0], tabs: this.controller.war.ranks });
}
