import { clock } from '../clock.ts';
import { Files } from './Files.ts';
import { Sheet } from './Sheet.ts';

/** Milliseconds for which a sheet stays after it was last shown or asked for: screens are often opened again at once. */
const grace = 10_000;
/** The same where memory is short: only what is about to be shown is spared. */
const shortGrace = 1000;
/** Bytes. Smaller sheets go last: they take nearly as long to load again as large ones, and leave no room. */
const small = 2 ** 17;

/** Keeps the memory of decoded pictures within bounds. */
export class Memory extends Files {
  /** Bytes of sheets beyond which those are freed that were not shown for longest. */
  budget = 145 * 2 ** 20;
  /** Bytes of sheets beyond which the browser of a small phone may give up: nothing that could go is waited for. */
  limit = 150 * 2 ** 20;

  /** Bytes of pictures that are no sheets: the last frame (`Afterimage`). */
  besides = 0;

  /** Bytes of all pictures that are loaded. */
  get bytes(): number {
    return this.loadedSheets().reduce((sum, { sheet }) => sum + sheet.bytes, this.besides);
  }

  /** To be called every few seconds. What is on the stage, or held by a group, stays whatever it costs. */
  sweep(): void {
    const [now, shown, loaded] = [clock.now(), this.shown(), this.loadedSheets()];
    for (const { item, sheet } of loaded) {
      if (!shown.has(sheet.source)) continue;
      sheet.lastUsed = now;
      item.usedLater = undefined;
    }
    let { bytes } = this;
    const used = ({ item, sheet }: (typeof loaded)[number]) => item.usedLater ?? sheet.lastUsed;
    const idle = loaded.filter(({ item }) => item.groups.size === 0).sort((a, b) => used(a) - used(b));
    const isSmall = ({ sheet }: (typeof loaded)[number]) => sheet.bytes < small;
    for (const one of [...idle.filter((each) => !isSmall(each)), ...idle.filter(isSmall)]) {
      if (bytes <= this.budget) return;
      if (now - used(one) <= (bytes > this.limit ? shortGrace : grace)) continue;
      bytes -= one.sheet.bytes;
      this.free(one.item);
    }
  }

  /** To be called whenever a sheet has arrived: several large ones may come before the next `sweep`. */
  keepLimit(): void {
    if (this.bytes > this.limit) this.sweep();
  }

  /** Keys of the image files that are on the stage, or on their way to it, and that no group has brought. */
  shownByThemselves(): string[] {
    const shown = this.shown();
    return [...this.items].flatMap(([key, { sheet, groups, loading }]) => {
      const isShown = loading ? this.catalog.file(key)?.kind === 'image' : sheet && shown.has(sheet.source);
      return isShown && groups.size === 0 ? key : [];
    });
  }

  /** Loads the freed sheets of parts that are on the stage again. Drawing them would do the same, a frame too late. */
  reloadShown(): void {
    const freed = [...this.items].filter(([, item]) => item.sheet && !item.content && !item.loading && !item.comeback);
    if (freed.length === 0) return;
    const shown = this.shown();
    for (const [key, { sheet }] of freed) if (sheet && shown.has(sheet.source)) void this.loadUntilThere(key);
  }

  private loadedSheets() {
    return [...this.items.values()].flatMap((item) =>
      item.content instanceof Sheet ? { item, sheet: item.content } : [],
    );
  }
}
