import type { Dot } from '#engine/controls/RedDot.ts';
import { box, leaf } from '#engine/layout/node.ts';
import { LockMark } from './LockMark.ts';
import { PlateRow } from './PlateRow.ts';
import { type Medal, RoundSign } from './RoundSign.ts';
import { StatePlate } from './StatePlate.ts';

/** What lies over the city and over the world, for layouts. */

/** A round way into a screen with its name, 88 x 90. */
export const sign = leaf<RoundSign, { icon: string; text: string; medal?: Medal; dot?: Dot }>(RoundSign);
/** Over the medal of a way that may still be closed: 66 x 66. */
export const lockMark = leaf<LockMark, { until?: string }>(LockMark);
/** What runs or waits, or a tool: 176 x 56 by itself. */
export const statePlate = leaf<StatePlate, { icon?: string; text?: string }>(StatePlate);
/** Such plates side by side. Their screen calls `fit` when their words have changed. */
export const plateRow = box<PlateRow, { flow?: 'column'; plateHeight?: number }>(PlateRow);
