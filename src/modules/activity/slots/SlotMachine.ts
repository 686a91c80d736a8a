import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { reel, type SignPictures } from './Reel.ts';
import { SlotUtil } from './SlotUtil.ts';

/** Where each window of the machine begins. */
const lefts = [74, 214, 354] as const;
const window = { top: 152, width: 132, height: 176 } as const;
/** How much larger than on their strips the signs show there. */
const scale = 1.3;
const paper = window.width;
/** Opacity of the signs at rest: three equal ones must not look as if they had just won. */
const faint = 0.35;

const slot = <const Reel extends string, const Frame extends string>(reelName: Reel, frameName: Frame, at: 0 | 1 | 2) =>
  group(
    { left: lefts[at], ...window, clip: true },
    image({ source: 'festival/reel-paper', at: [0, 22 - paper, paper, paper] }),
    image({ source: 'festival/reel-paper', at: [0, 22, paper, paper] }),
    image({ source: 'festival/reel-paper', at: [0, 22 + paper, paper, paper] }),
    // Its point 0 lies where the second sign of a resting strip stands in the middle of the window.
    reel(reelName, { x: 13, y: window.height / 2 - 83 * scale, scale }),
    image(frameName, { source: 'ui/slot-chosen', at: [2, 24, 128, 128], visible: false }),
  );

const SlotMachineSkin = skin(
  { width: 560, height: 440 },
  slot('reel1', 'choose1', 0),
  slot('reel2', 'choose2', 1),
  slot('reel3', 'choose3', 2),
  image({ source: 'festival/reel-frame', ...whole }),
  label('tipLabel', { at: [72, 348, 416, 40], look: 'c lit' }),
);

/** When each reel starts, in milliseconds, and when its sign is framed after it has begun to come to rest. */
const beats = [
  { delay: 0, framed: 999 },
  { delay: 120, framed: 1100 },
  { delay: 300, framed: 1200 },
] as const;
/** From the moment in which the last reel begins to come to rest. */
const untilOver = 2500;

/** Three reels that stop on what the server has drawn. */
class SlotMachine extends withSkin(Component, SlotMachineSkin) {
  isRunning = false;
  /** The signs on which the reels stop. */
  private signs: number[] = [];

  private get reels() {
    return [
      { reel: this.reel1, frame: this.choose1 },
      { reel: this.reel2, frame: this.choose2 },
      { reel: this.reel3, frame: this.choose3 },
    ];
  }

  /** Puts the reels at rest, with these signs. */
  initSlotImg(map?: SignPictures, qmap?: SignPictures): void {
    this.make();
    for (const { reel, frame } of this.reels) {
      reel.map = map ?? reel.map;
      reel.qmap = qmap ?? reel.qmap;
      reel.rest();
      reel.alpha = faint;
      Tween.remove(frame);
      frame.visible = false;
    }
  }

  /** `result` is asked for as each reel comes to rest. `over`: all have stood for a moment. */
  playAnimation(result: () => number, over: () => void): void {
    if (this.isRunning) return;
    this.initSlotImg();
    this.isRunning = true;
    this.signs = [];
    for (const [at, { delay, framed }] of beats.entries()) {
      const { reel, frame } = this.reels[at] ?? {};
      if (!reel || !frame) continue;
      reel.alpha = 1;
      reel.run(delay, () => {
        Tween.get(frame).wait(framed).set({ visible: true });
        if (at === 2)
          Tween.get(this)
            .wait(untilOver)
            .call(() => this.end(over));
        return this.next(result());
      });
    }
  }

  /** Reels that the result leaves open show signs unlike all before them. */
  private next(suit: number): number {
    const drawn = SlotUtil.getThreeSlotImgMap(suit)[this.signs.length];
    const [first = 0, second = first] = this.signs;
    const sign = drawn ? Number(drawn) : SlotUtil.getRandomNum(first, second);
    this.signs.push(sign);
    return sign;
  }

  private end(over: () => void): void {
    this.isRunning = false;
    over();
  }

  /** Puts them at rest in the middle of a run. Gives whether there was one. */
  stopAction(): boolean {
    if (!this.isRunning) return false;
    this.isRunning = false;
    Tween.remove(this);
    this.initSlotImg();
    return true;
  }

  override destroy(): void {
    Tween.remove(this);
    for (const { frame } of this.reels) Tween.remove(frame);
    super.destroy();
  }
}

export const slotMachine = leaf(SlotMachine);
