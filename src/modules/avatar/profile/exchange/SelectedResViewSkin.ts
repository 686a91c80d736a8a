import { button, commonDlg } from '#common/nodes.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** What stands above and below the cells. */
export const around = 62 + 130;
/** Height of the window when there is nothing to choose from. */
export const bare = 66 + 104 + 66;

export const SelectedResViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    {},
    group('listGrp', { left: 34, width: 524, top: 62, bottom: 130 }),
    emptyNote('emptyGp', {
      icon: 'icon/shard',
      title: tr(10392),
      line: tr(10386),
      left: 34,
      width: 524,
      top: 66,
      visible: false,
    }),
    windowButtons(button('okBtn', { colour: 'gold', label: tr(12119) })),
  ),
);
