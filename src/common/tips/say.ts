import { App } from '#framework/App.ts';
import { Toast } from './Toast.ts';

/** Shows the text of that id or Chinese wording as a toast: `say(3312)`, `say(7108, name, count)`. */
export const say = (text: number | string, ...values: unknown[]): void =>
  Toast.showTipsDownToUp(App.tr(text, ...values));
