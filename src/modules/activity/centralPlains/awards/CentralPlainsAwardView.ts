import { ViewConst } from '#framework/ids/ViewConst.ts';
import { type Pages, TabsPage } from '#modules/pvp/shared/TabsPage.ts';
import type { CentralPlainsController } from '../CentralPlainsController.ts';
import { CentralPlainsAwardContView } from './CentralPlainsAwardContView.ts';

const tabs: Pages = [
  [ViewConst.CentralPlainsFeatAward, { CentralPlainsAwardContView }],
  [ViewConst.CentralPlainsWinAward, { CentralPlainsAwardContView }],
  [ViewConst.CentralPlainsTaskAward, { CentralPlainsAwardContView }],
];

/** What merit, victories and goals bring. */
export class CentralPlainsAwardView extends TabsPage<CentralPlainsController> {
  protected readonly names = [20800, 20801, 20802];
  protected tabs = () => ({ page: ViewConst.CentralPlainsAwardView, tabs });

  override updateByModel(): void {
    for (const [view] of tabs) this.tabList.updateBtnRedPoint(view, this.controller.model.getAwardViewRed(view));
  }
}
