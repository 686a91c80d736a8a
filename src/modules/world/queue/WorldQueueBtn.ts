import { SecondTick } from '#common/time/SecondTick.ts';
import { progressBar, redDot } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import type { WorldQueueTabType } from '#framework/ids/WorldQueueTabType.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import type { QueueRecord } from './progressOf.ts';
import { progressOf } from './progressOf.ts';

const WorldQueueBtnSkin = skin(
  { height: 66 },
  image('bgImg', { at: [0, 0], height: 66 }),
  image('iconImg', { centerX: 0, top: -10, width: 50, height: 50, anchorX: '50%' }),
  progressBar('cdBar', { left: 2, right: 2, top: 40, height: 22, slideDuration: 0 }),
  redDot('numDot', { right: 0, top: -10, width: 26, height: 26 }),
);

/** The records of one tab of the list of armies. */
interface QueueSummary {
  readonly type: WorldQueueTabType;
  readonly num: number;
  readonly icon: string;
  readonly isIconFlipX?: boolean;
  /** The one whose progress shows. */
  readonly data: QueueRecord;
}

/** In the bottom bar: how many armies of one kind there are, and how far the first one is. */
export class WorldQueueBtn extends withSkin(Component, WorldQueueBtnSkin) {
  btnData: QueueSummary | undefined;
  private tapped: ((tab: WorldQueueTabType) => unknown) | undefined;
  private readonly tick = new SecondTick(this, () => this.updateCd());

  protected override childrenCreated(): void {
    this.on('tap', () => {
      if (!this.btnData) return;
      App.SoundManager?.playEffect(SoundConst.button_effect);
      this.tapped?.(this.btnData.type);
    });
  }

  setClickCallBack(tapped: (tab: WorldQueueTabType) => unknown): void {
    this.tapped = tapped;
  }

  initData(btnData: QueueSummary, bgSource: string): void {
    this.make();
    this.btnData = btnData;
    this.bgImg.source = bgSource;
    this.iconImg.source = btnData.icon;
    this.iconImg.scaleX = btnData.isIconFlipX ? -1 : 1;
    this.numDot.value = btnData.num > 1 && btnData.num;
    this.tick.start();
  }

  close(): void {
    this.tick.stop();
    this.btnData = this.tapped = undefined;
  }

  private updateCd(): void {
    if (!this.btnData) return;
    const { share, short, isFixed } = progressOf(this.btnData.data);
    this.cdBar.value = 100 * share;
    this.cdBar.label = short;
    if (isFixed) this.tick.stop();
  }
}
