import { assign } from '../assign.ts';
import { Group } from '../display/Group.ts';
import { Image } from '../display/Image.ts';
import { Label } from '../display/Label.ts';
import type { Size } from '../display/Part.ts';
import type { TextRun } from '../text/TextRun.ts';

/** A label with pictures in its text, such as emojis: runs with a `picture` leave gaps, and an image lies over each. */
export class PictureLabel extends Group {
  private readonly words = this.add(new Label());
  private readonly pictures: Image[] = [];

  /** The text without the pictures. */
  get text(): string {
    return this.words.text;
  }
  set text(text: string) {
    this.textFlow = [{ text }];
  }

  set textFlow(runs: readonly TextRun[]) {
    this.words.textFlow = runs;
    const sources = runs.flatMap(({ picture }) => picture ?? []);
    for (const spare of this.pictures.splice(sources.length)) spare.destroy();
    for (const [at, source] of sources.entries()) {
      this.pictures[at] ??= this.add(assign(new Image(), { inLayout: false }));
      this.pictures[at].source = source;
    }
    // The words tell nobody of another text in the same box.
    this.invalidate();
  }

  set look(words: string) {
    this.words.look = words;
    this.invalidate();
  }

  set mostLines(lines: number) {
    this.words.mostLines = lines;
    this.invalidate();
  }

  protected override measureContent(width: number | undefined): Size {
    return this.words.measure(width);
  }

  protected override arranged(width: number, height: number): void {
    this.words.arrange(0, 0, width, height);
    const gaps = this.words.pictureGaps();
    for (const [at, picture] of this.pictures.entries()) {
      // A text that is cut loses its last pictures.
      const { x = 0, y = 0, size = 0 } = gaps[at] ?? {};
      picture.arrange(x, y, size, size);
    }
  }
}
