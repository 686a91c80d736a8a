import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { redDot } from '#engine/controls/nodes.ts';
import { toLocal } from '#engine/input/touch.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { AttrConfig } from '../../attributes/AttrConfig.ts';
import type { ArmorVo } from '../ArmorVo.ts';

const ArmorHeroPosSkin = skin(
  { width: 156, height: 104 },
  image('groundImg', { source: 'ui/panel-light', ...whole }),
  label('numLb', { at: [0, 18, 156, 36], look: 'c h' }),
  label('effectLb', { at: [8, 62, 140, 26], look: 'c s muted' }),
  image('lockImg', { source: 'icon/lock', at: [3, 21, 30, 30] }),
  label('lockLb', { at: [8, 62, 140, 26], look: 'c s bad' }),
  image('upImg', { source: 'v1_img_tubiao14_png', at: [4, 22, 28, 28] }),
  redDot('redPoint', { at: [136, -8, 28, 28] }),
);

/** The button of one position of the formation. It keeps the finger that touches it, for `PositionDrag`. */
export class ArmorHeroPos extends withSkin(Component, ArmorHeroPosSkin) {
  override touchEnabled = true;
  override touchChildren = false;
  pos = 0;
  private unlock: { readonly isUnlock: boolean; readonly needLv: number | undefined } = { isUnlock: false, needLv: 0 };

  initData(position: number, unlock: ArmorHeroPos['unlock']): void {
    this.pos = position;
    this.unlock = unlock;
    this.numLb.text = App.tr('第{0}位', position);
    this.lockImg.visible = !unlock.isUnlock;
    this.lockLb.text = unlock.isUnlock ? '' : App.tr(10101, unlock.needLv);
  }

  /** Shows the position with the strongest chart that it wears. */
  updateData(best: ArmorVo | undefined): void {
    const words = best?.row ? App.tr(20404, AttrConfig.getAttrName(best.row.attr)) : App.tr('未布阵');
    this.effectLb.text = this.getIsUnLock() ? words : '';
    this.upImg.visible = modelOf(ControllerConst.Armor)?.getIsStrengthen(this.pos) ?? false;
  }

  updateRed(isRed: boolean): void {
    this.redPoint.value = isRed;
  }

  set isLit(isLit: boolean) {
    this.groundImg.source = isLit ? 'ui/panel-chosen' : 'ui/panel-light';
  }

  /** While it is dragged, or is the target of a drag. */
  set isLifted(isLifted: boolean) {
    assign<ArmorHeroPos>(this, isLifted ? { scale: 0.9, alpha: 0.5 } : { scale: 1, alpha: 1 });
  }

  getIsUnLock(): boolean {
    return this.unlock.isUnlock;
  }

  /** A touch that has not become a drag. */
  tapped(): void {
    if (this.getIsUnLock()) App.SoundManager?.playEffect(SoundConst.button_effect);
    else say(1316, this.unlock.needLv);
  }

  getIsHitGroup(point: { readonly x: number; readonly y: number }): boolean {
    const { x, y } = toLocal(this, point.x, point.y);
    return this.contains(x, y);
  }
}
