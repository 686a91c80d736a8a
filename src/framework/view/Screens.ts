import type { Group } from '#engine/display/Group.ts';
import type { ViewConst } from '../ids/ViewConst.ts';
import type { BaseUiView } from './BaseUiView.ts';

/**
 * The class of each view id. A module's `views.ts` adds its own, pages of a view too, else they can't be registered:
 *
 *     declare module './Screens.ts' {
 *       interface Screens {
 *         [ViewConst.ShopMain]: ShopMainView;
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the modules fill it
export interface Screens {}

export type ViewId = (typeof ViewConst)[keyof typeof ViewConst];

export type ScreenOf<Id extends ViewId> = ViewId extends Id
  ? BaseUiView
  : Id extends keyof Screens
    ? Screens[Id]
    : BaseUiView;

/** What the view's `open` takes. Anything, for an id that a table names. */
export type OpenedWith<Id extends ViewId> = ViewId extends Id
  ? unknown[]
  : Id extends keyof Screens
    ? Screens[Id] extends { open(...args: infer Args): unknown }
      ? Args
      : never
    : unknown[];

/** A view's class as `{ ShopMainView }`: the key keeps its name alive in the minified build. */
export type ViewClass<Id extends keyof Screens> = Readonly<Record<string, new (...args: never[]) => Screens[Id]>>;

/** The views of a module, each with its layer. */
export type ViewList = readonly {
  [Id in keyof Screens]: readonly [id: Id, view: ViewClass<Id>, layer: Group];
}[keyof Screens][];
