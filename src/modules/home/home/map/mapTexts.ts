import { TextSheet } from '../../../../engine/text/TextSheet.ts';

/** Holds all names, levels and numbers on the map of the city, of which a hundred are drawn in every frame. */
export const mapTexts = new TextSheet();
