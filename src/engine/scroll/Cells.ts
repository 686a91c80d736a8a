import { type FlowRules, shares, sides, spread } from '../display/flow.ts';
import type { Size } from '../display/Part.ts';
import { Track } from './Track.ts';

interface Place extends Size {
  readonly x: number;
  readonly y: number;
}

/** Where the rows of a list stand, worked out from their number and not from the rows themselves. */
export class Cells {
  /** The lines of cells along the flow; a list without columns has one cell in each. */
  readonly track = new Track();
  /** True: the lines follow each other to the right, and a grid fills up column by column. */
  sideways = false;
  /** Across the flow, between the edges, if that is known. */
  room: number | undefined;
  private lanes = 1;
  private thick = 0;
  private step = 0;
  private before = 0;
  private after = 0;
  private side = 0;
  private far = 0;
  private shift = 0;
  private cross: FlowRules['cross'] = 'center';

  /**
   * `across` is the room across the flow; absent: as much as the rows take. `cellIn` gives the size of most rows in such
   * room.
   */
  fit(rules: FlowRules, count: number, across: number | undefined, cellIn: () => Size): void {
    const [top, right, bottom, left] = sides(rules);
    const [gapX, gapY] = [rules.gap, rules.gapY ?? rules.gap];
    const [gap, gapAcross] = this.sideways ? [gapX, gapY] : [gapY, gapX];
    [this.before, this.after, this.side, this.far] = this.sideways
      ? [left, right, top, bottom]
      : [top, bottom, left, right];
    this.room = across === undefined ? undefined : across - this.side - this.far;
    this.cross = rules.cross;
    const { room } = this;
    const cell = cellIn();
    const [long, thick] = this.sideways ? [cell.width, cell.height] : [cell.height, cell.width];
    this.lanes = 1;
    this.thick = room ?? thick;
    if (rules.flow === 'tile') {
      const fitting = room === undefined ? count : Math.floor((room + gapAcross + 0.01) / (thick + gapAcross));
      this.lanes = Math.max(1, rules.columns ?? fitting);
      this.thick = thick;
      const shown = rules.align === 'between' ? this.lanes : Math.min(this.lanes, Math.max(1, count));
      const used = shown * (thick + gapAcross) - gapAcross;
      const [first, between] = spread(rules.align, (room ?? used) - used, gapAcross, shown);
      this.side += first;
      this.step = thick + between;
    }
    this.track.even(long, gap);
    this.track.count = Math.ceil(count / this.lanes);
  }

  /** Few rows in much room stand where `align` says. */
  alignIn(length: number, { flow, align }: FlowRules): void {
    const left = length - this.before - this.after - this.track.length;
    this.shift = flow === 'tile' || align === 'between' ? 0 : Math.max(0, left) * shares[align];
  }

  lineOf(index: number): number {
    return Math.floor(index / this.lanes);
  }

  startOf(line: number): number {
    return this.before + this.shift + this.track.startOf(line);
  }

  placeOf(index: number, size: Size): Place {
    const along = this.startOf(this.lineOf(index));
    const room = this.thick - (this.sideways ? size.height : size.width);
    const aside = Math.round(this.side + (index % this.lanes) * this.step + room * shares[this.cross]);
    return this.sideways ? { ...size, x: along, y: aside } : { ...size, x: aside, y: along };
  }

  /** The first and the last row that can be seen between two positions. */
  between(from: number, to: number, count: number): readonly [first: number, last: number] {
    const start = this.before + this.shift;
    const last = this.track.lineAt(to - start) * this.lanes + this.lanes - 1;
    return [this.track.lineAt(from - start) * this.lanes, Math.min(count - 1, last)];
  }

  get size(): Size {
    const long = this.before + this.track.length + this.after;
    const thick = this.side + (this.lanes - 1) * this.step + this.thick + this.far;
    return this.sideways ? { width: long, height: thick } : { width: thick, height: long };
  }
}
