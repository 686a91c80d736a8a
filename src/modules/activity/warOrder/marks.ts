/** A pack of marks in the shop. */
interface Pack {
  readonly marks: number;
  readonly price: number;
}

/** How many marks lift a pass to its top level. `needs`: what each level takes, from the first. */
export const marksToTop = (needs: readonly number[], level: number, exp: number): number =>
  needs.slice(level, -1).reduce((sum, need) => sum + need, -exp);

/**
 * What a pack brings and costs now. Only marks that the pass still takes are sold, for their share of the price. Packs that all
 * lift it to its top cost the same: the least of their shares. At the top, where nothing is sold, they are whole again.
 */
export function fitPack(pack: Pack, shop: readonly Pack[], room: number): Pack {
  if (pack.marks < room || room <= 0) return pack;
  const shares = shop.filter(({ marks }) => marks >= room).map(({ marks, price }) => (price * room) / marks);
  return { marks: room, price: Math.ceil(Math.min(...shares)) };
}
