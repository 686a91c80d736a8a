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
const eventOf = (id: number): number | undefined =>
  Object.entries(registry).flatMap(([event, [, page]]) => (page === id ? Number(event) : []))[0];

/** Opens a view as the game does; a page within the view that holds it. */
export function justOpen(opening: Opening, given: readonly unknown[]): void {
  const holder = described(opening.id)?.parentKey;
  const event = eventOf(opening.id);
  if (holder && event) App.ViewManager.open(holder as ViewId, event);
  else if (holder && !App.ViewManager.isOpen(holder)) openView(openingsOf(holder)[0] as Opening);
  App.ViewManager.open(opening.id as ViewId, ...given);
}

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

const alike = (one: string, other: string): number => {
  let length = 0;
  while (length < one.length && one[length] === other[length]) length++;
  return length;
};

/** The view of a name from `ViewConst` or `openings`, or of that class. */
export function viewNamed(wanted: string): Opening[] {
  const id = (ViewConst as Readonly<Record<string, number>>)[wanted.split('.')[0] as string];
  const isKnown = () => id !== undefined && App.ViewManager.isRegister(id);
  const { ActivityMain, WelfareMain } = ViewConst;
  const isInHub = id !== undefined && eventOf(id) !== undefined;
  const likenessOf = (key: number) =>
    isInHub && (key === ActivityMain || key === WelfareMain) ? 1000 : alike(names.get(key) ?? '', wanted);
  // A page is known once the view that holds it was made: an event's hub, or mostly one of a similar name.
  const tried = new Set<number>();
  while (id !== undefined && !isKnown()) {
    const others = App.ViewManager.registered.map(({ key }) => key).filter((key) => !tried.has(key));
    const [likest] = others.sort((a, b) => likenessOf(b) - likenessOf(a));
    if (likest === undefined) break;
    tried.add(likest);
    openView(openingsOf(likest)[0] as Opening);
    App.ViewManager.close(likest);
  }
  if (isKnown()) return openingsOf(id as number).filter(({ name }) => name.startsWith(wanted));
  return App.ViewManager.registered.filter(({ view }) => view === wanted).flatMap(({ key }) => openingsOf(key));
}
