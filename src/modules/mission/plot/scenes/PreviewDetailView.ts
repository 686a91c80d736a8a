import type { PreviewRow } from '#common/jumps/PreviewRow.ts';
import { pressedBy } from '#engine/input/keys.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { PreviewDetailSkin } from './PreviewDetailSkin.ts';

const light = 'plix_gnkq_yg_aa_001';

/** A system of the game that has just opened or, with a `desc`, soon will. */
export class PreviewDetailView extends viewOf(PreviewDetailSkin) {
  /** The step that shows the player round it. */
  private guide: number | undefined;

  protected override childrenCreated(): void {
    this.setResGp('release_preview');
    this.on('tap', () => App.ViewManager.closeView(this));
    pressedBy('Enter', this);
  }

  override open(system: PreviewRow): void {
    super.open();
    App.ViewManager.closeScenceUi(this);
    this.guide = system.guide;
    this.titleImg.source = system.desc ? 'gnkq_font_jjkq_png' : 'gnkq_font_gnkq_png';
    this.iconImg.source = system.desc ? system.icon2 : system.icon;
    this.nameLb.text = system.name;
    this.tipLb.markup = system.desc ?? '';
    this.descLb.markup = system.open ?? '';
    App.SkeletonUtils?.addUIEffect(this.effectGrp, light);
  }

  override close(): void {
    super.close();
    App.NewGuideManager?.showNewGuideByUnlockId(this.guide, true);
    this.guide = undefined;
    App.SkeletonUtils?.removeEffect(this.effectGrp, light);
  }
}
