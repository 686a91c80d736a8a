/*
 * Finds the natural size of a group from its children and, once the size is settled, gives each
 * child its place. `flows` holds a `measure` and an `arrange` for each way of placing; nothing is
 * kept between the two, so `arrange` asks the children for their sizes again. A child is asked in
 * two steps: `wished` gives the sides it decides itself, which may be undefined, and `sized` turns
 * that into a full size. Row, column and tile place the children that are in the layout, then pass
 * the others to `free.arrange`, which gives them a size but no place.
 */
import { lengthOf, type Part, type Size } from './Part.ts';

/** How a group places its children. */
export type Flow = 'free' | 'row' | 'column' | 'tile';

export interface FlowRules {
  flow: Flow;
  gap: number;
  /**
   * Read by the tile flow alone, between its rows; undefined falls back to `gap`.
   */
  gapY: number | undefined;
  padding: number | readonly [number, number, number, number];
  align: 'start' | 'center' | 'end' | 'between';
  /**
   * With `stretch`, a row or column gives its full inner thickness to a child that wishes none. In
   * a tile only `center` has an effect, and it centres both ways.
   */
  cross: 'start' | 'center' | 'end' | 'stretch';
  columns: number | undefined;
}

interface FlowKind {
  /** Natural size of the group, where one of its sides may be fixed already. */
  measure(children: readonly Part[], rules: FlowRules, width: number | undefined, height: number | undefined): Size;
  /**
   * Expects the final size of the group, padding included.
   */
  arrange(children: readonly Part[], rules: FlowRules, width: number, height: number): void;
}

/** Room at the edges: top, right, bottom, left. */
export const sides = ({ padding }: FlowRules) =>
  typeof padding === 'number' ? ([padding, padding, padding, padding] as const) : padding;

/**
 * A hidden child gives up its place and its gap, so those behind it move up, unless it has
 * `keepsRoom`.
 */
const inFlow = (children: readonly Part[]) =>
  children.filter((child) => child.inLayout && (child.visible || child.keepsRoom));

/** The side of a child between two anchors, if both are set. */
function between(near: number | undefined, far: number | undefined, whole: number | undefined): number | undefined {
  // Near 10 and far 30 in a whole of 600 leave 560. Anchors that overlap give 0, not a negative
  // side.
  return near === undefined || far === undefined || whole === undefined ? undefined : Math.max(0, whole - near - far);
}

/**
 * How large the group must be along one axis to hold this child. Used only while measuring.
 */
function reach(
  near: number | undefined,
  far: number | undefined,
  middle: number | undefined,
  at: number,
  size: number,
): number {
  // A centred child that is moved aside needs the same room on the other side too: size 100 moved
  // by -50 asks for 200.
  if (middle !== undefined) return size + 2 * Math.abs(middle);
  if (near !== undefined || far !== undefined) return (near ?? 0) + size + (far ?? 0);
  return at + size;
}

/**
 * Near wins over middle, and middle over far. Without an anchor the answer is undefined, and
 * `arrange` of the child gets no place from here. With far 10, a size of 100 in a whole of 600
 * starts at 490.
 */
function start(
  near: number | undefined,
  far: number | undefined,
  middle: number | undefined,
  whole: number,
  size: number,
): number | undefined {
  if (near !== undefined) return near;
  if (middle !== undefined) return Math.round((whole - size) / 2 + middle);
  return far === undefined ? undefined : whole - far - size;
}

/** The size of a child that stands by its anchors in a whole of that size. */
function sizeIn(child: Part, width: number | undefined, height: number | undefined): Size {
  // Anchors only fill in a side the child has no wish for, and a side that neither decides goes to
  // `sized` as undefined.
  const wish = child.wished(width, height);
  return child.sized(
    wish.width ?? between(lengthOf(child.left, width), lengthOf(child.right, width), width),
    wish.height ?? between(lengthOf(child.top, height), lengthOf(child.bottom, height), height),
  );
}

