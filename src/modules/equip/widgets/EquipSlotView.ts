import { commIcon } from '#common/items/nodes.ts';
import { _ccStr } from '#common/look/colours.ts';
import { readable } from '#common/text/templates.ts';
import { assign } from '#engine/assign.ts';
import { redDot } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';

export interface SlotState {
  /** Id of the thing in the tables, and its own. */
  readonly worn?: { readonly id: number; readonly u: string } | undefined;
  /** Picture of the place while nothing is worn. */
  readonly empty: string;
  /** What opens it, while it is locked. */
  readonly lock?: string | false;
  /** Something could be put on, or what is worn could be made stronger. */
  readonly canFill: boolean;
  readonly canGrow: boolean;
}

const EquipSlotSkin = skin(
  { width: 76, height: 76 },
  image('emptyImg', whole),
  commIcon('wornIcon', whole),
  image('lockImg', { source: 'icon/lock', at: [22, 12, 32, 32] }),
  label('lockLb', { at: [-4, 48, 84, 20], look: 'c lit x', leastScale: 0.8 }),
  image('upImg', { source: 'v1_img_tubiao14_png', at: [56, 28, 28, 28] }),
  redDot('fillDot', { at: [56, -8, 28, 28] }),
);

/** The place of a piece of gear or of a relic on a hero's page. */
class EquipSlotView extends withSkin(Component, EquipSlotSkin) {
  override touchEnabled = true;
  override touchChildren = false;

  protected override childrenCreated(): void {
    this.on('tap', () => App.SoundManager?.playEffect(SoundConst.button_effect));
  }

  show({ worn, empty, lock, canFill, canGrow }: SlotState): void {
    const isLocked = !worn && !!lock;
    this.wornIcon.visible = !!worn;
    if (worn) this.wornIcon.data = { item: { id: worn.id, c: 1 }, uid: worn.u, hideEff: true, hideLock: true };
    assign(this.emptyImg, { source: worn ? '' : empty, visible: !worn, alpha: isLocked ? 0.6 : 1 });
    this.lockImg.visible = isLocked;
    this.lockLb.textFlow = readable(worn ? '' : lock || App.tr(10058, _ccStr.pwhite));
    this.upImg.visible = canGrow;
    this.fillDot.value = canFill;
  }
}

export const equipSlot = leaf(EquipSlotView);
