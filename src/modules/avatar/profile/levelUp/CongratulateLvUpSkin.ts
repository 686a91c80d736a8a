import { ItemIconRenderer } from '#common/items/icons/ItemIconRenderer.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { bitmapLabel } from '#engine/controls/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** Grows and shrinks round its middle. */
const middle = { anchorX: '50%', anchorY: '50%' } as const;

/** A value before and after the level. */
const change = <const Name extends 'level' | 'energy' | 'most'>(name: Name, at: number, icon: string) =>
  group(
    { at: [40, 66 + 38 * at, 484, 34] },
    image({ source: icon, at: [0, 1, 32] }),
    label(`${name}Lb`, { at: [46, 0, 250, 34], look: 'night b' }),
    image({ source: 'ui/becomes', at: [310, 3, 30] }),
    label(`${name}NextLb`, { at: [356, 0, 128, 34], look: 'night b good' }),
  );

export const CongratulateLvUpSkin = skin(
  { width: '100%', height: '100%' },
  // It covers the notch, too.
  fill('mask', { colour: '#0f1c24', alpha: 0.82, touchEnabled: true, left: 0, right: 0, top: -60, bottom: -10 }),
  group(
    'contGrp',
    { centerX: 0, centerY: 0, width: 640, height: 900, ...middle },
    image({ source: 'ui/rays', at: [-80, -170, 800, 800] }),
    image('heroImg', { source: 'guide/tutor-greet', at: [80, -80], scale: 0.7, ...middle }),
    group('lettersGrp', { ...whole }),
    // Right behind the letters, however many digits it has.
    bitmapLabel('numberLb', { font: 'level_fnt', left: 372, top: 277, ...middle }),
    group(
      'panelGrp',
      { at: [38, 392, 564, 500] },
      group(
        { left: 0, right: 0, top: 0, height: 356 },
        frame('ui/popup'),
        label({ at: [20, 22, 524, 32], look: 'c night h gilt', text: tr(10275) }),
        change('level', 0, 'icon/upgrade'),
        change('energy', 1, 'icon/energy'),
        change('most', 2, 'icon/energy'),
        image({ source: 'ui/rule', at: [82, 182, 400] }),
        commonList('rewards', {
          at: [34, 206, 496, 128],
          tileLayout: true,
          row: ItemIconRenderer,
          itemWidth: 124,
          itemHeight: 128,
        }),
      ),
      button('sureBtn', { colour: 'gold', label: tr(10143), at: [162, 380, 240, 60] }),
    ),
  ),
);
