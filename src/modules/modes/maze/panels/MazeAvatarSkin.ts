import { avatarIcon } from '#common/heads/nodes.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { MazeAvatarItem } from './MazeAvatarItem.ts';
import { panelSkin } from './panel.ts';

export const MazeAvatarSkin = panelSkin(
  tr(6005),
  avatarIcon('icon', { at: [40, 66, 96, 96] }),
  label('infoLabel', { at: [152, 64, 440, 32], look: 'b' }),
  label('hurtLabel', { at: [152, 98, 440, 28], look: 's' }),
  label('desLabel', { at: [152, 130, 120, 28], look: 's muted', text: tr(6004) }),
  image({ source: 'icon/lantern', at: [262, 130, 28] }),
  label('costLabel', { at: [296, 130, 280, 28], look: 's b' }),
  button('oneBtn', { colour: 'blue', label: tr(6007), at: [40, 174, 270, 56] }),
  button('tenBtn', { colour: 'gold', label: tr(6008), at: [322, 174, 270, 56] }),
  heading({ left: 34, top: 244 }, tr(6006)),
  commonList('skillList', { left: 34, width: 564, top: 288, bottom: 44, row: MazeAvatarItem, gap: 8 }),
);
