import { clock } from '../clock.ts';
import { mixer, volumeKnob } from './mixer.ts';
import { Passes } from './Passes.ts';
import type { PlayOptions, Sound, SoundChannel } from './Sound.ts';

/** Music, which the browser decodes while it plays: decoded whole, a piece takes some 50 MB. It always loops. */
export function streamedSound(file: Blob, ringOut: number): Sound {
  const url = URL.createObjectURL(file);
  const playing = new Set<SoundChannel>();
  return {
    play({ volume = 1 }: PlayOptions = {}) {
      const knob = volumeKnob(volume);
      const passes = new Passes(url, ringOut, (audio) =>
        mixer().context.createMediaElementSource(audio).connect(knob.node),
      );
      // Browsers refuse to play before the player has touched the page.
      const start = () =>
        void passes.begin().catch(() => playing.has(channel) && addEventListener('pointerup', start, { once: true }));
      const free = () => {
        passes.end();
        knob.node.disconnect();
      };
      const channel: SoundChannel = {
        fade: knob.fade,
        stop(seconds = 0) {
          if (!playing.delete(channel)) return;
          removeEventListener('pointerup', start);
          if (seconds) knob.fade(0, seconds);
          if (seconds) clock.after(seconds * 1000, free);
          else free();
        },
      };
      playing.add(channel);
      start();
      return channel;
    },
    close() {
      for (const channel of playing) channel.stop();
      URL.revokeObjectURL(url);
    },
  };
}
