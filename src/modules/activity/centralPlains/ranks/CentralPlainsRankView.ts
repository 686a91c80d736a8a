import { ViewConst } from '#framework/ids/ViewConst.ts';
import { type Pages, TabsPage } from '#modules/pvp/shared/TabsPage.ts';
import type { CentralPlainsController } from '../CentralPlainsController.ts';
import { CentralPlainsRankContView } from './CentralPlainsRankContView.ts';

const tabs: Pages = [
  [ViewConst.CentralPlainsFeatRank, { CentralPlainsRankContView }],
  [ViewConst.CentralPlainsWinRank, { CentralPlainsRankContView }],
];

/** The rankings in merit and in victories. */
export class CentralPlainsRankView extends TabsPage<CentralPlainsController> {
  protected readonly names = [20779, 20780];
  protected tabs = () => ({ page: ViewConst.CentralPlainsRankView, tabs });
}
