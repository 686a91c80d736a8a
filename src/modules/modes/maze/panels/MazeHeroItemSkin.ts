import { button } from '#common/nodes.ts';
import { highTitle, rowPanel, rowSlot } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { MazeSkillRender } from './MazeSkillRender.ts';

export const MazeHeroItemSkin = skin(
  { width: 564, height: 152 },
  rowPanel({}),
  rowSlot('iconImg', { at: [12, 12, 96] }),
  group(
    'suoGroup',
    { at: [12, 12, 96, 96], touchEnabled: false },
    image({ source: 'icon/lock', centerX: 0, centerY: 0, width: 48 }),
  ),
  highTitle('infoLabel', { at: [120, 10, 300, 28] }),
  label('hurtLabel', { at: [120, 38, 300, 24], look: 's muted' }),
  label('joinLabel', { at: [222, 38, 198, 24], look: 's bad' }),
  rowGroup('itemList', { at: [120, 66, 300, 124], flow: 'row', gap: -20, row: MazeSkillRender }),
  image({ source: 'icon/lantern', at: [430, 8, 26] }),
  label('costLabel', { at: [460, 8, 92, 28], look: 's b' }),
  button('oneBtn', { colour: 'jade', label: tr(6007), at: [420, 38, 132, 50] }),
  button('tenBtn', { colour: 'blue', label: '×10', at: [420, 94, 132, 50] }),
);
