import type { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { ItemConfig } from '../items/ItemConfig.ts';
import type { ThingRow } from '../items/ItemRow.ts';
import { readable, toHtmlStr } from '../text/templates.ts';
import { _cc, _ccq, _ccqStr, _ccStr, qualities, qualityOfGrade } from './colours.ts';

/** Text id of the lowest quality's name; the others follow it. */
const firstWord = 10159;

/** Heroes are coloured by the stars that they have from the start. */
const ofStars: Readonly<Record<number, number>> = { 1: _ccq.blue, 2: _ccq.purple, 3: _ccq.gold };

/** Colours with a meaning: qualities 1 to 7 are white, green, blue, purple, gold, orange, red. */
export const ColorUtils = {
  _cc,
  _ccStr,
  _ccq,
  _ccqStr,

  /** Markup of the text in the colour of the quality. */
  getColorByQuality: (text: string | number, quality: number): string =>
    toHtmlStr(text, ColorUtils.getColorValueByQuality(quality)),

  setTextColorByQuality(label: Label, text: string | number, quality: number): void {
    label.textFlow = readable(ColorUtils.getColorByQuality(text, quality));
  },

  getColorValueByQuality(quality: number | undefined): string {
    const name = qualities[(quality ?? 0) - 1];
    return name ? _ccqStr[name] : _ccqStr.white;
  },

  /** Every letter in another colour, from orange down to white and again. */
  setLabelColorful(label: Label): void {
    label.textFlow = [...label.text].map((text, at) => ({
      text,
      colour: ColorUtils.getColorValueByQuality(6 - (at % 6)),
    }));
  },

  /** A number for the hero's name. */
  getColorByHeroQuality(hero: number): number {
    const row = ItemConfig.getItemData<ThingRow & { readonly star?: number }>(hero);
    return ofStars[row?.star ?? 0] ?? _ccq.white;
  },

  /** What a hero of that grade unlocks, named after the one below it. */
  getLvByHeroQuality: (grade: number): string => (grade > 1 ? `+${grade - 1} Unlock` : 'Unlock'),

  getColorStrByHeroQuality: (grade: number): string => ColorUtils.getColorValueByQuality(qualityOfGrade(grade) + 1),

  getColorWordByHeroQuality: (grade: number): string => App.tr(firstWord + qualityOfGrade(grade)),
};
