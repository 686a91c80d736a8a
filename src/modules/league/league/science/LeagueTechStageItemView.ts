import { tapGroup } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import type { ScienceStage } from '../records/LeagueTechnologyData.ts';

const LeagueTechnologyStageItemSkin = skin(
  { width: 564, height: 56 },
  tapGroup(
    'headBtn',
    whole,
    frame('ui/panel-dark'),
    label('stageLb', { left: 24, top: 0, width: 200, bottom: 0, look: 'night b gilt' }),
    group(
      'lockGp',
      { right: 64, top: 0, width: 320, bottom: 0, flow: 'row', gap: 8, align: 'end', cross: 'center' },
      image({ source: 'icon/lock', width: 26, height: 26 }),
      label('lockLb', { look: 'night s' }),
    ),
    image('arrowImg', { source: 'v1_img_jiantou2_png', right: 30, centerY: 0, width: 12 }),
  ),
);

const [closed, opened] = [90, -90];

/** The head of a stage. A tap shows its studies or folds them up. */
export class LeagueTechStageItemView extends withSkin(Component, LeagueTechnologyStageItemSkin) {
  onTap: ((stage: number) => unknown) | undefined;
  private stage = 0;

  protected override childrenCreated(): void {
    assign(this.arrowImg, { anchorX: '50%', anchorY: '50%' });
    this.headBtn.on('tap', () => this.onTap?.(this.stage));
  }

  show({ stage, stageStr, lastStage, isLock }: ScienceStage): void {
    this.make();
    this.stage = stage;
    this.headBtn.name = `stage${stage}`;
    this.stageLb.text = App.tr(isLock ? 5306 : 5051, stageStr);
    this.lockGp.visible = isLock;
    if (isLock) this.lockLb.text = App.tr(5053, lastStage);
    this.headBtn.enabled = !isLock;
    this.headBtn.grey = isLock;
  }

  set isOpen(isOpen: boolean) {
    this.arrowImg.rotation = isOpen ? opened : closed;
  }
}
