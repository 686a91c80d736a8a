import type { Part } from '#engine/display/Part.ts';
import type { CommonDlg } from '../dialogs/CommonDlg.ts';

/** What stands above and below the middle of a popup: its title, and its buttons if it has any. */
const [head, foot, bareFoot] = [86, 112, 34];

/** Makes a popup as high as its texts need. */
export function fitPopup(dlg: CommonDlg, middle: Part, hasButtons = true): void {
  dlg.dlgHeight = head + middle.height + (hasButtons ? foot : bareFoot);
}
