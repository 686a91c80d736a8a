import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { BaseUiLayer } from '#framework/view/layers.ts';

/** The uppermost layer of every scene. While it is on the stage, the tutorial hears of every touch. */
export class BaseGuideLayer extends BaseUiLayer {
  constructor() {
    super('GUIDE');
    this.on('added', () => stage.on('touchBegin', this.onTouch, this));
    this.on('removed', () => stage.off('touchBegin', this.onTouch, this));
  }

  private onTouch(): void {
    App.NewGuideManager?.onStageTouched();
  }
}
