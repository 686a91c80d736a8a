import type { Part } from '#engine/display/Part.ts';
import type { CommonDlg } from '../dialogs/CommonDlg.ts';

/** What stands above and below the middle of a popup with a title and buttons. */
const around = 86 + 112;

/** Makes a popup as high as its texts need. */
export function fitPopup(dlg: CommonDlg, middle: Part): void {
  dlg.dlgHeight = middle.height + around;
}
