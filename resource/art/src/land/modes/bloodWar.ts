// The chapters of the blood war: where each run leads, 381 x 400.
import { lake, violet } from '../../core.ts';
import { amber } from '../climates.ts';
import { framed } from '../landscape.ts';
import { type View, view } from '../views.ts';

const places: readonly View[] = [
  { subject: 'lakeside', climate: 'autumn', hour: 'dawn' },
  { subject: 'stockade', climate: 'forest', cloth: violet },
  { subject: 'burningFleet', hour: 'fire', cloth: lake },
  { subject: 'camp', climate: 'steppe', cloth: amber },
  { subject: 'city', climate: 'snow', hour: 'winter' },
  { subject: 'gate', climate: 'steppe', hour: 'night' },
];

const area = [0, 0, 381, 400] as const;

export const bloodWarPlaces = Object.fromEntries(
  places.map((place, i) => [`bloodWar-${i + 1}`, () => framed([...area], view([...area], [190, 250], 1.3, place))]),
);
