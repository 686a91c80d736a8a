import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { EmptyNote } from '#engine/layout/furniture/EmptyNote.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { later } from '#framework/later.ts';
import { isServed } from '#framework/view/PageLoads.ts';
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

/** The page's own note that there is nothing would not be true. */
class LoadNote extends withSkin(Component, LoadNoteSkin) {
  protected override childrenCreated(): void {
    this.againBtn.on('tap', () => App.ViewManager.askAgain());
  }
}

const screens: readonly (string | undefined)[] = ['UI_Main', 'UI_Popup'];

function* within(group: Group): Generator<Part> {
  for (const part of group.children) {
    yield part;
    if (part instanceof Group) yield* within(part);
  }
}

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
