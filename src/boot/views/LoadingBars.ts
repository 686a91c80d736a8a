import { assign } from '#engine/assign.ts';
import { type Cancel, clock } from '#engine/clock.ts';
import { afterimage } from '#engine/display/Afterimage.ts';
import { Group } from '#engine/display/Group.ts';
import { Label } from '#engine/display/Label.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { LoginUtil } from '../LoginUtil.ts';
import { BootBitmap } from '../widgets/BootBitmap.ts';
import { BootProgressBar } from '../widgets/BootProgressBar.ts';

const maximum = 640;
/** The upper bar begins with what has been loaded before the login screen. */
const begun = 70;
const step = 30;

/** Keeps the player company while the game loads: nobody knows how long that takes, so one bar runs again and again. */
export class LoadingBars extends Group {
  private readonly upper = this.addBar('upperBar', 46, 'dl_bar_jdtd_c_png');
  private readonly lower = this.addBar('lowerBar', 118, 'dl_bar_jdtd_a_png');
  private readonly tip = this.addText('tip', 146, '');
  private textList: readonly string[] = [];
  private readonly running: Cancel[] = [];

  constructor() {
    super();
    this.width = 440;
    this.height = 200;
    const board = new BootBitmap('v1_jg_dl_di_png');
    this.add(assign(board, { width: '100%', height: '100%' } as const), 0);
    this.addText('caption', 74, LoginUtil.tr(1));
    this.once('removed', this.stop, this);
  }

  private addBar(name: string, top: number, fill: string): BootProgressBar {
    const bar = this.add(assign(new BootProgressBar(), { name, top, centerX: 0, maximum }));
    const track = { bgStr: 'dl_bar_jdtd_b_png', bgW: 400, bgH: 26 };
    bar.initData({ w: 400, h: 26, ...track, thumbStr: fill, thumbW: 384, thumbH: 12 });
    return bar;
  }

  private addText(name: string, top: number, markup: string): Label {
    const label = assign(new Label('', 'c lit s'), { name, top, left: 12, right: 12, height: 28 });
    label.textFlow = LoginUtil.formatTextFlow(markup);
    return this.add(label);
  }

  /** A link for channels whose runtime may have stored something broken. */
  addClearLink(clear: () => void): void {
    this.addText('clearLink', 172, LoginUtil.tr(2)).on('tap', clear);
  }

  start(): void {
    this.stop();
    this.textList = [4124, 4125, 4126, 4127, 4128].map((id) => LoginUtil.tr(id));
    this.tip.text = this.textList[0] as string;
    this.upper.value = begun;
    this.lower.value = 0;
    Tween.get(this.upper).to({ value: maximum }, 500);
    this.running.push(
      clock.every(1000, () => {
        afterimage.expect();
        this.tip.text = this.textList[Math.floor(Math.random() * this.textList.length)] as string;
      }),
      clock.onFrame(() => {
        this.lower.value = (this.lower.value >= maximum ? 0 : this.lower.value) + step;
      }),
    );
  }

  private stop(): void {
    Tween.remove(this.upper);
    for (const cancel of this.running.splice(0)) cancel();
  }
}
