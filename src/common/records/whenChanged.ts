/**
 * A view hears of its model often, and of much that a part of it does not show. Such a part is drawn by a function that does
 * nothing while its values are the same as at its last call:
 *
 *     private readonly drawPlaces = whenChanged((places: readonly Place[], own: number) => …);
 */
export function whenChanged<Values extends readonly unknown[]>(
  draw: (...values: Values) => void,
): (...values: Values) => void {
  let last: Values | undefined;
  return (...values) => {
    if (last && values.every((value, at) => value === last?.[at])) return;
    last = values;
    draw(...values);
  };
}
