import { entry } from '#common/bars/entry.ts';
import { tapGroup } from '#common/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { chatStrip } from '#modules/chat/chat/ChatStrip.ts';
import { MarchQueue } from './MarchQueue.ts';

const marchQueue = leaf(MarchQueue);

/** One of the main ways, a little larger than those at the side. */
const way = <const Name extends string>(name: Name, icon: string, text: string) =>
  tapGroup(
    name,
    { width: 84, height: 108 },
    image({ source: 'ui/medal-night', at: [0, 0, 84, 84] }),
    image({ source: icon, at: [12, 8, 60, 60] }),
    label({ text, look: 'c lit s', at: [-5, 76, 94, 26] }),
  );

/** The bar under the city and the world. */
export const HomeBottomSkin = skin(
  { width: '100%', height: '100%' },
  marchQueue('worldQueueGroup', { right: 0, bottom: 226, width: 270, height: 66 }),
  group(
    'bottomGrp',
    { bottom: 0, height: 150 },
    image({ source: 'ui/dialog', left: -14, right: -14, top: 8, height: 178 }),
    // Between its parts a finger would else reach the buildings behind it.
    fill({ colour: '#16262f', left: 0, right: 0, top: 16, bottom: 0, touchEnabled: true }),
    chatStrip('chatStrip', { left: 8, right: 8, top: 0 }),
    group(
      { left: 6, right: 6, top: 38, height: 108, flow: 'row', align: 'between' },
      tapGroup(
        'city',
        { width: 84, height: 108 },
        image({ source: 'ui/medal-red', at: [0, 0, 84, 84] }),
        image('cityImg', { source: 'icon/map', at: [12, 8, 60, 60] }),
        label('cityLb', { text: tr(1670), look: 'c lit s', at: [-5, 76, 94, 26] }),
      ),
      way('hero', 'icon/helmet', tr(1672)),
      way('fight', 'icon/swords', tr(1673)),
      way('bag', 'icon/bag', tr(1674)),
      way('league', 'icon/banner', tr(1675)),
      way('mail', 'icon/mail', tr(1676)),
      tapGroup(
        'more',
        { width: 84, height: 108 },
        image({ source: 'ui/medal-night', at: [0, 0, 84, 84] }),
        image('moreImg', { source: 'ui/sign-menu', at: [19, 18, 46, 46] }),
        label({ text: tr(1677), look: 'c lit s', at: [-5, 76, 94, 26] }),
      ),
    ),
  ),
  group('clickGp', { ...whole, touchEnabled: false }),
  group(
    'moreGroup',
    { bottom: 118, height: 122, centerX: 0, width: 640, visible: false },
    group(
      { right: 4, top: 0, bottom: 0, touchEnabled: true },
      frame('ui/popup'),
      group(
        { left: 0, top: 0, flow: 'row', gap: 16, padding: [16, 24, 0, 24] },
        entry('friends', { icon: 'icon/tea', text: tr(1678) }),
        entry('setting', { icon: 'icon/settings', text: tr(1679) }),
        entry('help', { icon: 'icon/info', text: tr(1680) }),
        entry('rank', { icon: 'icon/ranking', text: tr(1681) }),
      ),
    ),
  ),
);
