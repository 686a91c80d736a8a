import { getFrameByQuality } from '#common/items/qualityLooks.ts';
import { formatLevel } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { redDot } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { AttrConfig } from '../../attributes/AttrConfig.ts';
import { ArmorOpenType } from '../ArmorConst.ts';
import type { ArmorSlot } from '../ArmorModel.ts';

const ArmorSlotSkin = skin(
  { width: 160, height: 124 },
  image('frameImg', { at: [32, 0, 96, 96] }),
  image('iconImg', { at: [44, 12, 72, 72] }),
  label('lvLb', { at: [38, 8, 78, 22], look: 'lit r s' }),
  group(
    'lockGp',
    whole,
    image({ source: 'icon/lock', at: [60, 16, 40, 40] }),
    label('lockLb', { at: [32, 58, 96, 24], look: 'c lit s' }),
  ),
  image('upImg', { source: 'v1_img_tubiao14_png', at: [102, 66, 32, 32] }),
  redDot('redPoint', { at: [108, -8, 28, 28] }),
  group(
    { left: 0, right: 0, top: 96, height: 30, flow: 'row', align: 'center' },
    group(
      { height: 30 },
      frame('ui/plate'),
      group({ flow: 'row', padding: [0, 10, 0, 10] }, label('nameLb', { height: 28, look: 'night b x' })),
    ),
  ),
);

/** One slot of a position: its chart, or what belongs there. */
export class ArmorSlotView extends withSkin(Component, ArmorSlotSkin) {
  override touchEnabled = true;
  override touchChildren = false;
  private slot: ArmorSlot | undefined;
  private pos = 0;

  protected override childrenCreated(): void {
    this.on('tap', this.tapped, this);
  }

  initData(slot: ArmorSlot, position: number): void {
    this.pos = position;
    this.updateView(slot);
  }

  updateView(slot: ArmorSlot): void {
    const { index, attrId, isOpen, openLv, data } = slot;
    const model = modelOf(ControllerConst.Armor);
    const quality = data?.qua ?? 1;
    this.slot = slot;
    this.nameLb.text = `${index}. ${AttrConfig.getAttrName(attrId)}`;
    this.frameImg.source = getFrameByQuality(quality);
    this.iconImg.source = data?.row?.icon ?? (isOpen ? `v1_img_${attrId}_png` : '');
    assign(this.iconImg, { grey: !data, alpha: data ? 1 : 0.6 });
    this.lvLb.text = data?.sl ? `+${data.sl}` : '';
    this.lockGp.visible = !data && !isOpen;
    this.lockLb.text = formatLevel(openLv);
    this.redPoint.value = model?.canImprove(slot) ?? false;
    this.upImg.visible = Boolean(data && model?.isStrengthen(data));
  }

  private tapped(): void {
    if (!this.slot) return;
    const { index, isOpen, openLv, data: armor } = this.slot;
    const pos = this.pos;
    App.SoundManager?.playEffect(SoundConst.button_effect);
    if (armor) App.ViewManager.open(ViewConst.ArmorDetailView, { type: ArmorOpenType.ARMOR_TYPE, armor, index, pos });
    else if (isOpen) App.ViewManager.open(ViewConst.MyArmorView, { index, pos });
    else say(1316, openLv);
  }
}
