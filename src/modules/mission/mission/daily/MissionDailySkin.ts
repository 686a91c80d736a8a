import { commonList } from '#common/lists/nodes.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { MissionItemRender } from '../list/MissionItemRender.ts';

export const MissionDailySkin = skin(
  { width: '100%', height: '100%' },
  group(
    { at: [0, 2, 564, 138] },
    frame('ui/panel-dark'),
    label('scoreLb', { at: [8, 28, 96, 46], look: 'c b night gilt', size: 38 }),
    label({ at: [12, 74, 88, 46], look: 'c s night muted lines', text: tr(5526) }),
    progressBar('scoreBar', { at: [108, 82, 416, 22], colour: 'gold', label: '' }),
    group('boxGrp', { at: [108, 0, 408, 138] }),
  ),
  label({ at: [0, 144, 564, 30], look: 'c s muted', text: tr(5527) }),
  commonList('taskList', { row: MissionItemRender, gap: 8, left: 0, right: 0, top: 180, bottom: 0 }),
);
