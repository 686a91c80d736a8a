import { clock } from '#engine/clock.ts';

/** So many milliseconds of the game's clock at once, frame by frame: a reveal or a march is over then. */
export function letPass(time: number): void {
  for (let passed = 0; passed < time; passed += 50) clock.advance(50);
}
