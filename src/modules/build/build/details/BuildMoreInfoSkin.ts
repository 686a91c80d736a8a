import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { BuildMoreInfoItemView } from './BuildMoreInfoItemView.ts';

const title = <const Name extends string>(name: Name) => label(name, { height: 48, look: 'c x night' });

export const BuildMoreInfoSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(1303), dlgHeight: 820 },
    label('descLb', { at: [34, 62, 524], look: 'lines' }),
    group({ at: [34, 122, 524, 56] }, frame('ui/panel-dark')),
    group(
      'titleGrp',
      { at: [34, 126, 524, 48], flow: 'row', cross: 'center' },
      title('titleLb1'),
      title('titleLb2'),
      title('titleLb3'),
      title('titleLb4'),
      title('titleLb5'),
      title('titleLb6'),
    ),
    commonList('levelList', { left: 34, width: 524, top: 180, bottom: 56, row: BuildMoreInfoItemView }),
    label('bareLb', { left: 34, width: 524, bottom: 44, height: 28, look: 'c s muted', text: tr(1326) }),
  ),
);
