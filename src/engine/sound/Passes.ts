import { type Cancel, clock } from '../clock.ts';

/**
 * Plays a piece again and again. While the end rings on, the next pass already sounds: an audio element that loops by
 * itself is silent for a tenth of a second each time, so two of them take turns.
 */
export class Passes {
  /** The one that plays comes first. */
  private readonly elements: HTMLAudioElement[];
  private cancelTimer: Cancel | undefined;

  constructor(
    url: string,
    private readonly ringOut: number,
    connect: (audio: HTMLAudioElement) => void,
  ) {
    this.elements = [new Audio(url), new Audio(url)];
    this.elements.forEach(connect);
  }

  /** Rejects as long as the player has not touched the page. */
  async begin(): Promise<void> {
    const [audio] = this.elements;
    if (!audio) return;
    audio.currentTime = 0;
    await audio.play();
    if (this.elements[0] === audio) this.wait(audio);
  }

  private wait(audio: HTMLAudioElement): void {
    const left = audio.duration - this.ringOut - audio.currentTime;
    // A long timer would be some frames off.
    this.cancelTimer =
      left > 1
        ? clock.after((left - 0.5) * 1000, () => this.wait(audio))
        : clock.after(left * 1000, () => void this.takeTurns());
  }

  private async takeTurns(): Promise<void> {
    this.elements.reverse();
    try {
      await this.begin();
    } catch {
      // Some phones let only that element play which a touch has started.
      this.elements.reverse();
      await this.begin().catch(() => undefined);
    }
  }

  end(): void {
    this.cancelTimer?.();
    for (const audio of this.elements.splice(0)) {
      // Without its source the element gives its decoder back.
      audio.removeAttribute('src');
      audio.load();
    }
  }
}
