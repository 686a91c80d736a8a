/** Which rows of a list are chosen, by their places. */
export class Selection {
  mode: 'none' | 'one' | 'several' = 'none';
  private chosen: readonly number[] = [];

  constructor(private readonly changed: () => void) {}

  get indices(): readonly number[] {
    return this.chosen;
  }
  set indices(indices: readonly number[]) {
    this.chosen = indices;
    this.changed();
  }

  has(index: number): boolean {
    return this.chosen.includes(index);
  }

  /** The player tapped a row. False: that changes nothing. */
  tap(index: number): boolean {
    if (this.mode === 'none' || (this.mode === 'one' && this.has(index))) return false;
    const others = this.mode === 'one' ? [] : this.chosen.filter((each) => each !== index);
    this.indices = this.has(index) ? others : [...others, index];
    return true;
  }

  /** Rows came or went: the chosen ones move with their items. */
  splice(at: number, removed: number, added: number): void {
    const shift = added - removed;
    // Items that were replaced in their places stay chosen: a refresh by the server brings new copies of them.
    const gone = (index: number) => index >= at + Math.min(removed, added) && index < at + removed;
    this.chosen = this.chosen
      .filter((index) => !gone(index))
      .map((index) => (index >= at + removed ? index + shift : index));
  }
}
