import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ActivityBaseModel } from '../ActivityBaseModel.ts';
import { eventHead, eventTabs, overNote } from './nodes.ts';

/** From the tabs to what they show. */
const tabHeight = 64;

const tabsSkin = (names: readonly string[], views: readonly number[], room: number) =>
  skin(
    { width: '100%', height: '100%' },
    eventHead('head'),
    eventTabs('tabs', { names, views, top: 416 + room }),
    group('pageGp', whole),
    overNote,
  );

/**
 * The page of an event with tabs. Each opens a view in `pageGp`, which `childrenCreated` registers there:
 *
 *     const model = () => modelOf(ControllerConst.FosterAct);
 *     export class FosterActMainView extends eventTabsPage([tr(1428), tr(1429)], [FosterStrRefView, FosterMaterialView], model) {}
 */
export const eventTabsPage = (
  names: readonly string[],
  views: readonly number[],
  model: () => Pick<ActivityBaseModel, 'actData' | 'notify'> | undefined,
  /** Height between head and tabs for what the page puts there. */
  room = 0,
) =>
  class extends viewOf(tabsSkin(names, views, room)) {
    /** What stands below the event's name. */
    line = '';
    /** The tabs in which the event is played. They leave when it is over. */
    games: readonly number[] = [];

    /** `tab`: the view to begin with; without it the first, or at the end the first in which something waits. */
    override open(tab?: number): void {
      super.open();
      this.tabs.onSelectHandler = (chosen) => this.showTab(chosen);
      // Tabs look otherwise when the event is over.
      this.head.over = () => model()?.notify();
      this.showTab(tab ?? views[0] ?? 0);
      this.updateByModel();
      if (tab !== undefined || !model()?.actData?.isOver) return;
      const waiting = this.tabs.dataArray.find(({ isShow, isShowRed }) => isShow && isShowRed > 0);
      if (waiting && waiting.view !== this.tabs.getCurView()) this.showTab(waiting.view);
    }

    showTab(tab: number): void {
      const isGone = this.games.includes(tab) && !!model()?.actData?.isOver;
      this.tabs.openSeclectView(isGone ? (views.find((view) => !this.games.includes(view)) ?? tab) : tab);
    }

    override updateByModel(): void {
      const event = model()?.actData;
      if (!event) return;
      this.head.show(event, this.line);
      const games = this.tabs.dataArray.filter(({ view }) => this.games.includes(view));
      if (games.every(({ isShow }) => isShow !== event.isOver)) return;
      for (const game of games) game.isShow = !event.isOver;
      this.tabs.updateBtnSelected();
      const left = this.tabs.dataArray.filter(({ isShow }) => isShow).length;
      this.overGp.visible = left === 0;
      this.pageGp.visible = left > 0;
      // One tab alone is none: its page takes the room.
      this.tabs.visible = left > 1;
      this.pageGp.top = this.tabs.visible ? 0 : -tabHeight;
      const shown = this.tabs.getCurView();
      if (this.games.includes(shown)) this.showTab(shown);
    }
  };
