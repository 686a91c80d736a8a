import { sign } from '#common/bars/nodes.ts';
import { button, tapGroup } from '#common/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

const caption = { look: 'c lit x', at: [-8, 62, 94, 24] } as const;
const event = { width: 78, height: 106, visible: false };
const countdown = { look: 'c lit x', at: [-22, 82, 122, 24] } as const;
const redDot = { source: 'ui/dot', at: [54, 0, 24] } as const;

/** The map, the signs that lie over it between the bars, and its menus. */
export const WorldViewSkin = skin(
  { width: '100%', height: '100%' },
  group('worldGroup', whole),
  group(
    'hudGroup',
    whole,
    tapGroup(
      'cityArrowGroup',
      { at: [12, 136, 70, 92] },
      image({ source: 'ui/medal-jade', at: [0, 0, 70, 70] }),
      image('cityArrowImg', { source: 'world_home_arrow_png', at: [-12, -12, 94, 94], anchorX: 47, anchorY: 47 }),
      image({ source: 'icon/castle', at: [15, 13, 40, 40] }),
      label('cityArrowLb', { look: 'c lit x', at: [-12, 68, 94, 24] }),
    ),
    tapGroup(
      'centerPosImg',
      { centerX: 0, top: 136, width: 176, height: 44 },
      frame('ui/plate'),
      image({ source: 'icon/compass', at: [14, 6, 32, 32] }),
      label('centerPosLb', { left: 46, right: 16, top: 0, bottom: 2, look: 'c night b' }),
    ),
    group(
      'loadGroup',
      { centerX: 0, top: 186, width: 300, height: 28, visible: false },
      label('loadLb', { ...whole, text: tr(3133), look: 'c lit s' }),
    ),
    group(
      { left: 8, top: 232, width: 78, flow: 'column' },
      tapGroup(
        'cwoGroup',
        event,
        image({ source: 'ui/medal-red', at: [0, 0, 78, 78] }),
        image({ source: 'icon/siege', at: [13, 9, 52, 52] }),
        label({ text: tr(3417), ...caption }),
        label('cwoCdLb', countdown),
        image('cwoRedImg', redDot),
      ),
      tapGroup(
        'imperialGp',
        event,
        image({ source: 'ui/medal-violet', at: [0, 0, 78, 78] }),
        image({ source: 'icon/bandit', at: [13, 9, 52, 52] }),
        label({ text: tr(21360), ...caption }),
        label('imperialTimeLb', countdown),
        image('imperialRedImg', redDot),
      ),
    ),
    group(
      { left: 8, bottom: 330, width: 78, flow: 'column', gap: 2 },
      button('explainBtn', { face: 'ui/sign-help', width: 56, height: 56 }),
      sign('theWorldBtn', { icon: 'icon/mountain', text: tr(21361), medal: 'night' }),
      sign('collectionBtn', { icon: 'icon/flag', text: tr(3166), medal: 'night' }),
      tapGroup(
        'smallMapBtn',
        { width: 78, height: 88 },
        image('smallMapImg', { source: 'v1_btn_juanzhou_png', at: [0, 0, 78, 78] }),
        label({ text: tr(21362), ...caption }),
      ),
      sign('searchBtn', { icon: 'icon/search', text: tr(3182), medal: 'gold' }),
    ),
  ),
  group('dotMenuGroup', whole),
);
