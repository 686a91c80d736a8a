import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import type { HeroFilter } from '../data/army.ts';
import { applyPreset } from '../data/savedLineUps.ts';
import { EmbattlePresetViewSkin } from './EmbattlePresetViewSkin.ts';

/** The player saves the formation under a name, or takes one that he has saved. */
export class EmbattlePresetView extends viewOf(EmbattlePresetViewSkin) {
  protected override _resGroup = 'release_preset';
  private filter: HeroFilter = {};

  /** With the heroes that the formation's battle allows. */
  override open(filter: HeroFilter): void {
    super.open();
    this.filter = filter;
    this.updateByModel();
  }

  override updateByModel(): void {
    const presets = AvatarConfig.troopsOpenList.map((_, at) => ({
      id: at + 1,
      use: () => this.clickItemCallBack(at + 1),
    }));
    this.list.refreshList(presets);
  }

  clickItemCallBack(preset: number): void {
    applyPreset(preset, this.filter);
    App.ViewManager.closeView(this);
  }
}
