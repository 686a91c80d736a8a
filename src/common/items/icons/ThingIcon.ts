import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import type { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import type { Part, Size } from '#engine/display/Part.ts';
import type { TextRun } from '#engine/text/TextRun.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { getEffByQuality, getFrameByQuality } from '../qualityLooks.ts';
import { Foot } from './Foot.ts';
import type { NameColour } from './nameColour.ts';
import { boxOf, fontSize, newPicture, newWords, type PictureName, type WordName } from './pieces.ts';

/** What an icon shows of a row or record. */
export interface Shown {
  readonly name?: string;
  readonly icon?: string;
  readonly quality?: number;
  readonly signicon?: string;
}

const usualSide = 96;
/** Room for the two lines below the square, clear of the chosen one's frame, and how much wider than the square it is. */
const footRoom = { height: 40, gap: 2, wider: 24 } as const;
/** The glow runs within the frame: light that falls on silk is only a smear. */
const glowShare = 0.8;

/**
 * The square icon of a thing in the frame of its quality, with what stands on it and a line of text below. It is as large
 * as its room allows, 96 at most. Icons of all kinds of things extend it, so that they look alike and load the same way.
 */
export class ThingIcon extends Group {
  override touchChildren = false;
  /** Name of the glow of a quality. */
  protected readonly glowOf = getEffByQuality;
  /** The longest side that its square may have. */
  protected mostSide = usualSide;
  private readonly pictures: Partial<Record<PictureName, Image>> = {};
  private readonly words: Partial<Record<WordName, Label>> = {};
  private readonly hidden = new Set<WordName>();
  /** The line below the square. */
  protected readonly foot = new Foot((label) => this.add(label));
  /** Holds the glow of rare things, and is as large as the icon for which that was drawn. */
  protected light: Group | undefined;
  private glowWanted: string | undefined;
  private glowShown: string | undefined;

  constructor() {
    super();
    this.show('frame', getFrameByQuality());
    this.on('tap', this.tapped, this);
  }

  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    this.shine();
  }

  // ---- for the icons of each kind ----

  protected tapped(): void {}

  protected playTap(): void {
    App.SoundManager?.playEffect(SoundConst.button_effect);
  }

  /** A picture on the square; true for the usual one, an empty name or false for none. */
  protected show(name: PictureName, source: string | boolean | undefined): void {
    const wanted = Boolean(source);
    const known = this.pictures[name];
    if (!known && !wanted) return;
    const picture = known ?? this.add(newPicture(name), this.depthOf(name));
    this.pictures[name] = picture;
    if (name === 'plate') this.foot.plated = wanted;
    if (name === 'picture') picture.face = String(source).startsWith('hero/');
    if (typeof source === 'string') picture.source = source;
    picture.visible = wanted;
  }

  /** Takes the colour out of all pictures on the square, as for what is missing. */
  protected fade(isFaded: boolean): void {
    for (const picture of Object.values(this.pictures)) picture.grey = isFaded;
  }

  /** Grounds lie below the frame, all other pictures below the words and marks. */
  private depthOf(name: PictureName): number | undefined {
    if (name === 'ground' || name === 'plate') return 0;
    const pictures: Part[] = Object.values(this.pictures);
    const others = this.children.findIndex((part) => part !== this.light && !pictures.includes(part));
    return others < 0 ? undefined : others;
  }

  /** Words on the square; an empty text for none. */
  protected write(name: WordName, text: string | number | readonly TextRun[] | undefined): void {
    const known = this.words[name];
    if (!known && (text === undefined || text === '')) return;
    const label = known ?? this.add(assign(newWords(name), { visible: !this.hidden.has(name) }));
    this.words[name] = label;
    if (typeof text === 'object') label.textFlow = text;
    else label.text = text ?? '';
  }

  protected setWordsVisible(name: WordName, visible: boolean): void {
    if (visible) this.hidden.delete(name);
    else this.hidden.add(name);
    const label = this.words[name];
    if (label) label.visible = visible;
  }

  /** Frame, picture, glow, sign and name of a thing. */
  protected showThing(thing: Shown, colour?: NameColour, hidesGlow = false): void {
    const { quality = 0, icon, name = '', signicon } = thing;
    this.show('frame', getFrameByQuality(quality));
    this.show('picture', icon);
    this.write('sign', signicon);
    this.foot.show(name, quality, colour);
    this.glow(hidesGlow ? 0 : quality);
  }

  /** Lets the icon glow as its quality does; 0 for not at all. */
  protected glow(quality: number): void {
    this.glowWanted = this.glowOf(quality);
    this.shine();
  }

  private shine(): void {
    const name = this.onStage ? this.glowWanted : undefined;
    if (name === this.glowShown) return;
    this.light ??= this.add(assign(new Group(), { width: usualSide, height: usualSide, alpha: 0.7 }), 2);
    if (this.glowShown) App.SkeletonUtils?.removeEffect(this.light, this.glowShown);
    if (name) App.SkeletonUtils?.addUIEffect(this.light, name, usualSide / 2, usualSide / 2);
    this.glowShown = name;
  }

  // ---- size ----

  private get room() {
    return this.foot.visible ? { wide: footRoom.wider, high: footRoom.gap + footRoom.height } : { wide: 0, high: 0 };
  }

  /** Side of the square. */
  get side(): number {
    return this.sideIn(this.boxWidth, this.boxHeight);
  }

  private sideIn(width = this.mostSide * 2, height = this.mostSide * 2): number {
    const { wide, high } = this.room;
    return Math.max(0, Math.min(this.mostSide, width - wide, height - high));
  }

  protected override measureContent(width: number | undefined, height: number | undefined): Size {
    const side = this.sideIn(width, height);
    const { wide, high } = this.room;
    return { width: width ?? side + wide, height: height ?? side + high };
  }

  protected override arranged(width: number, height: number): void {
    const side = this.sideIn(width, height);
    const left = Math.round((width - side) / 2);
    for (const [name, part] of Object.entries({ ...this.pictures, ...this.words })) {
      const [x, y, wide, high] = boxOf(name as PictureName | WordName, side);
      if (part instanceof Label) part.size = fontSize(name as WordName, side);
      part.arrange(left + x, y, wide, high);
    }
    this.foot.label?.arrange(3, side + footRoom.gap, width - 6, footRoom.height);
    if (!this.light) return;
    const inset = (side * (1 - glowShare)) / 2;
    this.light.scale = (side / usualSide) * glowShare;
    this.light.arrange(left + inset, inset, usualSide, usualSide);
  }
}
