import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { SocialTab } from './SocialConst.ts';

const tab = (key: SocialTab) => ({ after: () => App.ViewManager.getOpenView(ViewConst.SocialMain)?.showTab(key) });

export const openings: Openings = {
  SocialMain: [],
  SocialSearchView: [],
  'SocialSearchView.enemies': {
    after: () => App.ViewManager.getOpenView(ViewConst.SocialSearchView)?.tabList.onSelectHandler?.(SocialTab.ENEMY),
  },
  'SocialMain.gifts': tab(SocialTab.VITGIFT),
  'SocialMain.enemies': tab(SocialTab.ENEMY),
  'SocialMain.blocked': tab(SocialTab.BLACK),
};
