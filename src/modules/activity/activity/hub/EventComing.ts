import { ItemConfig } from '#common/items/ItemConfig.ts';
import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { formatMoment } from '#common/time/format.ts';
import { serverDate } from '#common/time/serverDate.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { preset, whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { ActivityVo } from '../ActivityVo.ts';

/** What an event tells of itself before it starts. */
export interface Coming {
  /** What the lord will do, in order: a picture, and the ids of two texts, the deed and what comes of it. */
  readonly steps: readonly (readonly [icon: string, deed: number, outcome: number])[];
  /** Rewards of its goals and places. The best are shown. */
  readonly prizes: () => readonly (readonly Reward[])[];
}

const StepSkin = skin(
  { width: 564, height: 84 },
  rowPanel({}),
  image({ source: 'ui/medal-silk', at: [14, 11, 62, 62] }),
  image('iconImg', { at: [24, 21, 42, 42] }),
  label('deedLb', { at: [92, 10, 456, 32], look: 'b' }),
  label('outcomeLb', { at: [92, 42, 456, 28], look: 's muted' }),
);

class StepItem extends rowOf(StepSkin)<Coming['steps'][number]> {
  protected override dataChanged(): void {
    const [icon, deed, outcome] = this.data;
    this.iconImg.source = icon;
    this.deedLb.text = App.tr(deed);
    this.outcomeLb.text = App.tr(outcome);
  }
}

/** Prizes side by side, each with its name below. */
const [inView, prizeWidth] = [5, 120];

const EventComingSkin = skin(
  { width: '100%', height: '100%' },
  heading({ left: 38, top: 480 }, tr(21410)),
  rowGroup('prizeList', {
    left: 32,
    top: 526,
    width: 576,
    height: 138,
    row: CommIconRender,
    flow: 'row',
    gap: -6,
    rowWidth: prizeWidth,
    rowHeight: 138,
  }),
  heading({ left: 38, top: 672 }, tr(21411)),
  rowGroup('stepList', { row: StepItem, left: 38, top: 716, width: 564, flow: 'column', gap: 8 }),
  footer(
    84,
    iconLabel('startLb', { centerX: 0, centerY: -1, icon: 'icon/calendar', iconSize: 36, gap: 10, look: 'night b' }),
  ),
);

/** The rarest things of all rewards, each once with its greatest amount. */
function bestOf(rewards: readonly (readonly Reward[])[]): Reward[] {
  const most = new Map<number, number>();
  for (const { k, v } of rewards.flat()) most.set(k, Math.max(v, most.get(k) ?? 0));
  const things = [...most].map(([k, v]) => ({ k, v }));
  return sortedBy(things, ({ k }) => -(ItemConfig.getItemQuality(k) ?? 0)).slice(0, inView);
}

/** What can be won in an event that has not started, and how it goes. */
class EventComing extends withSkin(Component, EventComingSkin) {
  show(event: ActivityVo, { steps, prizes }: Coming): void {
    this.make();
    this.prizeList.data = bestOf(prizes()).map(({ k: id, v: c }) => ({
      item: { id, c },
      showNum: true,
      showName: true,
      showLeftIcon: true,
    }));
    this.stepList.data = steps;
    this.startLb.text = App.tr(21412, formatMoment(serverDate() + event.getActivityLeftCD() * 1000));
  }
}

export const eventComing = preset(leaf<EventComing, { visible?: boolean }>(EventComing), { ...whole, visible: false });
