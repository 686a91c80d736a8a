import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import type { InvadeActivityAwardView } from './InvadeActivityAwardView.ts';
import type { InvadeActivityIntroduceView } from './InvadeActivityIntroduceView.ts';
import type { InvadeActivityRankView } from './InvadeActivityRankView.ts';
import { InvadeActivityView } from './InvadeActivityView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.InvadeActivity]: InvadeActivityView;
    [ViewConst.InvadeActivityIntroduce]: InvadeActivityIntroduceView;
    [ViewConst.InvadeActivityRank]: InvadeActivityRankView;
    [ViewConst.InvadeActivityAward]: InvadeActivityAwardView;
  }
}

export const views: ViewList = [[ViewConst.InvadeActivity, { InvadeActivityView }, LayerManager.UI_Popup]];
