import { assign } from '../assign.ts';
import { Group } from '../display/Group.ts';
import { Image } from '../display/Image.ts';
import { Label } from '../display/Label.ts';
import type { Size } from '../display/Part.ts';
import { stageOf } from '../display/Stage.ts';
import { isSecondTap, letRest, type Spot } from '../input/rest.ts';
import type { Touches } from '../input/touch.ts';
import type { Colour } from '../text/colour.ts';
import { Control } from './Control.ts';

/** gold: the one main action; jade: confirms or is free; blue: neutral; red: attacks or can't be undone. */
export type ButtonColour = 'gold' | 'jade' | 'blue' | 'red';

export interface Price {
  /** Name of a picture. */
  readonly icon: string;
  readonly amount: string | number;
  /** The player owns less than the price. The button stays alive: it leads to where there is more. */
  readonly lacking?: boolean;
}

/** How far a pressed button goes down. */
const sink = 3;
/** Buttons under this height have smaller words. */
const low = 56;

/** Without what only counts on. */
const wordsOf = (text: string | number): string => String(text).replace(/[\d.,:%]+/g, '');

/** A button with a word, an icon, a price or all of them on it, in one of the kit's colours or with pictures of its own. */
export class Button extends Control {
  /** Pictures for the three states. Without one for `pressed` or `disabled` the first one sinks or turns grey. */
  private faces: readonly [normal: string, pressed?: string, disabled?: string] = [''];
  private kitColour: ButtonColour | undefined;
  private readonly picture = this.add(new Image());
  /** What stands on the picture. Arrows and signs have nothing there. */
  private contents: Group | undefined;
  private word: Label | undefined;
  private wordLook = 'c button';
  private wordOutline: Colour | undefined;
  private before: Image | undefined;
  private cost: { readonly icon: Image; readonly amount: Label } | undefined;
  private given: Price | undefined;
  /** Grey for want of a picture for `disabled`. */
  private isGreyedOut = false;
  /** Greyed by its owner, in one of the kit's colours. */
  private isDimmed = false;
  /** Where it was tapped since its last `turn`, and who knows of later touches. */
  private lastTap: { readonly spot: Spot; readonly touches: Touches } | undefined;
  private told: string | number | undefined;

  get colour(): ButtonColour | undefined {
    return this.kitColour;
  }
  set colour(colour: ButtonColour) {
    this.kitColour = colour;
    this.setFaces(`ui/button-${colour}-normal`, `ui/button-${colour}-pressed`, `ui/button-${colour}-disabled`);
  }

  /** Any picture in place of the kit's colours. */
  get face(): string {
    return this.faces[0];
  }
  set face(name: string) {
    this.kitColour = undefined;
    this.setFaces(name);
  }

  /** A grey button still takes taps. In the kit's colours it looks like a disabled one. */
  override get grey(): boolean {
    return this.isDimmed || super.grey;
  }
  override set grey(value: boolean) {
    this.isDimmed = value && this.kitColour !== undefined;
    super.grey = value && !this.isDimmed;
    if (this.kitColour) this.stateChanged();
  }

  setFaces(normal: string, pressed?: string, disabled?: string): void {
    this.faces = [normal, pressed, disabled];
    this.stateChanged();
  }

  get label(): string {
    return this.word?.text ?? '';
  }
  set label(text: string | number) {
    if (text === '' && !this.word) return;
    if (this.lastTap && wordsOf(text) !== wordsOf(this.label)) this.turn();
    const word = this.word ?? this.newWord();
    word.text = text;
    word.visible = text !== '';
  }

  private newWord(): Label {
    const word = new Label('', this.wordLook);
    if (this.wordOutline !== undefined) word.outlineColour = this.wordOutline;
    const price = this.cost ? this.holder.indexOf(this.cost.icon) : undefined;
    this.word = this.holder.add(assign(word, { left: 0, right: 0, top: 0, bottom: 0 }), price);
    return word;
  }

