import { afterimage } from '#engine/display/Afterimage.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { StringUtils } from '../text/StringUtils.ts';
import { ResLoadingBarSkin } from './ResLoadingBarSkin.ts';

/** Name of the group that holds what is being loaded. */
const group = 'loadingSrc';

/** Stands between two scenes while the second is being loaded, and then lets the change go on. */
export class ResLoadingBarView extends viewOf(ResLoadingBarSkin) {
  private callback: (() => unknown) | undefined;

  override open(keys: readonly string[], callback?: () => unknown): void {
    super.open();
    // Who opens it again must not take the change of scene away that waits for it: no other would ever begin.
    this.callback = callback ?? this.callback;
    this.loadingBar.value = 0;
    this.desLab.textFlow = StringUtils.formatTextFlow(App.tr(21198));
    // It also ends when a file is missing: that does not keep the player out of the scene.
    void App.ResourceUtils.loadGroups(group, keys, this.closeSelf, this.onProgress, this);
  }

  private onProgress(loaded: number, total: number): void {
    // The files go on loading when something else has closed the view.
    if (!this.onStage) return;
    afterimage.expect();
    this.loadingBar.maximum = total;
    this.loadingBar.value = loaded;
  }

  private closeSelf(): void {
    App.ViewManager.closeView(this);
  }

  override close(): void {
    super.close();
    const { callback } = this;
    this.callback = undefined;
    callback?.();
  }
}
