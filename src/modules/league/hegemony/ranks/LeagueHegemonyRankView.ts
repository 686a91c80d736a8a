import { TabsPage } from '../war/TabsPage.ts';

/** The rankings of lords and alliances. */
export class LeagueHegemonyRankView extends TabsPage {
  protected readonly names = [5425, 5426];
  protected tabs = () => ({ page: this.controller.war.pages[2], tabs: this.controller.war.ranks });
}
