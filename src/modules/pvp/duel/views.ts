import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { KingBattleHeroSelectView } from './draft/KingBattleHeroSelectView.ts';
import { KingBattleMainView } from './KingBattleMainView.ts';
import type { KingBattleView } from './match/KingBattleView.ts';
import { FightNumAwardView } from './prizes/FightNumAwardView.ts';
import type { KingBattlePrizeView, SegmentPrizeView, SegmentRankPrizeView } from './prizes/KingBattlePrizeView.ts';
import type { KingBattleRankView } from './prizes/KingBattleRankView.ts';
import type { KingBattleShopView } from './prizes/KingBattleShopView.ts';
import { KingBattleReportDetailView } from './reports/KingBattleReportDetailView.ts';
import { KingBattleReportView } from './reports/KingBattleReportView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.KingBattleMain]: KingBattleMainView;
    [ViewConst.KingBattle]: KingBattleView;
    [ViewConst.KingBattleRank]: KingBattleRankView;
    [ViewConst.KingBattlePrize]: KingBattlePrizeView;
    [ViewConst.SegmentPrize]: SegmentPrizeView;
    [ViewConst.SegmentPrizeRank]: SegmentRankPrizeView;
    [ViewConst.KingBattleShop]: KingBattleShopView;
    [ViewConst.FightNumAwardView]: FightNumAwardView;
    [ViewConst.KingBattleReportView]: KingBattleReportView;
    [ViewConst.KingBattleHeroSelect]: KingBattleHeroSelectView;
    [ViewConst.KingBattleReportDetail]: KingBattleReportDetailView;
  }
}

const { UI_Main } = LayerManager;

export const views: ViewList = [
  [ViewConst.KingBattleMain, { KingBattleMainView }, UI_Main],
  [ViewConst.FightNumAwardView, { FightNumAwardView }, UI_Main],
  [ViewConst.KingBattleReportView, { KingBattleReportView }, UI_Main],
  [ViewConst.KingBattleHeroSelect, { KingBattleHeroSelectView }, UI_Main],
  [ViewConst.KingBattleReportDetail, { KingBattleReportDetailView }, UI_Main],
];
