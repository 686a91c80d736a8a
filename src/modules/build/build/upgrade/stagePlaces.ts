/** Heights of the picture: up to the first both buildings stand side by side, from the second on one behind the other. */
const [low, high] = [300, 620];

/**
 * Where a building and what it becomes stand in a picture of that height. The higher it is, the farther the present one
 * steps back, and the larger the next one stands in front.
 */
export function stagePlaces(height: number, hasNext: boolean) {
  const share = Math.min(1, Math.max(0, (height - low) / (high - low)));
  const between = (from: number, to: number) => Math.round(from + (to - from) * share);
  const alone = between(256, 460);
  return {
    now: hasNext
      ? { left: between(6, 0), bottom: between(0, 290), width: between(256, 230) }
      : { left: (564 - alone) / 2, bottom: 0, width: alone },
    arrow: { left: between(254, 150), bottom: between(92, 226), rotation: between(0, 40) },
    next: { left: between(302, 160), bottom: 0, width: between(256, 400) },
  };
}
