/** Where the cards of a reveal stand: heroes in rows of four, and all other things below them. */
export interface Board {
  /** Upper left corners, in the order of the cards. */
  readonly places: readonly (readonly [left: number, top: number])[];
  readonly height: number;
  /** Height of the line between heroes and things; absent if there are only some of one kind. */
  readonly rule: number | undefined;
}

export const boardWidth = 528;
export const heroCard = { width: 126, height: 192 } as const;
export const thingCard = { width: 120, height: 136 } as const;
/** Between two rows. */
const [gap, ruleRoom] = [8, 24];

type Card = typeof heroCard | typeof thingCard;

/** Few things stand apart, so that their rows are full. */
const columnsFor = (count: number): number => (count === 5 || count === 6 || count === 9 ? 3 : 4);

/** Each row stands in the middle. */
function rowsOf(count: number, columns: number, { width, height }: Card, top: number) {
  const pitch = columns === 3 ? 172 : (boardWidth - width) / 3;
  return Array.from({ length: count }, (_, at) => {
    const row = Math.floor(at / columns);
    const inRow = Math.min(columns, count - row * columns);
    const left = (boardWidth - width - pitch * (inRow - 1)) / 2 + pitch * (at % columns);
    return [left, top + row * (height + gap)] as const;
  });
}

const bottomOf = (places: readonly (readonly [number, number])[], { height }: Card): number =>
  (places.at(-1)?.[1] ?? -height) + height;

export function boardOf(areHeroes: readonly boolean[]): Board {
  const heroCount = areHeroes.filter(Boolean).length;
  const thingCount = areHeroes.length - heroCount;
  const heroes = rowsOf(heroCount, 4, heroCard, 0);
  const end = bottomOf(heroes, heroCard);
  const hasBoth = heroCount > 0 && thingCount > 0;
  const things = rowsOf(thingCount, columnsFor(thingCount), thingCard, hasBoth ? end + ruleRoom : 0);
  const [nextHero, nextThing] = [heroes.values(), things.values()];
  const places = areHeroes.map((isHero) => (isHero ? nextHero : nextThing).next().value ?? ([0, 0] as const));
  return { places, height: thingCount > 0 ? bottomOf(things, thingCard) : end, rule: hasBoth ? end + 4 : undefined };
}
