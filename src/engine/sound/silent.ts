import { type Cancel, clock } from '../clock.ts';
import type { PlayOptions, Sound } from './Sound.ts';

/** Milliseconds after which a sound that nobody hears has played to its end. */
export const silentLength = 1000;

/** Where there is no audio: nothing is heard, everything else happens. */
export function silentSound(): Sound {
  const playing = new Set<Cancel>();
  return {
    play({ loop = false, onEnd }: PlayOptions = {}) {
      const cancel = clock.after(silentLength, () => {
        if (loop) return;
        playing.delete(cancel);
        onEnd?.();
      });
      playing.add(cancel);
      return { fade: () => undefined, stop: cancel };
    },
    close() {
      for (const cancel of playing) cancel();
    },
  };
}
