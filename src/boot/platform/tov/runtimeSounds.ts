import { assign } from '#engine/assign.ts';
import { type Cancel, clock } from '#engine/clock.ts';
import type { MakeSound, PlayOptions, SoundChannel } from '#engine/sound/Sound.ts';

/** A player of the runtimes of mini-games and quick games. Where one knows no volume or rate, it takes no notice. */
export interface InnerAudio {
  src: string;
  loop: boolean;
  volume: number;
  playbackRate: number;
  play(): void;
  stop(): void;
}

/** Seconds between two steps of a fade. */
const step = 0.05;

class RuntimeChannel implements SoundChannel {
  private volume = 0;
  private isOver = false;
  private cancelFade: Cancel | undefined;
  private cancelPass: Cancel | undefined;

  constructor(
    private readonly players: readonly InnerAudio[],
    { loop = false, volume = 1, rate = 1 }: PlayOptions,
    private readonly seam: number | undefined,
  ) {
    for (const player of players) assign(player, { loop: loop && !seam, playbackRate: rate });
    this.fade(volume);
    this.pass(0);
  }

  /** These runtimes do not tell how far a player is, so the clock does. */
  private pass(number: number): void {
    this.players[number % this.players.length]?.play();
    if (this.seam) this.cancelPass = clock.after(this.seam * 1000, () => this.pass(number + 1));
  }

  fade(volume: number, seconds = 0): void {
    this.cancelFade?.();
    this.volume = seconds > step ? this.volume + ((volume - this.volume) * step) / seconds : volume;
    for (const player of this.players) player.volume = this.volume;
    if (seconds > step) this.cancelFade = clock.after(step * 1000, () => this.fade(volume, seconds - step));
  }

  /** A sound that is played anew takes its players over: from then on the old channel must leave them alone. */
  stop(seconds = 0): void {
    if (this.isOver) return;
    if (seconds) {
      this.fade(0, seconds);
      clock.after(seconds * 1000, () => this.stop());
      return;
    }
    this.isOver = true;
    this.cancelFade?.();
    this.cancelPass?.();
    for (const player of this.players) player.stop();
  }
}

/**
 * Sounds that the runtime of a channel plays; `fetch` gives the source under which it plays an address. An effect that still
 * sounds begins anew. Music has two players: at its seam the second begins, while the last notes of the first still ring.
 */
export const runtimeSounds =
  (create: () => InnerAudio, fetch: (url: string) => string | Promise<string>): MakeSound =>
  async ({ url, seam }) => {
    const src = await fetch(url);
    const players = Array.from({ length: seam ? 2 : 1 }, () => assign(create(), { src }));
    let channel: SoundChannel | undefined;
    return {
      play(options = {}) {
        channel?.stop();
        channel = new RuntimeChannel(players, options, seam);
        return channel;
      },
      close: () => channel?.stop(),
    };
  };
