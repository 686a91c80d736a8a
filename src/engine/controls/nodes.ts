/*
 * Ties typed props to controls that are named by a string. The classes are imported as types only,
 * so loading these makers loads no control. The string is the link at run time: it has to equal a
 * key that `register.ts` hands to `registerClasses`, which must have run before a layout is shown.
 * Controls made with `box` hold further parts, those made with `leaf` are described by their props
 * alone.
 */
import { box, leaf } from '../layout/node.ts';
import type { Backdrop } from './Backdrop.ts';
import type { BitmapLabel } from './BitmapLabel.ts';
import type { Button, ButtonColour, Price } from './Button.ts';
import type { Column } from './Column.ts';
import type { Condition } from './Condition.ts';
import type { Cost } from './Cost.ts';
import type { Gain } from './Gain.ts';
import type { HeroCard } from './HeroCard.ts';
import type { IconLabel } from './IconLabel.ts';
import type { PictureLabel } from './PictureLabel.ts';
import type { BarColour, ProgressBar } from './ProgressBar.ts';
import type { Purse } from './Purse.ts';
import type { Dot, RedDot } from './RedDot.ts';
import type { Shape } from './Shape.ts';
import type { Slider } from './Slider.ts';
import type { Rank, Slot } from './Slot.ts';
import type { CheckBox, Switch } from './Toggle.ts';

/** The makers of controls for layouts. Names of pictures are whole ones, such as 'icon/ingot'. */

interface ControlProps {
  enabled?: boolean;
  dot?: Dot;
}

/**
 * Shared by the check box and the switch, so a prop added here reaches both makers.
 */
interface ToggleProps extends ControlProps {
  selected?: boolean;
  marks?: readonly [off: string, on: string];
}

/** The bare button of the shared widgets. Screens take the `button` of `common/nodes.ts`. */
export const button = leaf<
  Button,
  ControlProps & {
    colour?: ButtonColour;
    face?: string;
    label?: string | number;
    look?: string;
    icon?: string;
    price?: Price;
  }
>('Button');

/**
 * Label and look are props only here: a switch gets what stands beside it as parts of its row.
 */
export const checkBox = leaf<CheckBox, ToggleProps & { label?: string; look?: string }>('CheckBox');
/** The row of a switch, with all that stands in it. */
export const switchRow = box<Switch, ToggleProps>('Switch');

export const progressBar = leaf<
  ProgressBar,
  {
    minimum?: number;
    maximum?: number;
    value?: number;
    label?: string | number;
    colour?: BarColour;
    track?: string;
    fill?: string;
    leastFill?: number;
    slideDuration?: number;
  }
>('ProgressBar');

export const slider = leaf<
  Slider,
  ControlProps & { minimum?: number; maximum?: number; step?: number; value?: number; thumb?: string }
>('Slider');

export const bitmapLabel = leaf<
  BitmapLabel,
  { text?: string | number; font?: string; align?: 'left' | 'center' | 'right' }
>('BitmapLabel');
/** A label whose text may hold pictures. */
export const pictureLabel = leaf<PictureLabel, { look?: string; mostLines?: number }>('PictureLabel');
/**
 * No props of its own are listed: the outline comes from calls on the instance, such as `sector`
 * followed by `fill`.
 */
export const shape = leaf<Shape>('Shape');
export const redDot = leaf<RedDot, { value?: Dot }>('RedDot');

/**
 * `count` takes a text as well as a number, so an amount may come already formatted.
 */
export const slot = leaf<
  Slot,
  { rank?: Rank; icon?: string; face?: string; count?: string | number; chosen?: boolean; dot?: Dot }
>('Slot');
export const heroCard = leaf<
  HeroCard,
  { rank?: number; hero?: string; heroName?: string; level?: number; stars?: number; troops?: string }
>('HeroCard');
/**
 * `align` speaks of start and end here, but of left and right in `bitmapLabel`; the compiler
 * rejects one set of words in place of the other.
 */
export const iconLabel = leaf<
  IconLabel,
  {
    icon?: string;
    iconSize?: number;
    text?: string | number;
    look?: string;
    align?: 'start' | 'center' | 'end';
    gap?: number;
  }
>('IconLabel');
export const purse = leaf<Purse, { icon?: string; amount?: string | number; plus?: boolean }>('Purse');
/**
 * `lacking` is passed beside the amounts, since `need` and `have` may be texts that cannot be
 * compared as numbers.
 */
export const cost = leaf<Cost, { icon?: string; need?: string | number; have?: string | number; lacking?: boolean }>(
  'Cost',
);

export const condition = leaf<Condition, { met?: boolean; text?: string; state?: string; way?: string }>('Condition');
export const gain = leaf<Gain, { icon?: string; text?: string; now?: string | number; next?: string | number }>('Gain');

export const backdrop = leaf<Backdrop, { source?: string; above?: number }>('Backdrop');
/**
 * A box like `switchRow`, so its content is given as parts and only the least height as a prop.
 */
export const column = box<Column, { leastHeight?: number }>('Column');
