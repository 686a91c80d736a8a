import type { Group } from '#engine/display/Group.ts';
import type { Page } from './PageViewDelegate.ts';

interface Placed {
  readonly view: Page;
  readonly type: number;
}

/** The views of the few pages round the current one. Those that are not needed now wait, by their types, to be used again. */
export class PageShelf {
  private readonly placed = new Map<number, Placed>();
  private readonly spare = new Map<number, Page[]>();

  constructor(private readonly holder: Group) {}

  has(page: number): boolean {
    return this.placed.has(page);
  }

  /** A view that was used for a page of that type. */
  take(type: number): Page | undefined {
    const view = this.spare.get(type)?.pop();
    view?.resume?.();
    return view;
  }

  put(page: number, type: number, view: Page): void {
    this.placed.set(page, { view, type });
    this.holder.add(view);
  }

  keepOnly(pages: readonly number[]): void {
    for (const [page, { view, type }] of [...this.placed]) {
      if (pages.includes(page)) continue;
      this.putAway(page, view);
      this.spare.set(type, [...(this.spare.get(type) ?? []), view]);
    }
  }

  private putAway(page: number, view: Page): void {
    this.placed.delete(page);
    view.pause?.();
    view.removeFromParent();
  }

  clear(): void {
    for (const [page, { view }] of [...this.placed]) {
      this.putAway(page, view);
      view.destroy();
    }
    for (const view of [...this.spare.values()].flat()) view.destroy();
    this.spare.clear();
  }
}