const free: FlowKind = {
  measure(children, _rules, width, height) {
    let [right, bottom] = [0, 0];
    for (const child of children) {
      // Here `keepsRoom` does not count: a hidden child never makes a free group larger.
      if (!child.inLayout || !child.visible) continue;
      const size = sizeIn(child, width, height);
      const { position, pivot } = child.node;
      const [l, r, cx] = [lengthOf(child.left, width), lengthOf(child.right, width), lengthOf(child.centerX, width)];
      const [t, b, cy] = [lengthOf(child.top, height), lengthOf(child.bottom, height), lengthOf(child.centerY, height)];
      right = Math.max(right, reach(l, r, cx, position.x - pivot.x, size.width));
      bottom = Math.max(bottom, reach(t, b, cy, position.y - pivot.y, size.height));
    }
    return { width: right, height: bottom };
  },
  arrange(children, _rules, width, height) {
    // Without an object for each size: a screen that opens comes by here a thousand times.
    for (const child of children) {
      let wide = child.widthIn(width);
      let high = child.heightIn(height);
      // Anchors of a child outside the layout are not read; it only gets its size.
      if (!child.inLayout) {
        if (wide === undefined || high === undefined) ({ width: wide, height: high } = child.sized(wide, high));
        child.arrange(undefined, undefined, wide, high);
        continue;
      }
      const left = lengthOf(child.left, width);
      const right = lengthOf(child.right, width);
      const top = lengthOf(child.top, height);
      const bottom = lengthOf(child.bottom, height);
      wide ??= between(left, right, width);
      high ??= between(top, bottom, height);
      // Asked only when a side is still open, which spares the object for children whose wishes
      // and anchors settle both.
      if (wide === undefined || high === undefined) ({ width: wide, height: high } = child.sized(wide, high));
      const x = start(left, right, lengthOf(child.centerX, width), width, wide);
      const y = start(top, bottom, lengthOf(child.centerY, height), height, high);
      child.arrange(x, y, wide, high);
    }
  },
};

/** Offset of the first child, and the gap between two, for the room that is left over. */
export function spread(align: FlowRules['align'], left: number, gap: number, count: number): readonly [number, number] {
  // With 370 left over, the first child starts at 185. A negative rest lets the children stick out
  // equally at both ends.
  if (align === 'center') return [left / 2, gap];
  if (align === 'end') return [left, gap];
  // With 430 left over, a gap of 10 and two children, the gap becomes 440. A single child, or no
  // rest, falls back to the start, which also avoids dividing by zero.
  return align === 'between' && count > 1 && left > 0 ? [0, gap + left / (count - 1)] : [0, gap];
}

/** Where a child stands in room that is left over. */
export const shares = { start: 0, stretch: 0, center: 0.5, end: 1 } as const;

/** A row and a column are the same thing turned by a quarter. */
function line(along: 'width' | 'height', across: 'width' | 'height'): FlowKind {
  const isRow = along === 'width';
  // Takes the side along the flow first, then the one across, and puts them back as width and
  // height.
  const box = (a: number, b: number): Size => (isRow ? { width: a, height: b } : { width: b, height: a });
  // `thick` stands in only for a missing wish across the flow, so a child with a thickness of its
  // own isn't stretched.
  const measured = (child: Part, whole: Partial<Size>, thick: number | undefined): Size => {
    const { width, height } = child.wished(whole.width, whole.height);
    return isRow ? child.sized(width, height ?? thick) : child.sized(width ?? thick, height);
  };
  const inner = (rules: FlowRules) => {
    const [top, right, bottom, left] = sides(rules);
    return isRow
      ? { before: left, after: right, side: top, far: bottom }
      : { before: top, after: bottom, side: left, far: right };
  };
  return {
    measure(children, rules, width, height) {
      const { before, after, side, far } = inner(rules);
      // Only the side across matters here; the length always comes from the children, even if it
      // is given.
      const given = { width, height }[across];
      const room = given === undefined ? undefined : given - side - far;
      let [length, thick, count] = [0, 0, 0];
      for (const child of inFlow(children)) {
        // The side along is left unknown, so a wish can't be a share of a length that is still
        // being worked out.
        const size = measured(child, { [across]: room }, rules.cross === 'stretch' ? room : undefined);
        length += size[along];
        thick = Math.max(thick, size[across]);
        count++;
      }
      // Heights of 40 and 10 with a gap of 4 and padding of 1 and 3 make a column 58 high. An
      // empty group has no gap to count, hence the lower bound of 0.
      return box(length + Math.max(0, count - 1) * rules.gap + before + after, thick + side + far);
    },
    arrange(children, rules, width, height) {
      const { before, after, side, far } = inner(rules);
      const whole = { width, height };
      const room = box(whole[along] - before - after, whole[across] - side - far);
      const flowing = inFlow(children);
      const cross = rules.cross === 'stretch' ? room[across] : undefined;
      const sizes = flowing.map((child) => measured(child, room, cross));
      const used = sizes.reduce((sum, size) => sum + size[along], 0) + Math.max(0, flowing.length - 1) * rules.gap;
      let [at, gap] = spread(rules.align, room[along] - used, rules.gap, flowing.length);
      at += before;
      flowing.forEach((child, index) => {
        const size = sizes[index] as Size;
        // Rounded across the flow only; `at` stays as it falls, so that fractions don't add up
        // wrongly from child to child.
        const aside = Math.round(side + (room[across] - size[across]) * shares[rules.cross]);
        const [left, top] = isRow ? [at, aside] : [aside, at];
        child.arrange(left, top, size.width, size.height);
        at += size[along] + gap;
      });
      // They get the whole size, with no padding taken off.
      free.arrange(
        children.filter((child) => !child.inLayout),
        rules,
        width,
        height,
      );
    },
  };
}

