import { Log } from '#engine/Log.ts';
import type { Sound, SoundChannel } from '#engine/sound/Sound.ts';
import { BaseSound } from './BaseSound.ts';

/** Music: one track at a time, round and round. */
export class SoundBg extends BaseSound {
  /** '' for none. */
  private _currBg = '';
  private _currSoundChannel: SoundChannel | undefined;

  play(key: string): void {
    if (key === this._currBg) return;
    this.stop();
    this._currBg = key;
    const sound = this.getSound(key);
    if (sound) this.playSound(sound);
    else Log.warn('Bg playSound parms: ', key);
  }

  /** After that the same track may begin anew. */
  stop(): void {
    this._currSoundChannel?.stop();
    this._currSoundChannel = undefined;
    this._currBg = '';
  }

  setVolume(volume: number): void {
    this._volume = volume;
    if (this._currSoundChannel) this._currSoundChannel.volume = volume;
  }

  private playSound(sound: Sound): void {
    this._currSoundChannel = sound.play({ loop: true, volume: this._volume });
  }

  protected override loadedPlay(key: string): void {
    const sound = this.getSound(key);
    if (sound && key === this._currBg) this.playSound(sound);
  }
}
