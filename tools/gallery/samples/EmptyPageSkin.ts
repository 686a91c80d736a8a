/*
 * A full page with nothing but its frame and title.
 */
import { fullDlg } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';

export const EmptyPageSkin = skin({ width: 640, height: 1138 }, fullDlg('dlg', { title: 'Lists' }));
