import { progressBar } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { commonList } from '../../lists/nodes.ts';
import { buttonList, commonDlg } from '../../nodes.ts';
import { TabType } from '../../tabs/TabType.ts';
import { GetReItemRender } from './GetReItemRender.ts';

const { WOOD, STONE, IRON, FOOD, SILVER } = ResourceConst;

export const GetResourceSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(1041), dlgHeight: 720 },
    buttonList('tabs', {
      tabType: TabType.SECTAB,
      names: [tr(10608), tr(10609), tr(10610), tr(10611), tr(10612)],
      views: [WOOD, STONE, IRON, FOOD, SILVER],
      at: [34, 62, 524, 52],
    }),
    // What is in store, below the tab of each.
    group(
      { at: [34, 122, 524, 26] },
      progressBar('wood', { at: [0, 0, 98, 26] }),
      progressBar('rock', { at: [106, 0, 98, 26] }),
      progressBar('iron', { at: [213, 0, 98, 26] }),
      progressBar('food', { at: [319, 0, 98, 26] }),
      progressBar('silver', { at: [426, 0, 98, 26] }),
    ),
    group({ left: 34, width: 524, top: 160, bottom: 46 }, commonList('list', { row: GetReItemRender, gap: 8 })),
  ),
);
