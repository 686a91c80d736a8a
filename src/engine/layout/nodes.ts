import type { Fill } from '../display/Fill.ts';
import type { FlowRules } from '../display/flow.ts';
import type { Group } from '../display/Group.ts';
import type { Image } from '../display/Image.ts';
import type { Label } from '../display/Label.ts';
import type { LatePicture } from '../display/LatePicture.ts';
import type { Colour } from '../text/colour.ts';
import { box, leaf } from './node.ts';

/** The makers of the plain parts. Those of controls stand beside their classes' makers in `controls.ts`. */

interface LabelProps {
  text?: string | number;
  /** A text with markup, instead of `text`. */
  markup?: string;
  /** Words of `text/looks.ts`. */
  look?: string;
  colour?: Colour;
  size?: number;
  align?: 'left' | 'center' | 'right';
  mostLines?: number;
  leastScale?: number;
}

export interface GroupProps extends Partial<FlowRules> {
  clip?: boolean;
  clipCorner?: number;
  touchChildren?: boolean;
}

export const label = leaf<Label, LabelProps>('Label');
export const image = leaf<Image, { source?: string }>('Image');
/** For large pictures that most visits to a screen never show. */
export const latePicture = leaf<LatePicture, { source: string }>('LatePicture');
export const fill = leaf<Fill, { colour: Colour }>('Fill');
export const group = box<Group, GroupProps>('Group');
