/// <reference types="vite/client" />
import type { Group } from '#engine/display/Group.ts';
import type { ViewConst } from '#framework/ids/ViewConst.ts';
import type { OpenedWith } from '#framework/view/Screens.ts';

type ViewName = keyof typeof ViewConst;

/** A function is asked when the lord stands in his city, and may first put the models into the state that is to be shown. */
export type Given<Arguments = unknown[]> = Readonly<Arguments> | (() => Readonly<Arguments>);

/** For a state that only a tap or a reply leads to: `after` runs once the view is open. */
interface Staged<Arguments> {
  readonly args?: Given<Arguments>;
  after(): unknown;
}

type Entry<Arguments> = Given<Arguments> | Staged<Arguments>;

/**
 * What the views of a module are opened with, by their names in `ViewConst`; a view that needs nothing needs no entry. Each
 * further state of a view has a word behind its name: `'ShopMain.timed'`. The gallery draws them all, and
 * `tests/views.test.ts` and its neighbours open and close them. The game imports no `openings.ts`.
 */
export type Openings = {
  readonly [Name in ViewName as Name | `${Name}.${string}`]?: Entry<OpenedWith<(typeof ViewConst)[Name]>>;
};

/** Parts that are no views, each put on an empty board. Only the gallery draws them, when asked by name. */
export type Scenes = Readonly<Record<string, (board: Group) => void>>;

// Without a type argument at `glob`: with one, the tests' cache keeps this file and misses every new `openings.ts`.
const files = Object.values(import.meta.glob('../../src/**/openings.ts', { eager: true })) as {
  openings?: Openings;
  scenes?: Scenes;
}[];

export const openings: Readonly<Record<string, Entry<unknown[]>>> = Object.assign(
  {},
  ...files.map((file) => file.openings),
);
export const scenes: Scenes = Object.assign({}, ...files.map((file) => file.scenes));
