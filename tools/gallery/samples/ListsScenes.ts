/*
 * Builds scenes that fill a stage with scrolling lists, pagers and a ring of cards, all fed with
 * made-up entries. Each exported scene creates its lists, hands them to `pageWith`, which sets
 * them into the frame of a page, and only then gives them data. The lists make their rows from the
 * renderer classes here, which copy the current entry into their parts in `dataChanged`. Scrolling
 * or choosing a page comes last, because it needs content to move through.
 */
import { AdaptationList2 } from '#common/lists/AdaptationList2.ts';
import { CircleList } from '#common/lists/CircleList.ts';
import { CommonListBase } from '#common/lists/CommonListBase.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { PageView } from '#common/lists/PageView.ts';
import { HeroCard } from '#engine/controls/HeroCard.ts';
import { Slot } from '#engine/controls/Slot.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { ItemRenderer, rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { EmptyPageSkin } from './EmptyPageSkin.ts';
import type { ListRowSkin } from './ListRowSkin.ts';

interface Entry {
  readonly name: string;
  readonly line: string;
  readonly icon: string;
  readonly height?: number;
}

/**
 * Eight icons against three names: entry 8 has the palace again, but with the third name, so the
 * pairs repeat only after 24 entries.
 */
const icons = ['palace', 'swords', 'food', 'helmet', 'academy', 'castle', 'forge', 'horse'].map(
  (name) => `icon/${name}`,
);
const words = ['Seat of Power', 'Scourge of Bandits', 'A name that is far too long for the place that it was given'];

/**
 * Everything follows from the index, so two calls with the same count give equal entries. Index 4
 * gives "5. Scourge of Bandits" with the icon of the academy and height 96 + 1 * 40 = 136. Heights
 * run 96, 136, 176 and start again.
 */
const entries = (count: number): Entry[] =>
  Array.from({ length: count }, (_, at) => ({
    name: `${at + 1}. ${words[at % 3]}`,
    line: 'Raise the Palace to level 20',
    icon: icons[at % icons.length] as string,
    height: 96 + (at % 3) * 40,
  }));

class ListRow extends rowOf<typeof ListRowSkin, Entry>('ListRowSkin') {
  protected override dataChanged(): void {
    const { name, line, icon } = this.data;
    this.nameLb.text = name;
    this.lineLb.text = line;
    this.slot.icon = icon;
  }
}

class SlotRow extends ItemRenderer<Entry> {
  /**
   * Made once for each renderer; when the renderer gets another entry, `dataChanged` changes only
   * the icon.
   */
  private readonly slot = this.add(Object.assign(new Slot(), { width: 84, height: 84, rank: 4 } as const));
  protected override dataChanged(): void {
    this.slot.icon = this.data.icon;
  }
}

class ScenePage extends ItemRenderer<Entry> {
  protected override childrenCreated(): void {
    // Index 0 puts the picture before the title among the children, so that the title is drawn
    // over it.
    this.add(Object.assign(new Image('scene/evening'), { width: '100%', height: '100%' } as const), 0);
  }
  private readonly title = this.add(Object.assign(new Label('', 'title'), { left: 72, right: 72, centerY: 0 }));
  protected override dataChanged(): void {
    this.title.text = this.data.name;
  }
}

class EmptyPage extends withSkin<typeof EmptyPageSkin>()(Component, 'EmptyPageSkin') {}

/** The frame of a page, with lists in it. One without a height goes down to the foot. */
function pageWith(stage: Group, ...lists: readonly (readonly [list: Part, top: number, height?: number])[]): void {
  const page = stage.add(new EmptyPage());
  page.width = '100%';
  page.height = '100%';
  for (const [list, top, height] of lists) {
    // A height of 0 would still count as given, since only `undefined` ties the list to the foot,
    // 62 above the lower edge. Left 38 and width 564 end at 602, which leaves the same 38 on the
    // right of a page 640 wide.
    const place = height === undefined ? { bottom: 62 } : { height };
    page.dlg.add(Object.assign(new Group(), { left: 38, width: 564, top, ...place })).add(list);
  }
}

/**
 * Takes the numbers first and the stage later: `rows(3)` builds nothing yet, and each call of the
 * scene it returns makes a list and entries of its own.
 */
const rows =
  (count: number, scrolled = 0) =>
  (stage: Group) => {
    const list = new CommonListBase({ render: ListRow, gap: 8 });
    pageWith(stage, [list, 112]);
    list.open();
    list.refreshList(entries(count));
    // Must follow `refreshList`: before that the list has no rows to scroll among.
    list.setScrollV(scrolled);
  };
export const rowsAtTop = rows(5000);
export const rowsAmong = rows(5000, 1450);
export const rowsFew = rows(3);

export function listsOfAllKinds(stage: Group): void {
  const strip = new CommonListBase({ render: SlotRow, direction: ListDirection.horizontal, gap: 12 });
  const grid = new CommonListBase({
    render: SlotRow,
    tileLayout: true,
    horizontalGap: 12,
    verticalGap: 12,
    columnAlign: 'justify',
  });
  // The row class is cast because its type does not fit `objectKey`. This list demands a height in
  // its entries, where `Entry` leaves it optional.
  const tall = new AdaptationList2<Entry & { height: number }>({ objectKey: ListRow as never, gap: 8 });
  // The places are worked out by hand: the strip ends at 112 + 84 = 196, the grid runs from 220 to
  // 520, and the tall list takes the rest from 540 down. Whoever makes one higher has to move
  // those below it.
  pageWith(stage, [strip, 112, 84], [grid, 220, 300], [tall, 540]);
  // The tall list is left out, as it is filled through `refresh` and gets no `open` here.
  for (const list of [strip, grid]) {
    list.open();
    list.refreshList(entries(50));
  }
  strip.setScrollH(300);
  // The cast holds because `entries` gives a height to each entry it makes, though its return type
  // does not say so.
  tall.refresh(entries(50) as (Entry & { height: number })[], 2);
}

export function pages(stage: Group): void {
  const view = new PageView({ render: ScenePage, width: 564, height: 176 });
  const vertical = new PageView({ render: ScenePage, width: 564, height: 176, scrollType: 2 });
  const cards = new CircleList({ width: 564, height: 300 }, { width: 144, height: 180 }, 160);
  pageWith(stage, [view, 112, 176], [vertical, 320, 176], [cards, 520, 300]);
  for (const each of [view, vertical]) {
    each.refreshList(entries(5));
    each.pageToIndex(1, false);
  }
  // May run more than once for a slot: `??=` makes the card the first time, and later calls only
  // write new values into it. The index counts from 0, so index 2 shows the third picture and
  // "Hero 3".
  cards.setItemCallback((slot, index) => {
    slot.item ??= slot.add(Object.assign(new HeroCard(), { width: 144, height: 180 }));
    Object.assign(slot.item, {
      rank: 4,
      hero: ['hero/guanYu', 'hero/caoCao', 'hero/simaYi'][index],
      heroName: `Hero ${index + 1}`,
    });
  });
  // Has to agree with the three pictures in the callback, which is set beforehand; with a count of
  // 4, index 3 would find no picture.
  cards.setItemCount(3);
  cards.setDefaultIndex(2);
}
