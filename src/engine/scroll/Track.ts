/**
 * Where the lines of a list begin, one behind the other. While all are of one size this is mere arithmetic; once one has
 * a size of its own it is a table, brought up to date when it is next read.
 */
export class Track {
  gap = 0;
  /** Size of every line that has none of its own. */
  usual = 0;
  private lines = 0;
  private own: (number | undefined)[] = [];
  private starts: number[] = [];
  /** How many entries of `starts` still hold. */
  private sure = 0;

  get count(): number {
    return this.lines;
  }
  set count(value: number) {
    this.lines = value;
    if (this.own.length > value) this.own.length = value;
    this.sure = Math.min(this.sure, value);
  }

  /** Gives all lines one size, and forgets what was known of single ones. */
  even(usual: number, gap: number): void {
    if (usual === this.usual && gap === this.gap) return;
    this.usual = usual;
    this.gap = gap;
    this.sure = 0;
  }

  forget(): void {
    this.own = [];
    this.sure = 0;
  }

  /** Lines were replaced, and some came or went behind them: the others keep their sizes. */
  splice(at: number, removed: number, added: number): void {
    const kept = Math.min(removed, added);
    if (this.own.length > at + kept)
      this.own.splice(at + kept, removed - kept, ...new Array<undefined>(added - kept).fill(undefined));
    this.sure = Math.min(this.sure, at);
  }

  sizeOf(line: number): number {
    return this.own[line] ?? this.usual;
  }

  /** False: it had that size already. */
  setSize(line: number, size: number): boolean {
    if (this.sizeOf(line) === size) return false;
    this.own[line] = size;
    this.sure = Math.min(this.sure, line + 1);
    return true;
  }

  startOf(line: number): number {
    if (this.own.length === 0) return this.usual === 0 ? 0 : line * (this.usual + this.gap);
    for (; this.sure <= line; this.sure++) {
      const end = this.sure === 0 ? 0 : (this.starts[this.sure - 1] ?? 0) + this.sizeOf(this.sure - 1);
      // Empty lines at the head take no gap.
      this.starts[this.sure] = end === 0 ? 0 : end + this.gap;
    }
    return this.starts[line] ?? 0;
  }

  get length(): number {
    return this.lines === 0 ? 0 : this.startOf(this.lines - 1) + this.sizeOf(this.lines - 1);
  }

  /** The last line that begins at or before a position. */
  lineAt(position: number): number {
    let [low, high] = [0, Math.max(0, this.lines - 1)];
    while (low < high) {
      const middle = Math.ceil((low + high) / 2);
      if (this.startOf(middle) <= position) low = middle;
      else high = middle - 1;
    }
    return low;
  }
}
