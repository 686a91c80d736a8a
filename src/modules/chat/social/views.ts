import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { AddFriendView } from './AddFriendView.ts';
import { SocialMainView } from './SocialMainView.ts';
import { SocialSearchView } from './SocialSearchView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.SocialMain]: SocialMainView;
    [ViewConst.AddFriendView]: AddFriendView;
    [ViewConst.SocialSearchView]: SocialSearchView;
  }
}

export const views: ViewList = [
  [ViewConst.SocialMain, { SocialMainView }, LayerManager.UI_Main],
  [ViewConst.AddFriendView, { AddFriendView }, LayerManager.UI_Main],
  [ViewConst.SocialSearchView, { SocialSearchView }, LayerManager.UI_Main],
];
