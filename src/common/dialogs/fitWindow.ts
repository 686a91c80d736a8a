import type { Part } from '#engine/display/Part.ts';
import type { CommonDlg } from './CommonDlg.ts';

/** What stands above and below the middle of a window with a title and buttons. */
const around = 62 + 126;

/** Makes a window as high as its contents need. */
export function fitWindow(dlg: CommonDlg, middle: Part): void {
  dlg.dlgHeight = middle.height + around;
}
