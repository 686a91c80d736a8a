import { menuInset } from '#common/bars/menuInset.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { ActivityConfig } from '#modules/activity/activity/ActivityConfig.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import { EffectIconItem } from './EffectIconItem.ts';
import { HomeActIconSkin } from './HomeActIconSkin.ts';
import { getItemData } from './signs.ts';

const hubs: Readonly<Record<number, ViewId>> = {
  [ActivityType.ACTIVITY]: ViewConst.ActivityMain,
  [ActivityType.WELFARE]: ViewConst.WelfareMain,
};

const top = 130;
/** Width of a sign, and the gap between two. */
const [iconWidth, gap] = [62, 2];

/** The signs of running events. The bar at the top folds and unfolds it. */
export class HomeActIconView extends viewOf(HomeActIconSkin) {
  private actIcons: EffectIconItem[] = [];

  protected override childrenCreated(): void {
    this.foldBtn.on('tap', this.doCloseAnim, this);
    this.iconGp.on('resize', () => this.fit(this.actIcons.length));
  }

  override open(): void {
    super.open();
    this.moveGp.top = top + menuInset();
    this.setVisible(true);
    this.updateViews();
  }

  doEnterAnim(): void {
    const wasVisible = this.visible;
    this.setVisible(true);
    if (wasVisible) this.updateSoon();
    else this.updateViews();
  }

  /** With the next frame, once for all events that tell of themselves until then. */
  private updateSoon(): void {
    if (!App.TimerManager.isExists(this.updateViews, this)) App.TimerManager.doFrame(1, 1, this.updateViews, this);
  }

  doCloseAnim(): void {
    App.ViewManager.getOpenView(ViewConst.HomeHead)?.closeHomeActIconView();
  }

  /** Signs stay where they are and show another event if need be: news of events come in heaps. */
  updateViews(): void {
    const events = ActivityUtil.getActivityShowIds() ?? [];
    this.clearActIcons(events.length);
    for (const [at, event] of events.entries()) {
      const item = this.actIcons[at] ?? this.newIcon();
      item.show(event, getItemData(event));
    }
    this.fit(events.length);
  }

  /** There are never more than two rows over the city. Where they are longer than the view, the finger moves them. */
  private fit(count: number): void {
    const fitting = Math.floor((this.iconGp.width + gap) / (iconWidth + gap));
    const columns = Math.max(fitting, Math.ceil(count / 2));
    const scrolls = columns > fitting;
    // With more room between them the last one in view is cut, and shows that there are others.
    assign(this.iconGp, { columns, gap: scrolls ? 4 * gap : gap, direction: scrolls ? 'horizontal' : 'none' });
  }

  private newIcon(): EffectIconItem {
    const item = this.iconGp.add(new EffectIconItem(() => this.updateViews()));
    item.on('tap', () => this.goToActView(item.event));
    this.actIcons.push(item);
    return item;
  }

  clearActIcons(kept = 0): void {
    for (const item of this.actIcons.splice(kept)) item.destroy();
  }

  goToActView(event: number): void {
    if (event === ActivityIds.LIMIT_GIFT) App.ViewManager.open(ViewConst.LimitActivityView);
    else if (event === ActivityIds.WISH) App.ViewManager.open(ViewConst.WishView);
    else {
      const hub = hubs[ActivityConfig.getActivityType(event) ?? -1];
      if (hub) App.ViewManager.open(hub, event);
    }
  }

  /** What has changed below a screen that covers them is shown when they come back. */
  override updateByModel(): void {
    if (this.visible) this.updateSoon();
  }

  override close(): void {
    super.close();
    App.TimerManager.remove(this.updateViews, this);
    this.clearActIcons();
    this.doCloseAnim();
  }
}
