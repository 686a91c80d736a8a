import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { SocialTab } from './SocialConst.ts';

const show = (tab: SocialTab) => App.ViewManager.getOpenView(ViewConst.SocialMain)?.showTab(tab);
const tab = (key: SocialTab) => ({ after: () => show(key) });

/** The server has answered by then, and is overruled. */
const emptyTab = (key: SocialTab) => ({
  after: () =>
    clock.after(300, () => {
      loadedModel(ControllerConst.Social).replace({ f: [], g: [], e: [] });
      show(key);
    }),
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
  'SocialMain.noFriends': emptyTab(SocialTab.FRIEND),
  'SocialMain.noGifts': emptyTab(SocialTab.VITGIFT),
  'SocialMain.noEnemies': emptyTab(SocialTab.ENEMY),
};
