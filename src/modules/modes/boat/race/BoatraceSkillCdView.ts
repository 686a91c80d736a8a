import { Shape } from '#engine/controls/Shape.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';

const shape = leaf(Shape);

const BoatraceSkillCdSkin = skin({}, shape('shape', {}), label('labCd', { ...whole, look: 'c lit b' }));

/** Milliseconds between two drawings: the eye sees no more. */
const pace = 50;
/** From the edge of the button to its medal. */
const inset = 4;

/** A shade over a button that rests. It takes the touches until it has gone round. */
class BoatraceSkillCdView extends withSkin(Component, BoatraceSkillCdSkin) {
  /** The countdown goes the other way round, for the button on the other side. */
  mirrored = false;
  private maxTime = 1;
  private getLeft: () => number = () => 0;

  constructor() {
    super();
    this.visible = false;
    this.touchEnabled = true;
    this.on('removed', this.clear, this);
  }

  /** `getLeft` gives the seconds that are left, at any time. */
  set(getLeft: () => number, maxTime: number): void {
    if (getLeft() <= 0) {
      this.clear();
      return;
    }
    this.getLeft = getLeft;
    this.maxTime = maxTime;
    this.visible = true;
    this.make();
    if (!App.TimerManager.isExists(this.draw, this)) App.TimerManager.doTimer(pace, 0, this.draw, this);
    this.draw();
  }

  private draw(): void {
    const left = this.getLeft();
    if (left <= 0) {
      this.clear();
      return;
    }
    this.labCd.text = `${Math.ceil(left)}s`;
    const middle = Number(this.width) / 2;
    const span = Math.min(360, (left / this.maxTime) * 360);
    const [from, to] = this.mirrored ? [180, 180 + span] : [-span, 0];
    this.shape
      .clear()
      .sector(middle, middle, middle - inset, from, to)
      .fill(0, 0.6);
  }

  clear(): void {
    App.TimerManager.remove(this.draw, this);
    this.visible = false;
  }
}

export const skillCd = leaf<BoatraceSkillCdView, { mirrored?: boolean }>(BoatraceSkillCdView);
