import type { Part } from '#engine/display/Part.ts';

/** What an `EmojiPageView` asks of its owner, and tells him. */
export const PageViewDelegate = {
  GET_VIEW_COUNT: 1,
  GET_VIEW_TYPE: 2,
  GET_VIEW: 3,
  PAGE_CHANGE: 4,
  PAGE_CHANGED: 5,
} as const;

/** A page that rests while it is out of view. */
export interface Page extends Part {
  pause?(): void;
  resume?(): void;
}

export interface PageCalls {
  /** How many pages there are. */
  [PageViewDelegate.GET_VIEW_COUNT](): number;
  /** Pages of one type are used for each other. */
  [PageViewDelegate.GET_VIEW_TYPE](page: number): number;
  /** Fills the view that is given, or makes one. */
  [PageViewDelegate.GET_VIEW](used: Page | undefined, page: number): Page;
  /** Another page is in the middle, maybe still under the finger. */
  [PageViewDelegate.PAGE_CHANGE](page: number): void;
  /** A page has come to rest. */
  [PageViewDelegate.PAGE_CHANGED](page: number): void;
}
