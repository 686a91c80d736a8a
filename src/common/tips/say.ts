import { App } from '#framework/App.ts';
import { Toast } from './Toast.ts';

/** Shows the text of that id as a toast: `say(3312)`, `say(7108, name, count)`. */
export const say = (text: number, ...values: unknown[]): void => Toast.showTipsDownToUp(App.tr(text, ...values));
