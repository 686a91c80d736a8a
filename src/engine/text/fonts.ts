/** The client's two voices. What a font lacks (Chinese, above all) comes from the next one in its list. */
export type FontName = 'body' | 'title';

export interface Face {
  readonly font: FontName;
  readonly weight: 700 | 800;
}

/** Share of the size above and below the base line; the letters' box, not their ink. */
const boxes: Readonly<Record<FontName, readonly [above: number, below: number]>> = {
  body: [0.9, 0.3],
  title: [0.885, 0.232],
};

const own: Readonly<Record<FontName, string>> = { body: '"Alegreya Sans"', title: 'Philosopher' };
const han = '"Noto Sans SC"';

/** Size in which all texts are measured and painted: the browser prepares a font anew for each size. */
export const knownSize = 100;

export const cssFont = ({ font, weight }: Face, size: number): string =>
  `${weight} ${size}px ${own[font]}, ${han}, sans-serif`;

export const boxOf = (font: FontName): readonly [above: number, below: number] => boxes[font];
