import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { GuideStorySkin, matrixHeight } from './GuideStorySkin.ts';
import { reportSkip } from './reportSkip.ts';

/** Milliseconds. */
const showTime = 9000;

/** What happened after the scripted battle. A curtain with a soft edge uncovers it from the top down. */
export class GuideStoryView extends viewOf(GuideStorySkin) {
  private callback: (() => unknown) | undefined;

  protected override childrenCreated(): void {
    this.setResGp('release_guide');
    this.jumpBtn.on('tap', this.end, this);
  }

  override open(ended: () => unknown): void {
    super.open();
    this.callback = ended;
    Tween.remove(this.curtain);
    Tween.get(this.curtain).set({ y: -matrixHeight }).to({ y: this.storyGrp.height }, showTime).call(this.end, this);
  }

  private end(): void {
    this.callback?.();
    reportSkip();
    App.ViewManager.closeView(this);
  }

  override close(): void {
    super.close();
    Tween.remove(this.curtain);
  }
}
