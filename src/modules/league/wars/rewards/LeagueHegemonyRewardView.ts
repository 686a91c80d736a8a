import { TabsPage } from '#modules/pvp/shared/TabsPage.ts';
import type { WarController } from '../war/War.ts';

/** What the places of the lords and of the alliances bring. */
export class LeagueHegemonyRewardView extends TabsPage<WarController> {
  protected readonly names = [5427, 5428];
  protected tabs = () => ({ page: this.controller.war.pages[3][0], tabs: this.controller.war.rewards });

  override updateByModel(): void {
    for (const [at, dot] of this.controller.war.dots().entries())
      this.tabList.updateBtnRedPoint(this.controller.war.rewards[at][0], dot);
  }
}
