import { clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import type { PlayOptions, SoundChannel } from '#engine/sound/Sound.ts';
import { BaseSound } from './BaseSound.ts';
import { SoundConst, variedSounds } from './SoundConst.ts';

/** Milliseconds from one start of a sound to its next. A skill asks for its sound once for each of its targets. */
const interval = 80;
/** Milliseconds after which the click of a button would seem to come from the next tap. */
const latestClick = 300;

/** Sounds that are played once, many at a time. */
export class SoundEffects extends BaseSound {
  /** The latest play of each. */
  private readonly effObj = new Map<string, SoundChannel>();
  private readonly started = new Map<string, number>();

  play(key: string): void {
    const now = clock.now();
    if (now - (this.started.get(key) ?? -interval) < interval) return;
    const channel = this.begin(key, variedSounds.has(key) ? this.varied() : { volume: this._volume });
    if (!channel) return;
    this.effObj.set(key, channel);
    this.started.set(key, now);
  }

  prepare(key: string): void {
    if (resources.knows(key)) void resources.load(key, 'sound');
  }

  /** Gives the sound that is playing to the caller, who may stop it. Absent if it has to be loaded first. */
  guidePlay(key: string): SoundChannel | undefined {
    return this.begin(key, { volume: this._volume });
  }

  /** Stops a sound, also one that is only going to play when it is loaded. */
  stop(key: string): void {
    this._loadingCache.delete(key);
    this.started.delete(key);
    this.effObj.get(key)?.stop();
    this.effObj.delete(key);
  }

  /** Sets the volume of what is played from now on. */
  setVolume(volume: number): void {
    this._volume = volume;
  }

  private begin(key: string, options: PlayOptions): SoundChannel | undefined {
    const sound = this.getSound(key);
    if (!sound) Log.warn('Effect playSound parms: ', key);
    return sound?.play(options);
  }

  /** Up to half a semitone higher or lower, and a little softer: no two blows of a sword are alike. */
  private varied(): PlayOptions {
    return { volume: this._volume * (0.8 + 0.2 * Math.random()), rate: 2 ** ((Math.random() - 0.5) / 12) };
  }

  protected override loadedPlay(key: string, late: number): void {
    if (key !== SoundConst.button_effect || late <= latestClick) this.play(key);
  }
}
