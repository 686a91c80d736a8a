import { SectorProgress } from '#common/grids/SectorProgress.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { tapGroup } from '#common/nodes.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { assign } from '#engine/assign.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

const AttackButtonSkin = skin(
  { width: 124, height: 142 },
  tapGroup(
    'button',
    { at: [20, 0, 84, 112] },
    image({ source: 'ui/medal-red', at: [0, 0, 84, 84] }),
    image('iconImg', { at: [13, 11, 58, 58] }),
    label('nameLb', { look: 'c lit b', at: [-30, 80, 144, 28] }),
  ),
  group('shadeGrp', { at: [20, 0, 84, 84], touchEnabled: false }),
  label('restLb', { at: [12, 22, 100, 36], look: 'c lit bad', size: 24 }),
  group(
    'priceGrp',
    { at: [0, 110, 124, 30], touchEnabled: false, visible: false },
    frame('ui/plate'),
    iconLabel('priceLb', { at: [4, 0, 116, 30], align: 'center', iconSize: 22, gap: 3, look: 'night b s gilt' }),
  ),
);

/** One way to attack the boss, with its price and the time for which it rests. */
class AttackButton extends withSkin(Component, AttackButtonSkin) {
  private shade: SectorProgress | undefined;

  set icon(name: string) {
    this.make();
    this.iconImg.source = name;
  }
  set label(text: string) {
    this.make();
    this.nameLb.text = text;
  }

  showPrice(item: number, amount: number): void {
    this.make();
    this.priceGrp.visible = true;
    this.priceLb.icon = ItemConfig.getItemIcon(item) ?? '';
    this.priceLb.text = amount;
  }

  /** Milliseconds, and how long it rests in all, in seconds. */
  showRest(left: number, whole: number): void {
    this.shade ??= this.shadeGrp.add(assign(new SectorProgress(), { x: -8, y: -8, touchEnabled: false }));
    this.shade.visible = this.restLb.visible = left > 0;
    if (left <= 0) return;
    this.shade.setProgress(100 - left / (10 * whole));
    this.restLb.text = DateUtils.formatByType(left, 3);
  }
}

export const attackButton = leaf<AttackButton, { icon: string; label: string }>(AttackButton);
