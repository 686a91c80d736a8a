import { bitmapLabel } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';

const band = {
  source: 'ui/band',
  centerX: 0,
  centerY: 0,
  width: 700,
  height: 72,
  anchorX: '50%',
  anchorY: '50%',
} as const;

/** A band that covers neither names nor faces: how strong the lord is, and what he has gained or lost. */
export const ScoreFlySkin = skin(
  { width: '100%', height: '100%' },
  group(
    'baseGrp',
    { centerX: 0, top: 52, width: 640, height: 72, anchorX: '50%', anchorY: '50%', scale: 0.75 },
    image('img1', band),
    image('img2', { ...band, visible: false }),
    group('effGroup', { centerX: 0, centerY: 0, width: 0, height: 0 }),
    group(
      { left: 0, right: 0, top: 0, bottom: 0, flow: 'row', gap: 10, align: 'center', cross: 'center' },
      image('imgFont', { source: 'icon/attack', width: 52 }),
      bitmapLabel('sorceBit', { font: 'js_font_fnt', anchorX: '50%', anchorY: '50%', visible: false, keepsRoom: true }),
      bitmapLabel('subBit', { font: 'v1_fonts_zhanlisuzilv_fnt', visible: false, keepsRoom: true }),
    ),
  ),
);
