import { leaf } from '../layout/node.ts';
import type { TextInput } from './TextInput.ts';

interface TextInputProps {
  text?: string;
  prompt?: string;
  /** Words of `text/looks.ts`; with `lines` there is room for several. */
  look?: string;
  maxChars?: number;
  /** Letters that may be typed, as in the brackets of a pattern: '0-9'. */
  allow?: string;
  password?: boolean;
  proposes?: boolean;
  oneLine?: boolean;
}

/** The maker of text inputs for layouts. The ground is a picture that stands below. */
export const textInput = leaf<TextInput, TextInputProps>('TextInput');
