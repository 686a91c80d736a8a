/**
 * The melody of the game, in four phrases. The city sings it, the world's music knows it from afar, and battles turn it
 * into a signal: so all music belongs together, and still no two pieces are alike.
 */
export const banners = {
  call: '| 1 - 2 (3 5) | 6 - ~5 - | 3 (5 6) 5 (3 2) | 3 - - 0 |',
  answer: "| 1 - 2 (3 5) | 6 - 1' (6 5) | 3 (5 3) 2 (1 3) | ~2 - - 0 |",
  height: "| 1' - (2' 1') (6 5) | 6 - ~5 (6 5) | 3 (5 6) 5 (3 2) | 3 - (5 6) 1' |",
  home: "| 1' - 2' (1' 6) | 5 - ~6 - | 3 (5 3) 2 (1 6,) | ~1 - - 0 |",
};
