import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { pressedBy } from '#engine/input/keys.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackItemTab } from '#framework/ids/PackItemTab.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ActivityConst } from '#modules/activity/activity/ActivityConst.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import type { AvatarController } from '../AvatarController.ts';
import type { AvatarInfo } from '../messages.ts';
import { CongratulateLvUpSkin } from './CongratulateLvUpSkin.ts';
import { LevelUpShow } from './LevelUpShow.ts';

const byQuality = (a: Reward, b: Reward) =>
  (ItemConfig.getItemQuality(b.k) ?? 0) - (ItemConfig.getItemQuality(a.k) ?? 0) || a.k - b.k;

/** Celebrates a new level of the lord. */
export class CongratulateLvUpView extends viewOf(CongratulateLvUpSkin)<AvatarController> {
  private level = 0;
  private gained: readonly Reward[] = [];
  private course: LevelUpShow | undefined;

  protected override childrenCreated(): void {
    fingerWaitsAt(this.sureBtn, 'lvup_sure_btn');
    for (const part of [this.mask, this.heroImg, this.sureBtn]) part.on('tap', this.leave, this);
    pressedBy('Enter', this.sureBtn);
  }

  /** `before` is the record as it was before the level. */
  override open(before: AvatarInfo, level: number, rewards: readonly Reward[] = []): void {
    super.open();
    this.course?.stop();
    this.level = level;
    this.gained = rewards;
    this.show(before, level);
    this.rewards.scContent.align = 'center';
    this.rewards.refreshList(
      [...rewards].sort(byQuality).map(({ k: id, v: c }) => ({ item: { id, c }, tabType: PackItemTab.normal })),
    );
    this.course = new LevelUpShow(this);
    this.course.play();
    App.SoundManager?.playEffect(SoundConst.avatar_upg);
  }

  private show({ lv, e }: AvatarInfo, level: number): void {
    const mostOf = (each: number) => AvatarConfig.getLevelupInfoByLevel(each)?.powermax ?? '';
    this.numberLb.text = level;
    this.levelLb.text = App.tr(10315, lv);
    this.levelNextLb.text = level;
    this.energyLb.text = App.tr(10316, e - AvatarConfig.getVitGain(lv, level));
    this.energyNextLb.text = e;
    this.mostLb.text = App.tr(10318, mostOf(lv));
    this.mostNextLb.text = mostOf(level);
  }

  private leave(): void {
    App.ViewManager.closeView(this);
    fingerTapped('lvup_sure_btn');
    this.applyControllerFunc(ControllerConst.Activity, ActivityConst.openLevelEvent, this.level);
  }

  override close(): void {
    super.close();
    this.course?.stop();
    ItemUtils.showItems(this.gained);
    this.gained = [];
  }
}
