import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ActivityBaseModel } from '../ActivityBaseModel.ts';
import { eventHead, eventTabs } from './nodes.ts';

const tabsSkin = (names: readonly string[], views: readonly number[], room: number) =>
  skin(
    { width: '100%', height: '100%' },
    eventHead('head'),
    eventTabs('tabs', { names, views, top: 416 + room }),
    group('pageGp', whole),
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
    /** The tab in which the event is played. It leaves when the event is over. */
    game: number | undefined;

    /** `tab`: the view to begin with; without it the first. */
    override open(tab: number = views[0] ?? 0): void {
      super.open();
      this.tabs.onSelectHandler = (chosen) => this.showTab(chosen);
      // Tabs look otherwise when the event is over.
      this.head.over = () => model()?.notify();
      this.showTab(tab);
      this.updateByModel();
    }

    showTab(tab: number): void {
      const isGone = tab === this.game && !!model()?.actData?.isOver;
      this.tabs.openSeclectView(isGone ? (views.find((view) => view !== tab) ?? tab) : tab);
    }

    override updateByModel(): void {
      const event = model()?.actData;
      if (!event) return;
      this.head.show(event, this.line);
      const game = this.tabs.dataArray.find(({ view }) => view === this.game);
      if (!game || game.isShow !== event.isOver) return;
      game.isShow = !event.isOver;
      this.tabs.updateBtnSelected();
      if (this.tabs.getCurView() === game.view) this.showTab(game.view);
    }
  };
