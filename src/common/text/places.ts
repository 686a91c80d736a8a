import { App } from '#framework/App.ts';
import { formatCount } from './numbers.ts';

/** The places that a reward is for: "Place 4", "Places 4–10". */
export const formatPlaces = (from: number, to = from): string =>
  from === to ? App.tr(1782, formatCount(from)) : App.tr(1783, formatCount(from), formatCount(to));
