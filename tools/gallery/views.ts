import { ButtonList } from '#common/tabs/ButtonList.ts';
import { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import type { ViewDesc } from '#framework/view/ViewDesc.ts';
import { registry } from '#modules/activity/activity/registry.ts';
import { type Given, openings } from './openings.ts';

const names = new Map(Object.entries(ViewConst).map(([name, id]) => [id as number, name]));

const described = (id: number): ViewDesc | undefined => App.ViewManager.registered.find(({ key }) => key === id);

/** A view in one of the ways in which it is opened, by its name in `openings`, or in `ViewConst` if it needs nothing. */
export interface Opening {
  readonly name: string;
  readonly id: number;
}

/** All ways to open a view. */
export function openingsOf(id: number): Opening[] {
  const name = names.get(id) ?? String(id);
  const ways = Object.keys(openings).filter((way) => way === name || way.startsWith(`${name}.`));
  return (ways.length > 0 ? ways : [name]).map((way) => ({ name: way, id }));
}

function stagingOf(name: string): { readonly args?: Given; after?(): unknown } {
  const entry = openings[name] ?? [];
  return 'after' in entry ? entry : { args: entry };
}

/** What it is opened with. Asking may change what the lord owns or does. */
export function argumentsOf({ name }: Opening): readonly unknown[] {
  const given = stagingOf(name).args ?? [];
  return typeof given === 'function' ? given() : given;
}

/** The event that a view is the page of. With another one chosen, its hub would soon show that. */
export const eventOf = (id: number): number | undefined =>
  Object.entries(registry).flatMap(([event, [, page]]) => (page === id ? Number(event) : []))[0];

/** Opens a page as a tap on its tab does, which knows what to tell it. Of a tab that is closed to the lord only the mark moves. */
function chooseTab(part: Part | undefined, page: number): void {
  if (part instanceof ButtonList && part.views.includes(page)) {
    if (part.onSelectHandler) part.onSelectHandler(page);
    else part.openSeclectView(page);
    if (!App.ViewManager.isOpen(page)) part.openSeclect(page);
  } else if (part instanceof Group) for (const child of part.children) chooseTab(child, page);
}

/** Opens a view as the game does; a page within the view that holds it. */
export function justOpen(opening: Opening, given: readonly unknown[]): void {
  const { ViewManager } = App;
  const holder = described(opening.id)?.parentKey;
  const event = eventOf(opening.id);
  if (holder && event) ViewManager.open(holder as ViewId, event);
  else if (holder && !ViewManager.isOpen(holder)) openView(openingsOf(holder)[0] as Opening);
  if (holder) chooseTab(ViewManager.getOpenView(holder), opening.id);
  if (!holder || given.length > 0 || !ViewManager.isOpen(opening.id)) ViewManager.open(opening.id as ViewId, ...given);
}

/** False where its opening does more to it afterwards, such as bringing up a menu. */
export const staysAsOpened = ({ name }: Opening): boolean => !stagingOf(name).after;

/** The same, with what its opening does afterwards. */
export function openView(opening: Opening, given = argumentsOf(opening)): void {
  justOpen(opening, given);
  stagingOf(opening.name).after?.();
}

/** All views, to be opened one by one. Pages come after the view that holds them, since nobody knows them before. */
export function* allViews(): Generator<Opening> {
  const seen = new Set<number>();
  for (;;) {
    const next = App.ViewManager.registered.find(({ key }) => !seen.has(key));
    if (!next) return;
    seen.add(next.key);
    yield* openingsOf(next.key);
  }
}

/** Each hub makes the pages of all its events known when it is first made. */
export function knowEventPages(): void {
  for (const hub of [ViewConst.ActivityMain, ViewConst.WelfareMain]) {
    App.ViewManager.open(hub);
    App.ViewManager.close(hub);
  }
}

const wordsOf = (name: string): string[] => name.match(/[A-Z][a-z]+/g)?.filter((word) => word !== 'View') ?? [];

/** How many letters the words have that both names share. */
const likeness = (one: string, other: string): number => {
  const words = wordsOf(other);
  return wordsOf(one)
    .filter((word) => words.includes(word))
    .join('').length;
};

/** Views that lead from one scene to another, which would close what is looked for. */
const ways: readonly number[] = [ViewConst.HomeBase, ViewConst.WorldBase, ViewConst.ResLoadingBarView];

/** Pages are known once the view that holds them was made: mostly one of a similar name. */
function find(id: number, name: string): void {
  const tried = new Set(ways);
  while (!App.ViewManager.isRegister(id)) {
    const [likest] = App.ViewManager.registered
      .map(({ key }) => ({ key, value: likeness(names.get(key) ?? '', name) }))
      .filter(({ key }) => !tried.has(key))
      .sort((a, b) => b.value - a.value);
    if (!likest) return;
    tried.add(likest.key);
    // What an opening does afterwards would come up over the picture.
    const opening = openingsOf(likest.key)[0] as Opening;
    justOpen(opening, argumentsOf(opening));
    App.ViewManager.close(likest.key);
  }
}

/** The view of a name from `ViewConst` or `openings`, or of that class. */
export function viewNamed(wanted: string): Opening[] {
  const [name = ''] = wanted.split('.');
  const id = (ViewConst as Readonly<Record<string, number>>)[name];
  if (id !== undefined) find(id, name);
  if (id !== undefined && App.ViewManager.isRegister(id))
    return openingsOf(id).filter((opening) => opening.name.startsWith(wanted));
  return App.ViewManager.registered.filter(({ view }) => view === wanted).flatMap(({ key }) => openingsOf(key));
}
