import { App } from '#framework/App.ts';

/** On the dark foot of a page. */
const [placed, notPlaced] = ['0xfac374', '0xff9a80'];

/** The place of the lord's alliance, as markup; 0 for none. */
export const allianceLine = (place: number | undefined): string =>
  place === undefined ? '' : place > 0 ? App.tr(5477, placed, place) : App.tr(5477, notPlaced, App.tr(5441));
