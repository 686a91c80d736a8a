import { TabsPage } from '#modules/pvp/shared/TabsPage.ts';
import type { WarController } from '../war/War.ts';

/** What the places of the lords and of the alliances bring. */
export class LeagueHegemonyRewardView extends TabsPage<WarController> {
  protected readonly names = [5427, 5428];
  protected tabs = () => ({ page: this.controller.war.pages[3][0], tabs: this.controller.war.rewards });

  override updateByModel(): void {
    const { war } = this.controller;
    const [own, ofAlliance] = war.dots();
    this.tabList.updateBtnRedPoint(war.rewards[0][0], own);
    this.tabList.updateBtnRedPoint(war.rewards[1][0], ofAlliance);
  }
}
