import type { CommonListBase } from '#common/lists/CommonListBase.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { emptyNote, heading, headingEnd } from '#engine/layout/furniture/blocks.ts';
import { frame, preset } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { ActivityVo } from '../ActivityVo.ts';

const { CAN_GET, HAVE_GOT } = AwardState;

/** From the head of a section to its first row, from one row to the next, and the height of what the lord has done. */
const [headHeight, rowStep, doneHeight] = [44, 140, 124];
/** The frame of the page below all rows. */
const foot = 62;

/** A figure of what the lord has done, and what it counts. */
export interface Feat {
  readonly icon: string;
  readonly amount: string;
  readonly words: string;
}

const feat = <const At extends 1 | 2>(at: At) =>
  group(
    `feat${at}Gp` as const,
    { at: [at === 1 ? 0 : 288, headHeight, 276, 80] },
    frame('ui/panel-light'),
    image(`feat${at}Img` as const, { at: [16, 14, 52, 52] }),
    label(`amount${at}Lb` as const, { at: [84, 8, 184, 36], look: 'h' }),
    label(`words${at}Lb` as const, { at: [84, 44, 184, 26], look: 's muted' }),
  );

const EventEndSkin = skin(
  { width: 564 },
  group(
    'yoursGp',
    { left: 0, right: 0, top: 0, height: 36 },
    heading({ left: 0, top: 0 }, tr(1393)),
    headingEnd('yoursLb'),
  ),
  emptyNote('overGp', { scene: 'goods', title: tr(1391), line: tr(1392), left: 0, top: 0 }),
  group('doneGp', { left: 0, right: 0, height: doneHeight }, heading({ left: 0, top: 0 }, tr(1394)), feat(1), feat(2)),
);

/** What the lists of events tell of their entries. Without `state` the list stays as it is. */
export interface EndOptions<Entry> {
  /** How it stands with the entry's reward. */
  readonly state?: (entry: Entry) => AwardState;
  /** Rewards that were reached in time are lost at the end. */
  readonly isLost?: () => boolean;
  readonly feat?: () => Feat;
}

/**
 * The list of an event that is over: what is still to be claimed, and how the lord did. What he has missed is no longer
 * listed. `eventEnd('end', { top, bottom: 62 })` in the layout where the list begins, `this.end.fill(event, list, entries, options)`.
 */
class EventEnd extends withSkin(Component, EventEndSkin) {
  private list: CommonListBase<never> | undefined;
  /** Where the list stands while the event runs. */
  private usual: { readonly top: number; readonly bottom: number } | undefined;
  private rows = 0;

  protected override childrenCreated(): void {
    this.on('resize', this.arrangeList, this);
  }

  /** Shows the entries, or of an event that is over those that are left. */
  fill<Entry>(
    event: ActivityVo | undefined,
    list: CommonListBase<Entry>,
    entries: readonly Entry[],
    { state, isLost, feat: own }: EndOptions<Entry> = {},
  ): void {
    this.make();
    const isOver = !!event?.isOver;
    const states = state ? entries.map(state) : [];
    const left = isOver && state ? entries.filter((_, at) => !isLost?.() && states[at] === CAN_GET) : entries;
    this.visible = isOver && (!!state || entries.length === 0);
    this.list = list as unknown as CommonListBase<never>;
    this.usual ??= { top: Number(list.top), bottom: Number(list.bottom) };
    this.rows = left.length;
    this.yoursGp.visible = left.length > 0;
    this.yoursLb.text = App.tr(1395, left.length);
    this.overGp.visible = left.length === 0;
    this.doneGp.visible = states.length > 0;
    const reached = states.filter((state) => state === CAN_GET || state === HAVE_GOT).length;
    this.showFeat(1, { icon: 'icon/target', amount: App.tr(1396, reached, states.length), words: App.tr(1397) });
    this.feat1Gp.width = own ? 276 : 564;
    this.feat2Gp.visible = !!own;
    if (own) this.showFeat(2, own());
    this.arrangeList();
    list.refreshList(left);
  }

  private showFeat(at: 1 | 2, { icon, amount, words }: Feat): void {
    this[`feat${at}Img`].source = icon;
    this[`amount${at}Lb`].text = amount;
    this[`words${at}Lb`].text = words;
  }

  /** What he has done stands below the last row, or at the foot if there are many. */
  private arrangeList(): void {
    if (!this.list) return;
    if (!this.visible) {
      assign(this.list, { ...this.usual });
      return;
    }
    const room = this.height - doneHeight;
    const below = this.rows > 0 ? headHeight + this.rows * rowStep : room;
    this.doneGp.top = Math.min(below, room);
    assign(this.list, { top: Number(this.top) + headHeight, bottom: foot + this.height - Number(this.doneGp.top) });
  }
}

export const eventEnd = preset(leaf<EventEnd, { visible?: boolean }>(EventEnd), {
  left: 38,
  width: 564,
  visible: false,
});
