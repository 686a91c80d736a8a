import { plateRow, statePlate } from '#common/bars/nodes.ts';
import { night } from '#common/dialogs/cover.ts';
import { button, tapGroup } from '#common/nodes.ts';
import { everywhere, frame, whole } from '#engine/layout/furniture/place.ts';
import { type Place, skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** Side of the picture that leaves the middle of the map free, and what is round it. */
const lit = 640;
const dark = (place: Place) => fill({ colour: night, alpha: 0.68, ...place });

/** The map, its menus, and what lies over it between the bars. */
export const WorldViewSkin = skin(
  { width: '100%', height: '100%' },
  group('worldGroup', whole),
  group(
    'shadeGrp',
    { ...whole, visible: false, touchEnabled: false },
    // All edges in one box: two that are placed each by itself leave a line between them.
    group(
      { centerX: 0, centerY: 0, width: lit, height: lit },
      image({ source: 'march/ring-shade', ...whole }),
      dark({ ...everywhere, bottom: lit }),
      dark({ ...everywhere, top: lit }),
      dark({ ...everywhere, right: lit, top: 0, bottom: 0 }),
      dark({ ...everywhere, left: lit, top: 0, bottom: 0 }),
    ),
  ),
  group('dotMenuGroup', whole),
  // Above the rings, whose ground takes the taps beside them.
  group(
    'hudGroup',
    whole,
    plateRow('armyGrp', { left: 8, flow: 'column', width: 196, plateHeight: 60 }),
    tapGroup(
      'centerPosImg',
      { centerX: 0, top: 138, width: 144, height: 44 },
      frame('ui/plate'),
      image({ source: 'icon/compass', at: [8, 5, 34, 34] }),
      label('centerPosLb', { at: [44, 0, 96, 43], look: 'c night b' }),
    ),
    tapGroup(
      'cityArrowGroup',
      { centerX: 82, top: 130, width: 60, height: 84 },
      image({ source: 'ui/medal-jade', at: [0, 0, 60] }),
      image({ source: 'icon/castle', at: [12, 8, 36] }),
      // It runs round the sign, and points to where the city lies.
      group('cityArrowImg', { at: [30, 30, 0, 0] }, image({ source: 'march/head-own', at: [26, -11, 24] })),
      group(
        { at: [-18, 60, 96, 24] },
        frame('ui/plate'),
        label('cityArrowLb', { ...whole, bottom: 1, look: 'c night x' }),
      ),
    ),
    button('explainBtn', { face: 'ui/sign-help', centerX: 176, top: 132, width: 56, height: 56 }),
    group(
      'loadGroup',
      { centerX: 0, top: 190, width: 230, height: 34, visible: false },
      frame('ui/plate'),
      label('loadLb', { ...whole, bottom: 1, text: tr(3133), look: 'c night x' }),
    ),
    plateRow(
      'toolGrp',
      { centerX: 0, bottom: 232, width: 624, height: 58 },
      statePlate('searchBtn', { icon: 'icon/search', text: tr(3182), height: 58 }),
      statePlate('smallMapBtn', { icon: 'icon/map', text: tr(21362), height: 58 }),
      statePlate('collectionBtn', { icon: 'icon/flag', text: tr(3166), height: 58 }),
      statePlate('theWorldBtn', { icon: 'icon/mountain', text: tr(21361), height: 58 }),
    ),
  ),
);
