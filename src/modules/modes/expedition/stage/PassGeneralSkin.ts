/*
 * Lays out the expedition's window: the ground with its figures, a band with the stage's number,
 * and a foot with the resets and two buttons. The black cover comes last in the upper part, so it
 * darkens ground and band but not the foot; it starts transparent and takes no touches. The number
 * has two labels, one for each part that the view sets.
 */
import { button } from '#common/nodes.ts';
import { Plane } from '#engine/display/Plane.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/**
 * Lets a bare plane be named in the skin, so that the view can add figures to it at run time.
 */
const plane = leaf(Plane);

/** The figures' places count from the corner of the ground. */
export const PassGeneralSkin = skin(
  { width: '100%', height: '100%' },
  view(
    { top: 176, bottom: 182 },
    group(
      { centerX: 0, centerY: 0, width: 640, height: 1138 },
      image({ source: 'mode/expedition', ...whole }),
      plane('roleGp'),
    ),
    group(
      { centerX: 0, top: 8, width: 320, height: 64 },
      frame('ui/band'),
      group(
        { ...whole, flow: 'row', align: 'center', cross: 'center' },
        label({ look: 'title', text: tr(1504) }),
        label({ look: 'title', text: ' ' }),
        label('guanLb0', { look: 'title' }),
        label('guanLb1', { look: 'title' }),
      ),
    ),
    fill('blackFullBg', { colour: '#000000', alpha: 0, touchEnabled: false, ...whole }),
  ),
  footer(
    128,
    label('resetNumLb', { left: 0, right: 0, top: 12, height: 34, look: 'night c b' }),
    footButtons(
      18,
      button('resetBtn', { colour: 'blue', label: tr(1219) }),
      button('challengeBtn', { colour: 'gold', label: tr(1220) }),
    ),
  ),
);
