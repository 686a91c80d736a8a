import { button } from '#common/nodes.ts';
import { withSkin } from '#engine/layout/Component.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { tr } from '#engine/layout/texts.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { subTabs } from '#modules/pvp/shared/subTabs.ts';
import { TabsPage } from '#modules/pvp/shared/TabsPage.ts';
import type { WarController } from '../war/War.ts';

const LeagueHegemonyBattleSkin = subTabs(
  [],
  [],
  footer(84, footButtons(12, button('armyBtn', { colour: 'gold', label: tr(5420) }))),
);

/** The battles of all, of the alliance, and the lord's own. */
export class LeagueHegemonyBattleView extends withSkin(TabsPage<WarController>, LeagueHegemonyBattleSkin) {
  protected readonly names = [5421, 5422, 5423];
  protected tabs = () => ({ page: this.controller.war.pages[1][0], tabs: this.controller.war.lists });

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.armyBtn.on('tap', () => this.controller.war.showArmies());
  }

  protected override showTab(tab: ViewId): void {
    super.showTab(tab);
    controllerOf(ControllerConst.Mail)?.saveRpIndex(tab);
  }

  override updateByModel(): void {
    this.armyBtn.enabled = this.controller.war.canShowArmies();
  }
}
