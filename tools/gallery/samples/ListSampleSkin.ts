/*
 * Describes a full page with tabs, a scrolling column of rows and a footer with overall progress.
 * The rows come from one helper, and differ in rank, icon, texts, progress and what stands at
 * their end. Eleven rows of 96 with gaps of 8 are 1,136 high, more than fits between tabs and
 * footer, so the list has something to scroll. The rows are ordered by state: those to claim,
 * those under way, those done.
 */
import { fullDlg } from '#common/nodes.ts';
import { button, progressBar } from '#engine/controls/nodes.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import {
  between,
  rowBar,
  rowButton,
  rowDone,
  rowLine,
  rowPanel,
  rowSlot,
  rowTitle,
  tabs,
} from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { scroller } from '#engine/scroll/nodes.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';

/**
 * These three are made once and placed in several rows, so a change to one of them shows in every
 * row that uses it.
 */
const claim = rowButton({ colour: 'jade', label: 'Claim' });
const go = rowButton({ label: 'Go' });
const done = rowDone({ text: 'Claimed' });

/**
 * The share is a percentage for the bar, and the count only its label; neither is worked out from
 * the other. For '16 / 24' the share is written as 67, for '31 / 40' as 78, so both have to be
 * changed together. The icon is named without its 'icon/' prefix, which is added here. A row that
 * names no end gets the Go button, as those still under way do.
 */
const row = (rank: number, icon: string, title: string, text: string, share: number, count: string, end = go) =>
  group(
    { width: 564, height: 96 },
    rowPanel({}),
    rowSlot({ rank, icon: `icon/${icon}` }),
    rowTitle({ text: title }),
    rowLine({ text }),
    rowBar({ value: share, label: count }),
    end,
  );

/** The page that most others are made from. */
export const ListSampleSkin = skin(
  { width: 640, height: 1138 },
  fullDlg(
    'dlg',
    { title: 'Achievements', help: ViewMapingIndex.ShopNormal },
    tabs('tabs', { labels: ['Realm', 'War', 'Heroes', 'Alliance'], dots: [2, 0, 1] }),
    scroller(
      { ...between(), flow: 'column', gap: 8 },
      row(4, 'palace', 'Seat of Power', 'Raise the Palace to level 20', 100, '20 / 20', claim),
      row(3, 'swords', 'Scourge of Bandits', 'Defeat 50 rebel camps', 100, '50 / 50', claim),
      row(3, 'food', 'Full Granaries', 'Gather 5,000,000 grain', 64, '3.2M / 5M'),
      row(2, 'helmet', 'Friends in Arms', 'Recruit 24 heroes', 67, '16 / 24'),
      row(2, 'academy', 'Well Read', 'Complete 40 studies', 78, '31 / 40'),
      row(4, 'castle', 'Lord of Nine Cities', 'Occupy 9 cities with your alliance', 33, '3 / 9'),
      row(1, 'forge', 'First Spark', 'Forge a piece of equipment', 100, '1 / 1', done),
      row(1, 'horse', 'Steady in the Saddle', 'Train 1,000 riders', 100, '1,000 / 1,000', done),
      row(1, 'scroll', 'Ink Still Wet', 'Answer 10 petitions', 100, '10 / 10', done),
      row(1, 'caravan', 'Open Roads', 'Send 30 caravans', 100, '30 / 30', done),
      row(1, 'tea', 'A Seat by the Fire', 'Visit the tavern on 7 days', 100, '7 / 7', done),
    ),
    footer(
      84,
      image({ source: 'icon/chestGold', at: [14, 8, 68] }),
      label({ text: 'Chest of Merit', look: 'night b', at: [94, 10, 250, 28] }),
      progressBar('merit', { value: 83, label: '1,240 / 1,500', colour: 'gold', at: [94, 42, 276, 26] }),
      button('claimAll', { colour: 'gold', label: 'Claim All', dot: 2, at: [384, 12, 172, 60] }),
    ),
  ),
);
