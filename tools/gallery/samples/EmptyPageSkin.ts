import { fullDlg } from '../../../src/common/nodes.ts';
import { skin } from '../../../src/engine/layout/node.ts';

export const EmptyPageSkin = skin({ width: 640, height: 1138 }, fullDlg('dlg', { title: 'Lists' }));
