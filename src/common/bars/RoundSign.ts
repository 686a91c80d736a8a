import { assign } from '#engine/assign.ts';
import type { Dot } from '#engine/controls/RedDot.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import { TapGroup } from '../buttons/TapGroup.ts';
import { Countdown, Ticker } from '../time/Countdown.ts';
import { DateUtils } from '../time/DateUtils.ts';
import { LockMark } from './LockMark.ts';
import { removeLight, showLight } from './light.ts';

export type Medal = 'red' | 'jade' | 'lake' | 'night' | 'violet' | 'gold' | 'silk';

/** What a round sign shows, and where it leads. */
export interface SignInfo {
  /** Name of the part that shows the sign. */
  readonly name: string;
  /** Name of a picture. That of a person fills the medal. */
  readonly icon: string;
  readonly medal?: Medal;
  readonly text: string;
  /** Seconds that run down, or a word in their place. */
  readonly time?: number | string | undefined;
  /** How those seconds are written, if not as a time alone. */
  readonly timeText?: ((left: number) => string) | undefined;
  /** Called when the time has run out before the eyes of the player. */
  readonly over?: () => unknown;
  readonly dot?: Dot;
  /** The level that opens it, while it is closed. */
  readonly until?: string | undefined;
  /** A light behind it: it is worth a look. */
  readonly shines?: boolean;
  readonly open: () => unknown;
}

type Box = readonly [x: number, y: number, width: number, height: number];
const place = ([left, top, width, height]: Box) => ({ left, top, width, height });

/** Seconds from which on a time says more than a name. */
const soon = 3600;

/** Over a map: of a sign that ends soon `time` stands in place of the name, or below it with `keepsName`. */
const overMap = {
  size: [88, 90],
  medal: [11, 0, 66, 66],
  icon: [22, 8, 44, 44],
  name: [-6, 62, 100, 24],
  time: [-6, 83, 100, 24],
  dot: [60, -4, 28],
  nameLook: 'c lit x',
  timeLook: 'c lit x gilt',
} as const;
/** On the dark ground of a popup. */
const inPopup = {
  size: [132, 132],
  medal: [26, 0, 80, 80],
  icon: [39, 10, 54, 54],
  name: [0, 76, 132, 26],
  time: [0, 100, 132, 24],
  dot: [84, -2, 28],
  nameLook: 'c night b s',
  timeLook: 'c night x muted',
} as const;

const isPerson = (icon: string) => /^(face|hero)\//.test(icon);

/** A round way from the city or the world into a screen, or something that is on for a while. */
export class RoundSign extends TapGroup {
  /** With a time its name stays, too. */
  keepsName = false;
  private readonly lightGp = this.add(new Group());
  private readonly medalImg = this.add(new Image('ui/medal-night'));
  private readonly iconGp = this.add(new Group());
  readonly iconImg = this.iconGp.add(new Image());
  readonly nameLb: Label;
  readonly timeLb: Label;
  private countLb: Label | undefined;
  private lock: LockMark | undefined;
  private named = '';
  private opens: (() => unknown) | undefined;
  private over: (() => unknown) | undefined;
  private timeText: SignInfo['timeText'];
  private readonly clock = new Ticker(
    this,
    (left) =>
      this.tell(
        left > soon && !this.keepsBoth ? this.text : (this.timeText?.(left) ?? DateUtils.formatByType(1000 * left, 1)),
      ),
    () => this.over?.(),
  );

  constructor(private readonly design: typeof overMap | typeof inPopup = overMap) {
    super();
    const [width, height] = design.size;
    assign<RoundSign>(this, { width, height });
    const [x, y, side] = design.medal;
    assign(this.lightGp, place([x + side / 2, y + side / 2, 0, 0]));
    assign(this.medalImg, place(design.medal));
    this.nameLb = this.add(assign(new Label('', design.nameLook), place(design.name)));
    this.timeLb = this.add(assign(new Label('', design.timeLook), place(design.time), { visible: false }));
    this.on('tap', () => this.opens?.());
  }

  set icon(name: string) {
    this.iconImg.source = name;
    const [x, y, side] = isPerson(name) ? this.design.medal : this.design.icon;
    const inside = isPerson(name) ? 6 : 0;
    const width = side - 2 * inside;
    this.iconImg.face = name.startsWith('hero/');
    assign(this.iconImg, { width, height: width });
    assign(this.iconGp, place([x + inside, y + inside, width, width]), { clipCorner: width / 2, clip: isPerson(name) });
  }

  set medal(medal: Medal) {
    this.medalImg.source = `ui/medal-${medal}`;
  }

  get text(): string {
    return this.named;
  }
  set text(name: string) {
    this.named = name;
    this.nameLb.text = name;
  }

  /** How many it stands for, in place of a picture. */
  set count(count: string) {
    this.countLb ??= this.add(assign(new Label('', 'c b h'), place([11, 0, 66, 62])));
    this.countLb.text = count;
  }

  set until(level: string | undefined) {
    if (level !== undefined) this.lock ??= this.add(assign(new LockMark(), place(this.design.medal)));
    if (this.lock) this.lock.until = level;
  }

  set shines(shines: boolean) {
    if (shines) showLight(this.lightGp, this.design.medal[2]);
    else removeLight(this.lightGp);
  }

  /** Seconds, or a word. Over a map it takes the place of the name unless that is kept, or there is much time left. */
  set time(time: number | string | undefined) {
    const hasTime = time !== undefined && time !== '';
    this.timeLb.visible = hasTime && this.keepsBoth;
    if (this.design === overMap) this.height = this.timeLb.visible ? 114 : 90;
    this.clock.start(typeof time === 'number' ? new Countdown(time) : undefined);
    if (typeof time === 'string') this.tell(time);
  }

  private get keepsBoth(): boolean {
    return this.keepsName || this.design === inPopup;
  }

  private tell(time: string): void {
    (this.keepsBoth ? this.timeLb : this.nameLb).text = time;
  }

  /** Signs stay where they are and show another thing if need be: news of events come in heaps. */
  show({ name, icon, medal = 'red', text, time, timeText, over, dot, until, shines = false, open }: SignInfo): void {
    this.over = over;
    this.timeText = timeText;
    this.opens = open;
    assign<RoundSign>(this, { name, icon, medal, text, time, dot, until, shines });
  }

  protected override dotPlace(): readonly [x: number, y: number, side: number] {
    return this.design.dot;
  }
}

export class PopupSign extends RoundSign {
  constructor() {
    super(inPopup);
  }
}
