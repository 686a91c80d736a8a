import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { pressedBy } from '#engine/input/keys.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { PlotConfig } from '../PlotConfig.ts';
import { PlotPhase } from '../PlotConst.ts';
import { CutscenesSkin } from './CutscenesSkin.ts';

/** Milliseconds before a tap goes on. */
const leastTime = 2000;

/** The card with which a chapter begins. */
export class CutscenesView extends viewOf(CutscenesSkin) {
  private chapter = 0;

  protected override childrenCreated(): void {
    this.setResGp('release_cutscenes');
    this.mainGrp.on('tap', () => this.tipLb.visible && this.goOn());
    pressedBy('Enter', this.mainGrp);
  }

  override open(chapter: number): void {
    super.open();
    App.ViewManager.closeScenceUi(this);
    const row = PlotConfig.getChapInfo(chapter);
    this.chapter = chapter;
    this.titleImg.source = row?.scenetitle ?? '';
    this.chapterLb.text = App.tr(5533, chapter);
    this.subtitleLb.text = row?.subtitle ?? '';
    this.stop();
    this.play();
  }

  private play(): void {
    Tween.get(this.tipLb).set({ visible: false }).wait(leastTime).set({ visible: true });
    Tween.get(this.mainGrp).set({ alpha: 1 }).wait(2700).to({ alpha: 0 }, 630).call(this.goOn, this);
    Tween.get(this.bgImg).set({ alpha: 0.5, scale: 1.04 }).to({ alpha: 1, scale: 1.026 }, 1300).to({ scale: 1 }, 2030);
    Tween.get(this.circleImg)
      .set({ alpha: 0.43, scale: 0.98, rotation: -10 })
      .to({ alpha: 1, scale: 0.987, rotation: -8.9 }, 380)
      .to({ scale: 1, rotation: -7 }, 660)
      .to({ rotation: 0 }, 2290);
    Tween.get(this.lineGrp).set({ alpha: 0 }).wait(750).to({ alpha: 1 }, 620);
    Tween.get(this.titleImg).set({ alpha: 0, scaleX: 0.4, scaleY: 0.465 }).to({ alpha: 1, scaleY: 0.5 }, 1080);
    Tween.get(this.chapterLb).set({ alpha: 0 }).wait(580).to({ alpha: 1 }, 460);
  }

  private stop(): void {
    for (const part of [this.mainGrp, ...this.mainGrp.children]) Tween.remove(part);
  }

  private goOn(): void {
    const words = PlotConfig.dialogBefore(this.chapter);
    if (words) SequeneceUtils.showDialogueView(this.chapter, PlotPhase.opening, words);
    else SequeneceUtils.showPlotView(true);
    App.ViewManager.closeView(this);
  }

  override close(): void {
    super.close();
    this.stop();
  }
}
