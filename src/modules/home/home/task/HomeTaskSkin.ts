import { tapGroup } from '#common/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const HomeTaskSkin = skin(
  { width: 624, height: 66 },
  // Round its signs a finger would else reach the city.
  image({ source: 'ui/panel-light', ...whole, touchEnabled: true }),
  group(
    'getEffGp',
    { left: 0, right: 0, top: 0, bottom: 0, visible: false },
    frame('ui/panel-chosen'),
    image('zjm1', { source: 'ui/panel-chosen', left: 0, right: 0, top: 0, bottom: 0 }),
    image('zjm2', { source: 'ui/panel-chosen', left: -5, right: -5, top: -5, bottom: -5 }),
  ),
  tapGroup(
    'taskSysGp',
    { left: 68, right: 0, top: 0, bottom: 0, states: { plot: { left: 126 } } },
    group(
      'taskNoLock',
      { left: 0, right: 0, top: 0, bottom: 0 },
      label('taskLb', { left: 0, right: 132, top: 6, height: 30, look: 'b' }),
      label('taskNumLb', { left: 0, right: 132, top: 34, height: 26, look: 's muted' }),
    ),
    group(
      'taskHasLock',
      { left: 0, right: 0, top: 0, bottom: 0, visible: false },
      label('nextPlotLb', { left: 0, right: 132, top: 0, bottom: 2, look: 'b' }),
    ),
    image('goImg', { right: 10, top: 8, width: 114, height: 50 }),
    label('goLb', { right: 16, top: 8, width: 102, height: 45, size: 22 }),
  ),
  tapGroup(
    'taskPlotGrp',
    { at: [62, 4, 58, 58], visible: false, states: { plot: { visible: true } } },
    image({ source: 'icon/books', at: [6, 5, 48, 48] }),
  ),
  tapGroup('taskEnterGp', { at: [4, 4, 58, 58] }, image({ source: 'icon/scroll', at: [6, 5, 48, 48] })),
);
