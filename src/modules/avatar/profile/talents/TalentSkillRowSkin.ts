import { button } from '#common/nodes.ts';
import { iconLabel, slot } from '#engine/controls/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

/** A skill: what it does, and its button or its time. */
export const TalentSkillRowSkin = skin(
  { width: 564, height: 102 },
  rowPanel('ground'),
  slot('iconSlot', { at: [14, 13, 76] }),
  image('lockedImg', { at: [26, 24, 52], alpha: 0.5 }),
  image('lockImg', { source: 'icon/lock', at: [62, 58, 32] }),
  label('nameLb', { at: [104, 17, 300, 34], look: 'b', size: 24 }),
  label('descLb', { at: [104, 51, 300, 30], look: 's muted' }),
  button('actBtn', { colour: 'gold', at: [418, 22, 134, 58] }),
  iconLabel('timerLb', { at: [392, 32, 160, 38], icon: 'icon/hourglass', iconSize: 30, gap: 6, align: 'end' }),
);
