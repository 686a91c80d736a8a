import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import type { TouchEvent } from '#engine/input/touch.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ActivityConfig } from '#modules/activity/activity/ActivityConfig.ts';

interface Slide {
  /** Name of a picture. */
  readonly banner: string;
  readonly callback: () => unknown;
  readonly callObj?: unknown;
}

const [width, height] = [235, 94];
const slideTime = 300;
/** A finger that moves less has tapped; from there up to a swipe the banner only gives way. */
const [mostOfTap, leastOfSwipe] = [12, 30];
/** The last dot stands for all further banners. */
const mostDots = 4;

/** Banners that follow one another by themselves or by a swipe. A tap opens what a banner announces. */
export class ActSlideShowView extends Group {
  cur = 0;
  /** Seconds for each banner. */
  readonly showTime = Number(ActivityConfig.init.showTime?.value);
  private showList: readonly Slide[] = [];
  private startX: number | undefined;
  private localX = 0;
  private readonly bannerGp = this.add(assign(new Group(), { flow: 'row', inLayout: false, height } as const));
  private readonly pageIndexGp = this.add(
    assign(new Group(), {
      flow: 'row',
      align: 'end',
      gap: -1,
      right: 6,
      bottom: 2,
      touchEnabled: false,
    } as const),
  );

  constructor() {
    super();
    this.width = width;
    this.height = height;
    this.clip = true;
    this.centerX = 0;
    this.centerY = 0;
    this.bannerGp
      .on('touchBegin', this.touchBegin, this)
      .on('touchMove', this.touchMove, this)
      .on('touchEnd', this.touchEnd, this)
      .on('touchReleaseOutside', this.touchEnd, this);
  }

  updateSliderShow(slides: readonly Slide[]): void {
    this.showList = slides;
    this.empty();
    for (const { banner } of slides) this.bannerGp.add(assign(new Image(banner), { width, height }));
    for (let dot = 0; dot < Math.min(mostDots, slides.length); dot++) this.pageIndexGp.add(new Image());
    if (this.cur >= slides.length) this.cur = 0;
    this.bannerGp.x = -this.cur * width;
    this.startLunbo();
  }

  startLunbo(): void {
    this.drawDots();
    if (this.showTime > 0 && this.showList.length > 1)
      App.TimerManager.doTimer(this.showTime * 1000, 0, this.advance, this);
  }

  stopLunbo(): void {
    App.TimerManager.remove(this.advance, this);
  }

  private advance(): void {
    this.cur = (this.cur + 1) % this.showList.length;
    this.drawDots();
    this.slide(this.cur === 0);
  }

  /** `jumps`: at once. On the way back to the first banner all others would fly past. */
  private slide(jumps = false): void {
    Tween.remove(this.bannerGp);
    Tween.get(this.bannerGp).to({ x: -this.cur * width }, jumps ? 0 : slideTime);
  }

  private drawDots(): void {
    for (const [at, dot] of (this.pageIndexGp.children as readonly Image[]).entries()) {
      const isLast = at === mostDots - 1;
      const isOn = isLast ? this.cur >= at : this.cur === at;
      dot.source = `zjm_img_hdqydl${isLast ? 'c' : ''}0${isOn ? 1 : 2}_png`;
    }
  }

  // ---- finger ----

  private touchBegin(event: TouchEvent): void {
    event.capture(this.bannerGp);
    this.startX = event.stageX;
    this.localX = event.stageX;
    this.stopLunbo();
    Tween.remove(this.bannerGp);
  }

  private touchMove({ stageX }: TouchEvent): void {
    if (this.startX === undefined) return;
    this.bannerGp.x += stageX - this.localX;
    this.localX = stageX;
  }

  private touchEnd({ stageX }: TouchEvent): void {
    if (this.startX === undefined) return;
    const way = stageX - this.startX;
    this.startX = undefined;
    if (Math.abs(way) >= leastOfSwipe) {
      this.cur = Math.max(0, Math.min(this.showList.length - 1, this.cur - Math.sign(way)));
    } else if (Math.abs(way) < mostOfTap) {
      const { callback, callObj } = this.showList[this.cur] ?? {};
      callback?.call(callObj);
    }
    this.slide();
    this.startLunbo();
  }

  private empty(): void {
    Tween.remove(this.bannerGp);
    for (const part of [...this.bannerGp.children, ...this.pageIndexGp.children]) part.destroy();
  }

  close(): void {
    this.stopLunbo();
    this.empty();
    this.showList = [];
  }

  override destroy(): void {
    this.close();
    super.destroy();
  }
}
