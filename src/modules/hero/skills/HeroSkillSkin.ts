import { iconLabel } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tabFoot, tabSize } from '../widgets/furniture.ts';
import { skillList } from './ItemSkillView.ts';

const stock = { top: 0, width: 270, height: 80, iconSize: 40, look: 'night s', align: 'center' } as const;

export const HeroSkillSkin = skin(
  tabSize,
  skillList,
  tabFoot(
    'footGp',
    iconLabel('stock0', { left: 12, ...stock }),
    iconLabel('stock1', { right: 12, ...stock }),
    label('tipLb', { left: 20, right: 20, centerY: 0, look: 'c night s lines' }),
  ),
);
