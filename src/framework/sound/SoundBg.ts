import { type Cancel, clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import type { Sound, SoundChannel } from '#engine/sound/Sound.ts';
import { BaseSound } from './BaseSound.ts';

/** Seconds in which a track gives way to the next one. */
const change = 0.8;
/** Seconds in which music comes back after a fanfare. */
const comeBack = 1.5;
/** How much of it is left under one. */
const under = 0.2;

/** Music: one track at a time, round and round. */
export class SoundBg extends BaseSound {
  /** '' for none. */
  private _currBg = '';
  private _currSoundChannel: SoundChannel | undefined;
  /** No track begins before this moment: the last one is fading, or a fanfare is heard. */
  private quietUntil = 0;
  private cancelTimer: Cancel | undefined;

  play(key: string): void {
    if (key === this._currBg) return;
    if (this._currSoundChannel) this.keepQuiet(change);
    this.end(change);
    this._currBg = key;
    const sound = this.getSound(key);
    if (sound) this.playSound(sound);
    else Log.warn('Bg playSound parms: ', key);
  }

  /** After that the same track may begin anew. */
  stop(): void {
    this.end();
  }

  private end(seconds = 0): void {
    this.cancelTimer?.();
    this._currSoundChannel?.stop(seconds);
    this._currSoundChannel = undefined;
    this._currBg = '';
  }

  setVolume(volume: number): void {
    this._volume = volume;
    this._currSoundChannel?.fade(volume);
  }

  /** Steps back for so many seconds; what is to begin meanwhile waits. */
  stepBack(seconds: number): void {
    this.keepQuiet(seconds);
    if (!this._currSoundChannel) return;
    this._currSoundChannel.fade(this._volume * under, 0.15);
    this.whenFree(() => this._currSoundChannel?.fade(this._volume, comeBack));
  }

  private keepQuiet(seconds: number): void {
    this.quietUntil = Math.max(this.quietUntil, clock.now() + seconds * 1000);
  }

  /** Asks again then: another fanfare may have begun. */
  private whenFree(act: () => void): void {
    this.cancelTimer?.();
    const wait = this.quietUntil - clock.now();
    if (wait <= 0) act();
    else this.cancelTimer = clock.after(wait, () => this.whenFree(act));
  }

  private playSound(sound: Sound): void {
    this.whenFree(() => {
      this._currSoundChannel = sound.play({ loop: true, volume: this._volume });
    });
  }

  /** Nobody asks for it again while the scene lasts. */
  protected override load(key: string): Promise<Sound | undefined> {
    return resources.loadUntilThere(key, 'sound');
  }

  protected override loadedPlay(key: string): void {
    const sound = this.getSound(key);
    if (sound && key === this._currBg) this.playSound(sound);
  }
}
