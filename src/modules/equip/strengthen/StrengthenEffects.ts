import { playGrowth } from '#common/growth/growth.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';

const success = 'plix_qhcg_s1_001';
const middle = { centerX: 0, width: 300, height: 44, alpha: 0 } as const;
const [critTop, expTop] = [110, 296];

const StrengthenEffectsSkin = skin(
  { width: 564, height: 330 },
  group('effectGrp', { at: [94, 104, 0, 0] }),
  label('addExp', { ...middle, top: expTop, look: 'c lit h good' }),
  group(
    'critGp',
    { ...middle, top: critTop, height: 70, anchorX: '50%', anchorY: '50%' },
    image({ source: 'ui/title', ...whole }),
    label({ ...whole, bottom: 6, look: 'title', size: 36, text: tr(10536) }),
  ),
);

/** What plays over the head of a strengthen screen. */
export class StrengthenEffects extends withSkin(Component, StrengthenEffectsSkin) {
  override touchChildren = false;

  protected override childrenCreated(): void {
    this.on('removed', this.stop, this);
  }

  /** The experience that a change of the choice has added or taken away. */
  floatExp(change: number): void {
    const { addExp } = this;
    Tween.remove(addExp);
    assign(addExp, { top: expTop, alpha: 0, look: `c lit h ${change > 0 ? 'good' : 'bad'}` });
    addExp.text = change === 0 ? '' : App.tr(change > 0 ? 10542 : 10543, formatCount(Math.abs(change)));
    Tween.get(addExp)
      .to({ top: expTop - 50, alpha: 1 }, 250)
      .to({ alpha: 0.75 }, 250)
      .to({ alpha: 0 }, 500);
  }

  celebrate(isCritical: boolean): void {
    playGrowth();
    App.SkeletonUtils?.addUIEffect(this.effectGrp, success, 0, 0, 1);
    if (!isCritical) return;
    Tween.remove(this.critGp);
    Tween.get(assign(this.critGp, { top: critTop, scale: 0.35, alpha: 1 }))
      .to({ scale: 1.2 }, 150)
      .to({ scale: 1 }, 100)
      .to({ top: critTop - 5 }, 400)
      .to({ top: critTop - 10, alpha: 0 }, 450);
  }

  private stop(): void {
    App.SkeletonUtils?.removeEffect(this.effectGrp, success);
    for (const part of [this.addExp, this.critGp]) {
      Tween.remove(part);
      part.alpha = 0;
    }
  }
}
