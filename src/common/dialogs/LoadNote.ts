import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { toStage } from '#engine/input/touch.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { EmptyNote } from '#engine/layout/furniture/EmptyNote.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { later } from '#framework/later.ts';
import { isServed } from '#framework/view/PageLoads.ts';
import { CommonListBase } from '../lists/CommonListBase.ts';
import { button } from '../nodes.ts';
import { ButtonList } from '../tabs/ButtonList.ts';

const LoadNoteSkin = skin(
  { width: 564, height: 104 },
  frame('ui/field'),
  image({ source: 'icon/letter', at: [24, 18, 68] }),
  label({ at: [112, 22, 290, 28], look: 'b', text: tr(10903) }),
  label({ at: [112, 52, 290, 24], look: 's muted', text: tr(10904) }),
  button('againBtn', { at: [408, 25, 140, 54], colour: 'gold', label: tr(10905) }),
);

function* within(group: Group): Generator<Part> {
  for (const part of group.children) {
    yield part;
    if (part instanceof Group) yield* within(part);
  }
}

const span = (part: Part, height = part.height): readonly number[] => [0, height].map((y) => toStage(part, 0, y).y);

/** The page's own note that there is nothing would not be true. */
class LoadNote extends withSkin(Component, LoadNoteSkin) {
  private lists: readonly CommonListBase[] = [];

  protected override childrenCreated(): void {
    this.againBtn.on('tap', () => App.ViewManager.askAgain());
  }

  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    for (const { itemList } of this.lists) itemList.off('resize', this.giveWay, this);
    const lists = onStage && this.parent ? [...within(this.parent)] : [];
    this.lists = lists.filter((part) => part instanceof CommonListBase);
    for (const { itemList } of this.lists) itemList.on('resize', this.giveWay, this);
    if (onStage) this.giveWay();
  }

  /** Rows may be there from before, or come by another way: the note never lies over them. */
  private giveWay(): void {
    const [top = 0, bottom = 0] = span(this);
    this.visible = !this.lists.some((list) => {
      const [first = 0, last = 0] = span(list.scContent, Math.min(list.scContent.height, list.scContent.contentHeight));
      return list.isSeen && list.listData.length > 0 && first < bottom && last > top;
    });
  }
}

const screens: readonly (string | undefined)[] = ['UI_Main', 'UI_Popup'];

const holds = (group: Group, kind: typeof LoadNote | typeof ButtonList | typeof EmptyNote): boolean =>
  [...within(group)].some((part) => part instanceof kind);

function takeAway(group: Group): void {
  for (const part of group.children) if (part instanceof LoadNote) part.destroy();
}

/** Views go on saying whether there is anything, but nobody sees it. */
function coverEmptyNotes(view: Group, covered: boolean): void {
  for (const part of within(view)) if (part instanceof EmptyNote) assign(part, { covered, touchChildren: !covered });
}

later.LoadNote = {
  show(view) {
    const isScreen = screens.includes(view.parent?.name);
    // Windows that say nothing of what they lack need no note.
    if (isScreen && !holds(view, ButtonList) && !holds(view, EmptyNote)) return false;
    // What a screen lacks is seldom for a page that has asked for its own and got it.
    if ([...within(view)].some(isServed)) return true;
    coverEmptyNotes(view, true);
    if (holds(view, LoadNote)) return true;
    // One is enough for a screen and its page.
    for (let holder = view.parent; holder; holder = holder.parent) takeAway(holder);
    view.add(assign(new LoadNote(), { left: 38, centerY: 0 }));
    return true;
  },
  hide(view) {
    takeAway(view);
    coverEmptyNotes(view, false);
  },
};
