import { assign } from '#engine/assign.ts';
import { type Cancel, clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { resources } from '#engine/resource/ResourceManager.ts';

/** A sound as the runtimes of mini-games and quick games play it. */
export interface InnerAudio {
  src: string;
  loop: boolean;
  play(): void;
  stop(): void;
}

type Player = Pick<InnerAudio, 'play' | 'stop'>;
type Kept = Map<string, Promise<Player | undefined>>;

/**
 * Music that begins again after so many seconds, while its last notes still ring. One player would only go on when they have
 * faded, so two take turns. These runtimes do not tell how far a player is: the clock does.
 */
function inTurns(players: InnerAudio[], seam: number): Player {
  let cancel: Cancel | undefined;
  const play = (): void => {
    players[0]?.play();
    players.reverse();
    cancel = clock.after(seam * 1000, play);
  };
  return {
    play,
    stop() {
      cancel?.();
      for (const player of players) player.stop();
    },
  };
}

/** Plays through the runtime of a channel. Each sound is made when it is first heard, and kept for the run. */
export class RuntimeSounds {
  private readonly effectAudio: Kept = new Map();
  private readonly bgAudio: Kept = new Map();
  private curBg = '';
  /** Counts what was asked of the music. Loading takes a while: only the latest wish counts when it is done. */
  private wish = 0;

  /** `fetch` gives the source under which the runtime plays an address. */
  constructor(
    private readonly create: () => InnerAudio,
    private readonly fetch: (url: string) => string | Promise<string>,
  ) {}

  async playEffect(name: string): Promise<void> {
    (await this.audio(this.effectAudio, name))?.play();
  }

  async playBg(name: string): Promise<void> {
    void this.stopBg(this.curBg);
    this.curBg = name;
    const wish = ++this.wish;
    const audio = await this.audio(this.bgAudio, name);
    if (this.wish === wish) audio?.play();
  }

  async stopBg(name: string): Promise<void> {
    if (this.curBg === name) this.wish++;
    (await this.bgAudio.get(name))?.stop();
  }

  private audio(kept: Kept, name: string): Promise<Player | undefined> {
    let audio = kept.get(name);
    if (!audio) {
      audio = this.load(name, kept === this.bgAudio).catch((reason) => {
        kept.delete(name);
        Log.error('1001: a sound could not be loaded:', reason);
        return undefined;
      });
      kept.set(name, audio);
    }
    return audio;
  }

  private async load(name: string, isMusic: boolean): Promise<Player> {
    const url = `${globalThis._gameCfg_.resURL}resource/sounds/${name.replace('_mp3', '.mp3')}`;
    const src = await this.fetch(url);
    const seam = isMusic && resources.entryOf(name)?.seam;
    const player = () => assign(this.create(), { src, loop: isMusic && !seam });
    return seam ? inTurns([player(), player()], seam) : player();
  }
}
