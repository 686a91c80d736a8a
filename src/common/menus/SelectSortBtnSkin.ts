import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const SelectSortBtnSkin = skin(
  { height: 60 },
  group('contGrp', { ...whole, touchEnabled: true }, frame('ui/panel-light')),
  image('lightImg', { source: 'ui/panel-chosen', ...whole }),
  group(
    { left: 16, right: 16, top: 0, bottom: 4, flow: 'row', gap: 10, cross: 'center', align: 'center' },
    group(
      'gouGrp',
      { width: 32, height: 32 },
      image({ source: 'ui/check-off', width: 32 }),
      image('tickImg', { source: 'ui/check-on', width: 32 }),
    ),
    label('nameLab', { look: 'b' }),
  ),
);
