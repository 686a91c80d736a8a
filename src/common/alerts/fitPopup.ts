import type { Part } from '#engine/display/Part.ts';
import type { CommonDlg } from '../dialogs/CommonDlg.ts';

/** What stands above the middle of a popup: its title. */
const head = 86;
/** What stands below it: its buttons. */
const foot = 112;
/** The same in a popup without buttons. */
const bareFoot = 34;

/** Makes a popup as high as its texts need. */
export function fitPopup(dlg: CommonDlg, middle: Part, hasButtons = true): void {
  dlg.dlgHeight = head + middle.height + (hasButtons ? foot : bareFoot);
}
