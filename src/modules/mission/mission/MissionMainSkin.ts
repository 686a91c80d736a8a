import { buttonList, fullDlg } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';

export const MissionMainSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { title: tr(5511), help: ViewMapingIndex.MissionMainView },
    buttonList('tabList', {
      names: [tr(5530), tr(5512), tr(5523)],
      views: [ViewConst.MissionBase, ViewConst.MissionDaily, ViewConst.MissionAchievement],
    }),
    group('contentGrp', { left: 38, width: 564, top: 176, bottom: 62 }),
  ),
);
