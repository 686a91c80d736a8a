import type { Wording } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { Toast } from './Toast.ts';

/** Shows the text of that id or Chinese wording as a toast: `say(3312)`, `say(7108, name, count)`. */
export const say = <Id extends number | string, _Says = Wording<Id>>(text: Id, ...values: unknown[]): void =>
  Toast.showTipsDownToUp(App.tr(text, ...values));
