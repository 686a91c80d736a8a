import type { Colour } from './colour.ts';

/** A stretch of text with a look of its own within a label. What is absent comes from the label. */
export interface TextRun {
  readonly text: string;
  readonly colour?: Colour;
  readonly size?: number;
  readonly underline?: boolean;
  /** Name of a square picture, `size` wide, that stands in place of a text: `text` is empty. A `PictureLabel` draws it. */
  readonly picture?: string;
  /** Makes the run tappable: the label's `link` event carries this text. */
  readonly link?: string;
}

/** Whether two texts read and look the same. */
export const sameRuns = (one: readonly TextRun[], other: readonly TextRun[]): boolean =>
  one.length === other.length &&
  one.every((run, at) => {
    const { text, colour, size, underline, picture, link } = other[at] as TextRun;
    return (
      run.text === text &&
      run.colour === colour &&
      run.size === size &&
      run.underline === underline &&
      run.picture === picture &&
      run.link === link
    );
  });
