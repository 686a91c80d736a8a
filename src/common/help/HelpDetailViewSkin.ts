/*
 * Lays out the text window; `listGrp` is empty until `TextWindow` adds its list.
 */
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { commonDlg } from '../nodes.ts';

export const HelpDetailViewSkin = skin(
  { width: 640, height: 1138 },
  commonDlg('dlg', {}, group('listGrp', { at: [34, 66, 524] })),
);
