import { commonList } from '#common/lists/nodes.ts';
import { buttonList, tapGroup } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { everywhere, frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { WorldQueueTabType } from '#framework/ids/WorldQueueTabType.ts';
import { queueRow, WorldQueueItem } from './rows/WorldQueueItem.ts';

const { MINE, ALLIANCE, EMENY } = WorldQueueTabType;

/** A panel at the right edge, in the place of the bottom bar's buttons. */
export const WorldQueueViewSkin = skin(
  { width: '100%', height: '100%' },
  group('bgGroup', { ...everywhere, touchEnabled: true }),
  group(
    'moveGroup',
    { right: 0, bottom: 226, width: queueRow.width + 28, touchEnabled: true },
    frame('ui/panel-dark'),
    group(
      { left: 0, right: 0, flow: 'column', gap: 8, padding: 14 },
      buttonList('tabList', {
        tabType: TabType.SECTAB,
        names: [tr(3823), tr(3824), tr(3825)],
        views: [MINE, ALLIANCE, EMENY],
        width: queueRow.width - 56,
        height: 52,
      }),
      group(
        'itemGroup',
        { width: queueRow.width },
        commonList('list', { row: WorldQueueItem, ...whole }),
        label('emptyLb', { ...whole, look: 'c night muted', text: tr(21367) }),
      ),
      group('wxNoticeGp1', {}),
      group('wxNoticeGp2', {}),
    ),
    tapGroup(
      'backBtn',
      { right: 10, top: 12, width: 56, height: 56 },
      image({ source: 'ui/sign-close', at: [4, 4, 48] }),
    ),
  ),
);
