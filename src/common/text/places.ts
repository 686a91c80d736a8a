import { App } from '#framework/App.ts';
import { formatCount } from './numbers.ts';

/** The places that a reward is for: "Place 4", "Places 4–10". */
export const formatPlaces = (from: number, to = from): string =>
  from === to ? App.tr(1782, formatCount(from)) : App.tr(1783, formatCount(from), formatCount(to));

/** "Your place: 24", "Your place: none yet"; nothing while it is not known. */
export const formatOwnPlace = (place: number | undefined): string =>
  place === undefined ? '' : App.tr(7120, place > 0 ? formatCount(place) : App.tr(10803));
