import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { SocialTab } from './SocialConst.ts';

const tab = (key: SocialTab, isEmpty = false) => ({
  after: () => {
    if (isEmpty) loadedModel(ControllerConst.Social).replace({ f: [], g: [], e: [] });
    App.ViewManager.getOpenView(ViewConst.SocialMain)?.showTab(key);
  },
});

export const openings: Openings = {
  SocialMain: [],
  SocialSearchView: [],
  'SocialSearchView.enemies': {
    after: () => App.ViewManager.getOpenView(ViewConst.SocialSearchView)?.tabList.onSelectHandler?.(SocialTab.ENEMY),
  },
  'SocialMain.gifts': tab(SocialTab.VITGIFT),
  'SocialMain.enemies': tab(SocialTab.ENEMY),
  'SocialMain.blocked': tab(SocialTab.BLACK),
  'SocialMain.noFriends': tab(SocialTab.FRIEND, true),
  'SocialMain.noGifts': tab(SocialTab.VITGIFT, true),
  'SocialMain.noEnemies': tab(SocialTab.ENEMY, true),
};
