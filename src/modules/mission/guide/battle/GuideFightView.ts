import { viewOf } from '#framework/view/BaseUiView.ts';
import { GuideFightSkin } from './GuideFightSkin.ts';
import { reportSkip } from './reportSkip.ts';

/** Lies over the scripted battle, and lets the player skip it. */
export class GuideFightView extends viewOf(GuideFightSkin) {
  private callback: (() => unknown) | undefined;

  protected override childrenCreated(): void {
    this.jumpBtn.on('tap', () => {
      reportSkip();
      this.callback?.();
    });
  }

  override open(skip: () => unknown): void {
    super.open();
    this.callback = skip;
  }
}
