import { Howl } from 'howler';
import type { PlayOptions, Sound, SoundChannel } from './Sound.ts';

/** A sound for browsers. Until the first touch they keep all audio waiting; then what plays is heard from its beginning. */
export async function howlerSound(file: Blob, format: string): Promise<Sound> {
  const url = URL.createObjectURL(file);
  const howl = await new Promise<Howl>((resolve, reject) => {
    const loading: Howl = new Howl({
      src: url,
      format,
      onload: () => resolve(loading),
      onloaderror: (_id, error) => reject(new Error(`The sound can't be read: ${String(error)}`)),
    });
  });
  return {
    play({ loop = false, volume = 1, onEnd }: PlayOptions = {}): SoundChannel {
      const id = howl.play();
      howl.volume(volume, id);
      if (loop) howl.loop(true, id);
      else if (onEnd) howl.once('end', onEnd, id);
      return {
        get volume() {
          return howl.volume(id) as number;
        },
        set volume(value) {
          howl.volume(value, id);
        },
        stop: () => {
          howl.stop(id);
          howl.off('end', undefined, id);
        },
      };
    },
    close() {
      howl.unload();
      URL.revokeObjectURL(url);
    },
  };
}