/** Cells of equal size, row after row. */
const tile: FlowKind = {
  measure(children, rules, width) {
    const { columns, cell, flowing } = grid(children, rules, width);
    const [top, right, bottom, left] = sides(rules);
    const rows = Math.ceil(flowing.length / columns);
    // A last row that is not full, or fewer children than columns, never makes the group wider
    // than its fullest row.
    const across = Math.min(columns, flowing.length);
    return {
      width: across * cell.width + Math.max(0, across - 1) * rules.gap + left + right,
      height: rows * cell.height + Math.max(0, rows - 1) * (rules.gapY ?? rules.gap) + top + bottom,
    };
  },
  arrange(children, rules, width, height) {
    const { columns, cell, flowing } = grid(children, rules, width);
    const [top, right, , left] = sides(rules);
    // At least 1, so that an empty group doesn't count a negative gap.
    const across = Math.min(columns, Math.max(1, flowing.length));
    const used = across * cell.width + (across - 1) * rules.gap;
    // Worked out once for the fullest row, so a shorter last row keeps to the same columns. Only
    // the gap across is widened by `between`, not the one between rows.
    const [first, gap] = spread(rules.align, width - left - right - used, rules.gap, across);
    flowing.forEach((child, index) => {
      // Here shares count from the cell, whereas `grid` asks without any whole to find that cell.
      const wish = child.wished(cell.width, cell.height);
      const size = child.sized(wish.width, wish.height);
      const x = left + first + (index % columns) * (cell.width + gap);
      const y = top + Math.floor(index / columns) * (cell.height + (rules.gapY ?? rules.gap));
      const middle = rules.cross === 'center' ? 0.5 : 0;
      child.arrange(
        x + (cell.width - size.width) * middle,
        y + (cell.height - size.height) * middle,
        size.width,
        size.height,
      );
    });
    free.arrange(
      children.filter((child) => !child.inLayout),
      rules,
      width,
      height,
    );
  },
};

/**
 * Both `measure` and `arrange` get their columns from here, so they break rows alike when the
 * width is the same.
 */
function grid(children: readonly Part[], rules: FlowRules, width: number | undefined) {
  const flowing = inFlow(children);
  const [, right, , left] = sides(rules);
  const sizes = flowing.map((child) => {
    const wish = child.wished(undefined, undefined);
    return child.sized(wish.width, wish.height);
  });
  const cell = {
    width: Math.max(0, ...sizes.map((size) => size.width)),
    height: Math.max(0, ...sizes.map((size) => size.height)),
  };
  // One gap is added to the room because the last column has none behind it: cells of 96 with a
  // gap of 4 in 300 give 304.01 / 100, so 3 columns. The 0.01 keeps rounding errors from costing a
  // column that just fits. Without a width, all stand in one row.
  const fitting =
    width === undefined
      ? flowing.length
      : Math.floor((width - left - right + rules.gap + 0.01) / (cell.width + rules.gap));
  // A fixed number of columns wins. At least 1 remains even if a cell is wider than the room,
  // since the callers divide by it.
  return { flowing, cell, columns: Math.max(1, rules.columns ?? fitting) };
}

export const flows: Readonly<Record<Flow, FlowKind>> = {
  free,
  row: line('width', 'height'),
  column: line('height', 'width'),
  tile,
};
