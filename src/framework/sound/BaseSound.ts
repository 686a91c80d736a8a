import { clock } from '#engine/clock.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import type { Sound } from '#engine/sound/Sound.ts';

/** Gets each sound once, and plays it as soon as it is there. */
export abstract class BaseSound {
  /** What is to be played on its arrival, and since when. */
  protected readonly _loadingCache = new Map<string, number>();
  protected _volume = 1;

  /** Absent at first: then it is being loaded, and `loadedPlay` follows. */
  protected getSound(key: string): Sound | undefined {
    const sound = resources.get<Sound>(key);
    if (sound || this._loadingCache.has(key)) return sound;
    // The buttons of the login screen are tapped before the game has its list of files.
    if (!resources.knows(key) && !key.includes('/')) return undefined;
    this._loadingCache.set(key, clock.now());
    void this.load(key).then((loaded) => this.onResourceLoadComplete(loaded, key));
    return undefined;
  }

  protected load(key: string): Promise<Sound | undefined> {
    return resources.load(key, 'sound');
  }

  private onResourceLoadComplete(sound: Sound | undefined, key: string): void {
    const asked = this._loadingCache.get(key);
    if (asked === undefined) return;
    this._loadingCache.delete(key);
    if (sound) this.loadedPlay(key, clock.now() - asked);
  }

  /** `late`: milliseconds since the sound was asked for. */
  protected abstract loadedPlay(key: string, late: number): void;
}
