import { button, tapGroup } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { EmbattlePresetItemHero } from './EmbattlePresetItemHero.ts';

const place = leaf(EmbattlePresetItemHero);

export const EmbattlePresetItemSkin = skin(
  { width: 524, height: 196 },
  rowPanel({}),
  tapGroup(
    'editGroup',
    { at: [14, 10, 250, 56], flow: 'row', gap: 8, cross: 'center' },
    label('nameLb', { look: 'h', maxWidth: 206 }),
    image('editImg', { source: 'icon/edit', width: 32, height: 32 }),
  ),
  label('unlockLb', { at: [264, 10, 246, 56], look: 'r bad' }),
  button('coverBtn', { colour: 'blue', at: [266, 13, 120, 50] }),
  button('useBtn', { colour: 'jade', label: tr(3207), at: [392, 13, 120, 50] }),
  label({ at: [12, 72, 244, 24], look: 'c s muted', text: tr(3208) }),
  label({ at: [268, 72, 244, 24], look: 'c s muted', text: tr(3209) }),
  place('hero1', { left: 12, top: 100 }),
  place('hero2', { left: 94, top: 100 }),
  place('hero3', { left: 176, top: 100 }),
  place('hero4', { left: 268, top: 100 }),
  place('hero5', { left: 350, top: 100 }),
  place('hero6', { left: 432, top: 100 }),
);
