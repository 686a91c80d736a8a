import type { Part } from '#engine/display/Part.ts';
import type { CommonDlg } from './CommonDlg.ts';

/** What stands above and below the middle of a window with a title and buttons. */
const around = 62 + 126;

/** The same for a window without buttons. */
const aroundAlone = 62 + 50;

/** Makes a window as high as its contents need. */
export function fitWindow(dlg: CommonDlg, middle: Part): void {
  dlg.dlgHeight = middle.height + around;
}

interface Rows {
  readonly count: number;
  /** From the head of one row to that of the next, of which `gap` is free. */
  readonly step: number;
  readonly gap?: number;
  /** The most rows that the window has room for; more scroll. */
  readonly most?: number;
  readonly hasButtons?: boolean;
  /** Height of what stands between the title and the list. */
  readonly head?: number;
}

/** Makes a window as high as the rows of its list, which stands below the title. Without any there is room for an `emptyNote`. */
export function fitRows(
  dlg: CommonDlg,
  list: Part,
  { count, step, gap = 8, most = 6, hasButtons = false, head = 0 }: Rows,
): void {
  list.height = count > 0 ? Math.min(count, most) * step - gap : 104;
  dlg.dlgHeight = head + list.height + (hasButtons ? around : aroundAlone);
}
