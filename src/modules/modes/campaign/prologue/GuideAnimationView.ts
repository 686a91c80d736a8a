import { GameUtils } from '#common/game/GameUtils.ts';
import type { Part } from '#engine/display/Part.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { GuideAnimationSkin } from './GuideAnimationSkin.ts';
import { opening } from './places.ts';

/** Milliseconds of one picture. */
const pictureTime = 10_000;
/** Milliseconds from word to word. */
const wordTime = 170;
/** Milliseconds between two sentences. */
const sentencePause = 750;

const reveal = (word: Part, delay: number) => tweenOf(word).wait(delay).to({ alpha: 1 }, 700);

/** Two pictures that tell a new lord how the realm has come to this. */
export class GuideAnimationView extends viewOf(GuideAnimationSkin) {
  protected override childrenCreated(): void {
    this.skipBtn.on('tap', this.closeSelf, this);
  }

  override open(): void {
    super.open();
    const hasWords = GameUtils.isShowOpFontImgs();
    tweenOf(this.rect)
      .to({ alpha: 0 }, 600)
      .wait(8150)
      .to({ alpha: 1 }, 1250)
      .to({ alpha: 0 }, 1250)
      .wait(7150)
      .to({ alpha: 1 }, 1600);
    tweenOf(this.mapImg)
      .to({ scale: 1.1 }, pictureTime)
      .call(() => this.showSecond(hasWords))
      .set({ scale: 1 })
      .to({ scale: 1.1 }, pictureTime)
      .call(this.closeSelf, this);
    if (hasWords) this.showPlay();
  }

  closeSelf(): void {
    App.ViewManager.closeView(this);
  }

  private showPlay(): void {
    const sentences = opening.first.flatMap((words, sentence) => words.map(() => sentence));
    for (const [at, word] of this.gp1.children.entries())
      reveal(word, (at + 1) * wordTime + (sentences[at] ?? 0) * sentencePause);
    // Nothing waits for them: what is missing is asked for again when it is needed.
    App.ResourceUtils.loadGroups('newPreload', ['chapter_preload', 'home_build']).catch(() => undefined);
  }

  private showSecond(hasWords: boolean): void {
    this.mapImg.source = 'v1_bg_gc02_jpg';
    this.ground.source = this.mapImg.source;
    this.gp1.visible = false;
    if (hasWords) for (const [at, word] of this.gp2.children.entries()) reveal(word, 1000 + (at + 1) * wordTime);
  }
}
