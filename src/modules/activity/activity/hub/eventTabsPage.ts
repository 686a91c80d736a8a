import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ActivityBaseModel } from '../ActivityBaseModel.ts';
import { type Coming, eventComing } from './EventComing.ts';
import { eventHead, eventTabs, overNote } from './nodes.ts';

/** From the tabs to what they show. */
const tabHeight = 64;
/** Key of the first tab of an event that is only announced. It opens no view. */
const about = 0;

const tabsSkin = (names: readonly string[], views: readonly number[], room: number, hasPurses: boolean) =>
  skin(
    { width: '100%', height: '100%' },
    eventHead('head', { hasPurses }),
    eventTabs('tabs', { names, views, top: 416 + room }),
    group('pageGp', whole),
    eventComing('aboutGp', {}),
    overNote,
  );

interface TabsOptions {
  /** Height between head and tabs for what the page puts there. */
  readonly room?: number;
  /** Gold and coins are spent here. */
  readonly hasPurses?: boolean;
  /** For an event that tells of itself before it starts: the first tab then says what there is to win, and how. */
  readonly coming?: Coming;
}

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
  { room = 0, hasPurses = false, coming }: TabsOptions = {},
) =>
  class extends viewOf(
    tabsSkin(coming ? [tr(21413), ...names] : names, coming ? [about, ...views] : views, room, hasPurses),
  ) {
    /** What stands below the event's name. */
    line: string | undefined;
    /** The tabs in which the event is played. They leave when it is over. */
    games: readonly number[] = [];

    /** `tab`: the view to begin with; without it the first, or at the end the first in which something waits. */
    override open(tab?: number): void {
      super.open();
      const event = model()?.actData;
      this.tabs.onSelectHandler = (chosen) => this.showTab(chosen);
      // Tabs look otherwise when the event is over.
      this.head.over = () => model()?.notify();
      this.showTab(tab ?? (coming && event?.isAnnounced ? about : (views[0] ?? 0)));
      this.updateByModel();
      if (tab !== undefined || !event?.isOver) return;
      const waiting = this.tabs.dataArray.find(({ isShow, isShowRed }) => isShow && isShowRed > 0);
      if (waiting && waiting.view !== this.tabs.getCurView()) this.showTab(waiting.view);
    }

    showTab(tab: number): void {
      this.aboutGp.visible = tab === about;
      if (tab === about) {
        App.ViewManager.close(this.tabs.getCurView());
        this.tabs.openSeclect(about);
        return;
      }
      const isGone = this.games.includes(tab) && !!model()?.actData?.isOver;
      this.tabs.openSeclectView(isGone ? (views.find((view) => !this.games.includes(view)) ?? tab) : tab);
    }

    override updateByModel(): void {
      const event = model()?.actData;
      if (!event) return;
      this.head.show(event, this.line);
      if (coming && event.isAnnounced) this.aboutGp.show(event, coming);
      const isWrong = ({ view, isShow }: (typeof this.tabs.dataArray)[number]) => isShow !== this.isThere(view);
      if (!this.tabs.dataArray.some(isWrong)) return;
      for (const tab of this.tabs.dataArray) tab.isShow = this.isThere(tab.view);
      this.tabs.updateBtnSelected();
      const left = this.tabs.dataArray.filter(({ isShow }) => isShow).length;
      this.overGp.visible = left === 0;
      this.pageGp.visible = left > 0;
      // One tab alone is none: its page takes the room.
      this.tabs.visible = left > 1;
      this.pageGp.top = this.tabs.visible ? 0 : -tabHeight;
      const shown = this.tabs.getCurView();
      if (!this.isThere(shown)) this.showTab(views[0] ?? 0);
    }

    /** Whether a tab is there in the event's present state. */
    private isThere(tab: number): boolean {
      const event = model()?.actData;
      return tab === about ? !!event?.isAnnounced : !(event?.isOver && this.games.includes(tab));
    }
  };
