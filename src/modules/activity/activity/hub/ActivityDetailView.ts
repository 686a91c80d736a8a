import { TextWindow } from '#common/help/TextWindow.ts';
import { App } from '#framework/App.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import type { ActivityVo } from '../ActivityVo.ts';

/** The rules of an event, by its record, or any other text: `open(ViewConst.ActivityDetail, undefined, text)`. */
export class ActivityDetailView extends TextWindow {
  override open(event?: ActivityVo | '' | null, text = ''): void {
    super.open();
    const isWelfare = event && event.type !== ActivityType.ACTIVITY;
    this.showText(App.tr(isWelfare ? 1413 : 3000), event ? event.describe : text);
  }
}
