/** A pack of marks, or the part of one that a pass still takes. */
interface Pack {
  readonly marks: number;
  readonly price: number;
}

/** How many marks lift a pass to its top level. `needs`: what each level takes, from the first. */
export const marksToTop = (needs: readonly number[], level: number, exp: number): number =>
  needs.slice(level, -1).reduce((sum, need) => sum + need, -exp);

/** Only marks that the pass still takes are sold, for their share of the price. */
export function fitPack({ marks, price }: Pack, room: number): Pack {
  const taken = Math.min(marks, room);
  return { marks: taken, price: Math.ceil((price * taken) / marks) };
}
