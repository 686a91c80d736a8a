import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';

/**
 * Asks the player before something is done: `askFirst(App.tr(20848), () => this.leave())`. The question may have markup.
 * What a question with a price or with other buttons takes is in `CostRequest`.
 */
export function askFirst(question: string, handler: () => unknown): void {
  App.ViewManager.open(ViewConst.CommonAlert, { content: question, handler });
}
