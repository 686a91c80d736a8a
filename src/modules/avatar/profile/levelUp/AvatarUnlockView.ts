import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import type { AvatarController } from '../AvatarController.ts';
import { AvatarUnlockSkin } from './AvatarUnlockSkin.ts';

/** Something that has been unlocked. */
interface Unlock {
  /** 1: a feature; 2: a building. */
  readonly kind: number;
  readonly name: string;
  /** What has unlocked it. */
  readonly open?: string;
  readonly icon: string;
}

const feature = 1;

/** Announces the last thing of a list for a moment; the others are left to the popups that wait. */
export class AvatarUnlockView extends viewOf(AvatarUnlockSkin)<AvatarController> {
  /** Things that are still to be shown. */
  private count = 0;
  private unlocks: readonly Unlock[] = [];
  private seconds = 0;

  override open(unlocks: readonly Unlock[] = []): void {
    super.open();
    App.ViewManager.closeScenceUi(this);
    this.unlocks = unlocks;
    this.count = (this.count > 0 ? this.count : unlocks.length) - 1;
    const unlock = unlocks[this.count];
    if (unlock) this.show(unlock);
    App.TimerManager.remove(this.tick, this);
    this.seconds = Number.parseInt(AvatarConfig.getInitValue('unlockTime'), 10) + 1;
    App.TimerManager.doTimer(1000, 0, this.tick, this);
    this.tick();
  }

  private show({ kind, name, open = '', icon }: Unlock): void {
    const isFeature = kind === feature;
    this.dlg.title = App.tr(isFeature ? 10227 : 10228);
    this.nameLb.text = isFeature ? App.tr(10229, name) : App.tr(10230, App.tr(10228), name);
    this.openLb.text = open && App.tr(10231, open);
    this.iconSlot.icon = icon;
  }

  private tick(): void {
    this.seconds--;
    if (this.seconds <= 1) App.ViewManager.closeView(this);
  }

  override close(): void {
    super.close();
    for (const unlock of this.unlocks.slice(0, Math.max(0, this.count))) SequeneceUtils.showAvatarUnLockView(unlock);
  }
}