  private get holder(): Group {
    this.contents ??= this.add(
      assign(new Group(), { gap: 6, align: 'center', cross: 'center' } as const),
      this.indexOf(this.picture) + 1,
    );
    return this.contents;
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(value: boolean) {
    const spot = value && !super.visible && stageOf(this)?.touches.lastSpot;
    // It may have taken the place of one that he is tapping once more.
    if (spot) letRest(this, 500, spot);
    super.visible = value;
  }

  /** How the word looks, for buttons with a picture of their own. */
  set look(words: string) {
    this.wordLook = words;
    if (this.word) this.word.look = words;
  }

  /** Colour of the line round its letters. */
  set outline(colour: Colour) {
    this.wordOutline = colour;
    if (this.word) this.word.outlineColour = colour;
  }

  /** Name of a picture before the word. */
  set icon(name: string) {
    if (name === '' && !this.before) return;
    this.holder.flow = 'row';
    this.before ??= this.holder.add(new Image(), 0);
    this.before.source = name;
    this.before.visible = name !== '';
  }

  /**
   * From now on it does something else. Who is tapping it once more for what it did gets nothing for half a second. Other words
   * or another price on it tell so by themselves.
   */
  turn(): void {
    const { lastTap } = this;
    // Whoever has touched something else since has chosen there what this does now.
    if (lastTap && isSecondTap(lastTap.touches.lastSpot, lastTap.spot)) letRest(this);
    this.lastTap = undefined;
  }

  /** What a tap does or costs now, where other parts of the screen tell that: another value is a `turn`. */
  set does(what: string | number) {
    if (what !== this.told) this.turn();
    this.told = what;
  }

  protected override tapped(): void {
    const touches = stageOf(this)?.touches;
    this.lastTap = touches && { spot: touches.lastSpot, touches };
    super.tapped();
  }

  get price(): Price | undefined {
    return this.given;
  }
  set price(price: Price | undefined) {
    // What was free costs something now, or the next one costs more.
    if (price && price.amount !== this.given?.amount) this.turn();
    this.given = price;
    if (price) {
      this.holder.flow = 'row';
      this.cost ??= { icon: this.holder.add(new Image()), amount: this.holder.add(new Label('', 'button')) };
      this.cost.icon.source = price.icon;
      this.cost.amount.text = price.amount;
    }
    for (const part of Object.values(this.cost ?? {})) part.visible = price !== undefined;
    this.stateChanged();
  }

  /** Sizes of words and pictures for this button; a long word gets what the price leaves. */
  private fit(width: number, height: number): void {
    const { contents, word } = this;
    if (!contents) return;
    const small = height < low;
    for (const text of [word, this.cost?.amount]) if (text) text.size = small ? 20 : 23;
    for (const icon of [this.before, this.cost?.icon]) if (icon) icon.width = small ? 28 : 32;
    if (contents.flow !== 'row' || !word) return;
    const others = contents.children.filter((part) => part !== word && part.visible);
    word.maxWidth = others.reduce((room, part) => room - 6 - part.measure(part.wished(0, 0).width).width, width);
  }

  protected override stateChanged(): void {
    const [normal, pressed = normal, disabled = normal] = this.faces;
    const isLit = this.enabled && !this.isDimmed;
    this.picture.source = isLit ? (this.pressed ? pressed : normal) : disabled;
    // Only when that changes: an owner may grey a button that still takes taps, and a press must not colour it again.
    const isGreyedOut = !this.enabled && disabled === normal;
    const isNews = isGreyedOut !== this.isGreyedOut;
    // First: in one of the kit's colours greying leads here again.
    this.isGreyedOut = isGreyedOut;
    if (isNews) this.grey = isGreyedOut;
    if (this.kitColour) {
      const look = `button ${isLit ? this.kitColour : 'off'}`;
      this.look = `c ${look}`;
      if (this.cost) this.cost.amount.look = isLit && this.given?.lacking ? `${look} bad` : look;
    }
    this.invalidate();
  }

  protected override measureContent(width: number | undefined, height: number | undefined): Size {
    const natural = this.picture.measure(width, height);
    return this.kitColour ? { width: natural.width, height: 60 } : natural;
  }

  protected override arranged(width: number, height: number): void {
    this.fit(width - 12, height);
    const down = this.pressed ? sink : 0;
    // The kit's pressed pictures are drawn lower by themselves, and all of its buttons have a thick lower edge.
    this.picture.arrange(0, this.faces[1] ? 0 : down, width, height);
    this.contents?.arrange(6, down, width - 12, this.wordHeight(height));
  }

  /** Height in whose middle the word stands. */
  protected wordHeight(height: number): number {
    return this.kitColour ? height - 5 : height;
  }
}
