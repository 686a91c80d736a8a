import type { Group } from '#engine/display/Group.ts';
import type { Image } from '#engine/display/Image.ts';
import { pressedBy } from '#engine/input/keys.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { AvatarController } from '../AvatarController.ts';
import { VipUpgradeSkin } from './VipUpgradeSkin.ts';

interface Looks {
  readonly alpha?: number;
  readonly scale?: number;
}

/** How each part begins, and what it becomes in how many milliseconds. */
const moves: readonly (readonly [
  part: 'bgImg1' | 'bgImg2' | 'bgImg3' | 'numGrp1' | 'numGrp2' | 'numGrp3' | 'congratsLb',
  start: Looks,
  ...steps: (readonly [Looks, time: number])[],
])[] = [
  ['bgImg1', { alpha: 1, scale: 1 }, [{ alpha: 0.15 }, 290], [{ alpha: 0, scale: 1.3 }, 510]],
  ['bgImg2', { scale: 0.33 }, [{ scale: 1.03 }, 170], [{ scale: 0.98 }, 120], [{ scale: 1 }, 130]],
  ['bgImg3', { alpha: 0 }, [{ alpha: 1 }, 290], [{ alpha: 0.5 }, 210], [{ alpha: 0 }, 800]],
  ['numGrp1', { alpha: 0, scale: 5.5 }, [{ alpha: 1 }, 80], [{ scale: 0.98 }, 210], [{ scale: 1 }, 80]],
  ['numGrp2', { alpha: 0, scale: 1.13 }, [{ alpha: 0.5, scale: 1.1 }, 290], [{ alpha: 0, scale: 1.26 }, 420]],
  ['numGrp3', { alpha: 0 }, [{ alpha: 0.25 }, 700], [{ alpha: 0 }, 700]],
  ['congratsLb', { alpha: 0 }, [{}, 460], [{ alpha: 1 }, 580]],
];

/** The lights come when the level stands. */
const lightsAfter = 280;
const [rays, glow] = ['plix_VIPsj_gy_001', 'plix_VIPsj_gy_002'] as const;
const [first, second] = [{ animation: 'bf_1' }, { animation: 'bf_2' }] as const;

/** Celebrates a new VIP level. */
export class VipUpgradeView extends viewOf(VipUpgradeSkin)<AvatarController> {
  protected override _resGroup = 'release_vipupg';

  protected override childrenCreated(): void {
    this.closeBtn.on('tap', () => App.ViewManager.closeView(this));
    pressedBy('Enter', this.closeBtn);
    this.giftBtn.on('tap', () => {
      App.ViewManager.open(ViewConst.VipPrivilege, ViewConst.VipPrivilegeGift);
      App.ViewManager.closeView(this);
    });
  }

  override open(level = 0): void {
    super.open();
    this.stop();
    this.congratsLb.text = App.tr(12021, level);
    for (const group of [this.numGrp1, this.numGrp2, this.numGrp3]) showDigits(group, level);
    for (const [part, start, ...steps] of moves) {
      const tween = Tween.get(this[part]).set({ ...start });
      for (const [looks, time] of steps) tween.to({ ...looks }, time);
    }
    App.TimerManager.doTimer(lightsAfter, 1, this.shine, this);
  }

  private shine(): void {
    const effects = App.SkeletonUtils;
    effects?.addUIEffect(this.rayGrp1, rays, 0, 0, 0, first);
    effects?.addUIEffect(this.rayGrp2, rays, 0, 0, 0, second);
    const onComplete = () => effects?.addUIEffect(this.lightGrp, glow, 0, 0, 0, second);
    effects?.addUIEffect(this.lightGrp, glow, 0, 0, 1, { ...first, onComplete });
  }

  private stop(): void {
    for (const [part] of moves) Tween.remove(this[part]);
    App.TimerManager.remove(this.shine, this);
    for (const group of [this.rayGrp1, this.rayGrp2]) App.SkeletonUtils?.removeEffect(group, rays);
    App.SkeletonUtils?.removeEffect(this.lightGrp, glow);
  }

  override close(): void {
    super.close();
    this.stop();
  }
}

function showDigits(group: Group, level: number): void {
  const digits = String(level);
  for (const [at, image] of (group.children as readonly Image[]).entries()) {
    image.visible = at < digits.length;
    if (image.visible) image.source = `vip_img_vip${digits[at]}_png`;
  }
}
