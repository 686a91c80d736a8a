import type { BaseButton } from '#common/buttons/BaseButton.ts';
import { button } from '#common/nodes.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { RowButton, WorldQueueItemData } from './WorldQueueItemData.ts';

export const queueRow = { width: 496, height: 81 } as const;

const WorldQueueItemSkin = skin(
  queueRow,
  group(
    'contentGroup',
    { ...whole, bottom: 3 },
    rowPanel({}),
    image('iconImg', { at: [6, 13, 52] }),
    label('nameLb', { at: [62, 4, 216, 22], look: 'x b' }),
    label('posLb', { at: [62, 24, 216, 20], look: 'x link' }),
    progressBar('cdBar', { at: [62, 45, 214, 24], slideDuration: 0 }),
    group('jumpGroup', { at: [0, 0, 278, 78], touchEnabled: true }),
    line(
      { right: 8, top: 13, width: 204, height: 52, gap: 4, align: 'end' },
      button('checkBtn', { width: 92, height: 52, colour: 'blue', label: tr(3121) }),
      button('doBtn', { width: 108, height: 52, colour: 'jade' }),
    ),
  ),
  group(
    'lockGroup',
    { ...whole, bottom: 3, touchEnabled: true },
    frame('ui/field-dark'),
    line(
      { ...whole, gap: 10 },
      image('lockImg', { source: 'icon/lock', width: 32 }),
      label('lockLb', { look: 's night muted' }),
    ),
  ),
);

export class WorldQueueItem extends rowOf(WorldQueueItemSkin)<WorldQueueItemData> {
  private readonly tick = new SecondTick(this, () => this.showProgress());

  protected override childrenCreated(): void {
    this.checkBtn.on('tap', () => this.data.clickCheckBtn());
    this.doBtn.on('tap', () => this.data.clickDoBtn());
    this.jumpGroup.on('tap', () => this.data.clickJumpGroup());
    this.lockGroup.on('tap', () => this.data.clickLockGroup());
  }

  protected override dataChanged(): void {
    const { lockStr, idleStr, nameStr, posStr, iconImg, checkBtn, doBtn } = this.data;
    const slotText = lockStr ?? idleStr;
    this.lockGroup.visible = !!slotText;
    this.lockImg.visible = !!lockStr;
    this.lockLb.text = slotText ?? '';
    this.contentGroup.visible = !slotText;
    this.nameLb.text = nameStr;
    this.posLb.text = posStr;
    this.iconImg.source = iconImg;
    showButton(this.checkBtn, checkBtn);
    showButton(this.doBtn, doBtn);
    this.doBtn.colour = doBtn?.colour ?? 'jade';
    this.tick.start();
  }

  private showProgress(): void {
    this.data.updateCd();
    this.cdBar.value = this.data.cdBarValue;
    this.cdBar.label = this.data.cdBarStr;
    if (this.data.isNoCd) this.tick.stop();
  }
}

function showButton(part: BaseButton, offer: RowButton | undefined): void {
  part.visible = !!offer;
  if (offer) part.label = App.tr(offer.label);
}
