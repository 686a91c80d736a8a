import { tapGroup } from '#common/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const HomeTaskSkin = skin(
  { width: 620, height: 62 },
  frame('ui/panel-light'),
  group(
    'getEffGp',
    { left: 0, right: 0, top: 0, bottom: 0, visible: false },
    image('zjm1', { source: 'ui/panel-chosen', left: 0, right: 0, top: 0, bottom: 0 }),
    image('zjm2', { source: 'ui/panel-chosen', left: -5, right: -5, top: -5, bottom: -5 }),
  ),
  tapGroup(
    'taskSysGp',
    { left: 66, right: 0, top: 0, bottom: 0, states: { plot: { left: 122 } } },
    group(
      'taskNoLock',
      { left: 0, right: 0, top: 0, bottom: 0 },
      label('taskLb', { left: 0, right: 130, top: 7, height: 26, look: 'b' }),
      label('taskNumLb', { left: 0, right: 130, top: 31, height: 24, look: 's muted' }),
    ),
    group(
      'taskHasLock',
      { left: 0, right: 0, top: 0, bottom: 0, visible: false },
      label('nextPlotLb', { left: 0, right: 130, top: 0, bottom: 2, look: 'b' }),
    ),
    image('goImg', { source: 'ui/button-gold-normal', right: 8, top: 6, width: 104, height: 50 }),
    label('goLb', { right: 8, top: 6, width: 104, height: 45, look: 'c button gold', size: 20 }),
  ),
  tapGroup(
    'taskPlotGrp',
    { at: [62, 3, 56, 56], visible: false, states: { plot: { visible: true } } },
    image({ source: 'icon/books', at: [6, 5, 44, 44] }),
  ),
  tapGroup('taskEnterGp', { at: [4, 3, 56, 56] }, image({ source: 'icon/scroll', at: [4, 4, 48, 48] })),
);
