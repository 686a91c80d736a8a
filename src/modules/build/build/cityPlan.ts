import file from '#resource/art/city.json' with { type: 'json' };

export type Spot = readonly [x: number, y: number];

/** Where a building stands: points of the city's map, which is as large as its pictures. */
export interface Place {
  /** `{look}` is 1 to 4: see `looks`. */
  readonly picture: string;
  /** The middle of its ground. */
  readonly at: Spot;
  readonly scale: number;
  /** Middle of the upper edge of its name plate. */
  readonly plate: Spot;
  /** Where the tail of a sign over the roof ends: x, then y for each look. */
  readonly sign: readonly number[];
  /** What takes its taps: left, top, width, height. */
  readonly tap: readonly number[];
  /** Where that begins for each look instead, if its roofs rise above it. */
  readonly roof?: readonly number[];
  /** Pulses over a plot that may be used. */
  readonly glow?: string;
  /** Where it shines from by night, if not before its door. */
  readonly light?: Spot;
  /** Lamps of the street that it hides: x, y, and the first look that does. */
  readonly behind?: readonly (readonly number[])[];
}

type Table<Value, Name extends string = string> = Readonly<Record<Name, Value>>;

/** The city as the art has laid it out: everything that stands, walks and lies there. */
export const cityPlan = file as unknown as Omit<typeof file, 'places' | 'plots' | 'resources'> & {
  /** By the names of `BuildCell`. */
  readonly places: Table<Place> & Table<Place, 'INFANTRY'>;
  /** By their places, from 1001 on. What stands there has its picture in `resources`. */
  readonly plots: Table<Omit<Place, 'picture'>>;
  /** By the names of `BuildId`. */
  readonly resources: Table<string>;
};
