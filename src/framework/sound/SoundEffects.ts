import { Log } from '#engine/Log.ts';
import type { SoundChannel } from '#engine/sound/Sound.ts';
import { BaseSound } from './BaseSound.ts';

/** Sounds that are played once, many at a time. */
export class SoundEffects extends BaseSound {
  /** The latest play of each. */
  private readonly effObj = new Map<string, SoundChannel>();

  play(key: string): void {
    const channel = this.guidePlay(key);
    if (channel) this.effObj.set(key, channel);
  }

  /** Gives the sound that is playing to the caller, who may stop it. Absent if it has to be loaded first. */
  guidePlay(key: string): SoundChannel | undefined {
    const sound = this.getSound(key);
    if (!sound) Log.warn('Effect playSound parms: ', key);
    return sound?.play({ volume: this._volume });
  }

  /** Stops a sound, also one that is only going to play when it is loaded. */
  stop(key: string): void {
    this._loadingCache.delete(key);
    this.effObj.get(key)?.stop();
    this.effObj.delete(key);
  }

  /** Sets the volume of what is played from now on. */
  setVolume(volume: number): void {
    this._volume = volume;
  }

  protected override loadedPlay(key: string): void {
    this.play(key);
  }
}
