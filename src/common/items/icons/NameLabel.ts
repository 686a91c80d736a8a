import { Label } from '#engine/display/Label.ts';
import type { TextRun } from '#engine/text/TextRun.ts';
import { type Ground, groundOf } from '../../look/groundOf.ts';
import { type NameColour, nameColour } from './nameColour.ts';

const looks = { silk: 'c lines', night: 'c night lines', picture: 'c lit lines' } as const;

/** The name below an icon, in two lines at most and always of one size. It can be read on silk, on dark ground and over pictures. */
export class NameLabel extends Label {
  private shown:
    | { readonly text: string; readonly quality: number | undefined; readonly colour: NameColour }
    | undefined;
  private ground: Ground | 'picture' = 'silk';
  private isKnown = false;
  private isPlated = false;

  constructor() {
    super('', looks.silk);
    this.size = 18;
    this.mostLines = 2;
  }

  show(text: string, quality: number | undefined, colour: NameColour): void {
    this.shown = { text, quality, colour };
    this.textFlow = this.coloured();
  }

  /** On a plate one line stands in its middle; else names begin right below their icons. */
  set plated(isPlated: boolean) {
    if (isPlated === this.isPlated) return;
    this.isPlated = isPlated;
    this.dress();
  }

  private dress(): void {
    const look = looks[this.ground];
    this.look = this.isPlated ? look.replace('lines', 'middle') : look;
    this.textFlow = this.coloured();
  }

  private coloured(): readonly TextRun[] {
    if (!this.shown) return [];
    const { text, quality, colour } = this.shown;
    return [{ text, colour: nameColour(colour, quality, this.ground === 'silk') }];
  }

  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    if (!onStage) this.isKnown = false;
  }

  /** Only now everything stands where it belongs. */
  override adapted(): (() => void) | undefined {
    if (this.isKnown) return undefined;
    this.isKnown = true;
    const ground = groundOf(this) ?? 'picture';
    if (ground === this.ground) return undefined;
    return () => {
      this.ground = ground;
      this.dress();
    };
  }
}
