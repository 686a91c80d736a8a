import { assign } from '#engine/assign.ts';
import { type BarColour, ProgressBar } from '#engine/controls/ProgressBar.ts';
import type { Dot } from '#engine/controls/RedDot.ts';
import { type Rank, Slot } from '#engine/controls/Slot.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import { TapGroup } from '../buttons/TapGroup.ts';
import { SecondTick } from '../time/SecondTick.ts';

/** How far something is. */
export interface PlateBar {
  readonly line: string;
  /** From 0 to 1. */
  readonly share: number;
  readonly colour?: BarColour;
}

/** What a plate shows, and where it leads. */
export interface PlateInfo {
  /** Name of the part that shows the plate. */
  readonly name: string;
  /** Name of a picture. */
  readonly icon: string;
  /** The quality of the person whose bust the picture is. */
  readonly rank?: Rank;
  readonly text: string;
  /** Word of the look of its name. */
  readonly mood?: 'bad';
  /** Below its name. As a function it is asked every second. */
  readonly line?: string | (() => string);
  /** Words of the look of that line. */
  readonly mark?: string;
  /** In place of a line; asked every second. */
  readonly bar?: () => PlateBar;
  readonly dot?: Dot;
  readonly open: () => unknown;
}

/** From the left edge to the words, beside a picture. */
const before = 54;
/** The same beside a face. */
const beforeFace = 62;
/** From the words to the right edge. */
const after = 10;

/** Measures words without a change to a label that is shown. */
let ruler: Label | undefined;
function widthOf({ look }: Label, text: string | number): number {
  ruler ??= new Label();
  return assign(ruler, { look, text }).measure().width;
}

/** What runs or waits, over the city and the world: a picture, a name, and below it a line, or a bar with the line on it. */
export class StatePlate extends TapGroup {
  readonly iconGp = assign(new Group(), { left: 6, centerY: 0, width: 42, height: 42 });
  readonly iconImg = this.iconGp.add(assign(new Image(), { width: 42, height: 42 }));
  readonly nameLb = assign(new Label('', 'b night'), { left: before, right: after, centerY: -1, height: 28 });
  readonly moreLb = assign(new Label('', 'night x'), { left: before, right: after, centerY: 11, height: 24 });
  /** Word of the look of its name. */
  mood: '' | 'bad' = '';
  private before: number = before;
  private slot: Slot | undefined;
  private readonly ground = assign(new Image('ui/plate'), { left: 0, right: 0, top: 0, bottom: 0 });
  private bar: ProgressBar | undefined;
  private info: PlateInfo | undefined;
  private words = '';
  private readonly tick = new SecondTick(this, () => this.showLine());

  constructor() {
    super();
    assign<StatePlate>(this, { width: 176, height: 56 });
    for (const part of [this.ground, this.iconGp, this.nameLb, this.moreLb]) this.add(part);
    this.on('tap', () => this.info?.open());
    this.on('resize', this.fitName, this);
  }

  /** Name of a picture. */
  set icon(name: string) {
    this.iconImg.source = name;
  }

  /** Whether what it opens is open. */
  set chosen(chosen: boolean) {
    this.ground.source = chosen ? 'ui/panel-chosen' : 'ui/plate';
    this.nameLb.look = chosen ? 'b' : 'b night';
  }

  /** A person in the frame of his quality, in place of the picture. */
  private showFace(bust: string, rank: Rank | undefined): void {
    this.iconGp.visible = rank === undefined;
    if (rank !== undefined) {
      this.slot ??= this.add(assign(new Slot(), { left: 4, centerY: 0, width: 52, height: 52 }));
      assign(this.slot, { face: bust, rank });
    }
    if (this.slot) this.slot.visible = rank !== undefined;
    this.before = rank === undefined ? before : beforeFace;
    for (const words of [this.nameLb, this.moreLb]) words.left = this.before;
    if (this.bar) this.bar.left = this.before - 2;
  }

  set text(name: string | number) {
    this.words = String(name);
    this.fitName();
  }

  /** In a column all plates are equally wide: a longer name loses its last words there, "Rebels" of "Black Mountain Rebels". */
  private fitName(): void {
    const room = this.width - this.before - after;
    let name = this.words;
    while (this.width > 0 && name.includes(' ') && widthOf(this.nameLb, name) > room) name = name.replace(/ +\S+$/, '');
    this.nameLb.text = name;
  }

  /** A line below the name; without one the name stands in the middle. */
  setLine(line: string, mark = 'muted'): void {
    if (this.bar) this.bar.visible = false;
    assign(this.moreLb, { look: `night x ${mark}`, text: line, visible: line !== '' });
    this.placeName(line !== '');
  }

  /** The line stands on a bar. */
  setBar(line: string, share: number, colour?: BarColour): void {
    this.bar ??= this.add(
      assign(new ProgressBar(), { left: this.before - 2, right: after - 2, centerY: 11, height: 24 }),
      this.children.indexOf(this.moreLb),
    );
    assign(this.bar, { visible: true, colour, maximum: 1, value: share });
    assign(this.moreLb, { look: 'c lit x', text: line, visible: true });
    this.placeName(true);
  }

  private placeName(isAbove: boolean): void {
    assign(this.nameLb, { look: `b night ${isAbove ? 'x ' : ''}${this.mood}`, centerY: isAbove ? -13 : -1 });
    this.fitName();
  }

  show(info: PlateInfo): void {
    this.info = info;
    const { name, icon, rank, text, mood = '', dot } = info;
    assign<StatePlate>(this, { name, text, mood, dot });
    if (rank === undefined) this.icon = icon;
    this.showFace(icon, rank);
    this.tick.stop();
    if (info.bar || typeof info.line === 'function') this.tick.start();
    else this.showLine();
  }

  private showLine(): void {
    const { line = '', mark, bar } = this.info ?? {};
    if (bar) {
      const { line, share, colour } = bar();
      this.setBar(line, share, colour);
    } else this.setLine(typeof line === 'function' ? line() : line, mark);
  }

  /** The width that its words need. */
  get needed(): number {
    const words = [this.nameLb, this.moreLb].filter(({ visible }) => visible);
    return (
      this.before +
      after +
      Math.max(...words.map((label) => widthOf(label, label === this.nameLb ? this.words : label.text)))
    );
  }

  protected override dotPlace(width: number): readonly [x: number, y: number, side: number] {
    return [width - 20, -8, 28];
  }
}
