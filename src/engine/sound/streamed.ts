import { assign } from '../assign.ts';
import type { PlayOptions, Sound, SoundChannel } from './Sound.ts';

/** Music, which the browser decodes while it plays: decoded whole, a piece takes some 20 MB. */
export function streamedSound(file: Blob): Sound {
  const url = URL.createObjectURL(file);
  const playing = new Set<SoundChannel>();
  return {
    play({ loop = false, volume = 1, onEnd }: PlayOptions = {}) {
      const audio = assign(new Audio(url), { loop });
      // Browsers refuse to play before the player has touched the page.
      const start = () =>
        void audio.play().catch(() => playing.has(channel) && addEventListener('pointerup', start, { once: true }));
      const channel: SoundChannel = {
        get volume() {
          return audio.volume;
        },
        set volume(value) {
          audio.volume = value;
          // Some phones ignore the volume, so silence is set apart.
          audio.muted = value === 0;
        },
        stop() {
          playing.delete(channel);
          removeEventListener('pointerup', start);
          // Without its source the element gives its decoder back.
          audio.removeAttribute('src');
          audio.load();
        },
      };
      audio.onended = () => {
        channel.stop();
        onEnd?.();
      };
      channel.volume = volume;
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
