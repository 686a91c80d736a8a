import { button, tapGroup } from '#common/nodes.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ArmorHeroPos } from './ArmorHeroPos.ts';
import { ArmorSlotAttr } from './ArmorSlotAttr.ts';
import { ArmorSlotView } from './ArmorSlotView.ts';

/** The middles of the positions' buttons on their board, from position 1. */
export const homes = [
  [119, 722],
  [289, 722],
  [458, 722],
  [119, 840],
  [289, 840],
  [458, 840],
] as const;

const position = <const Name extends string>(name: Name, [x, y]: readonly [number, number]) =>
  leaf(ArmorHeroPos)(name, { at: [x - 78, y - 52], anchorX: '50%', anchorY: '50%' });

/** The slots stand in a ring. */
const slot = <const Name extends string>(name: Name, centerX: number, centerY: number) =>
  leaf(ArmorSlotView)(name, { centerX, centerY });

const attribute = <const Name extends string>(name: Name, at: number) =>
  leaf(ArmorSlotAttr)(name, { at: [6 + (at % 2) * 288, Math.floor(at / 2) * 34, 268] });

export const ArmorViewSkin = skin(
  { width: '100%', height: '100%' },
  group(
    { left: 38, width: 564, top: 176, bottom: 560, clip: true, clipCorner: 8 },
    fill({ colour: '#243b47', ...whole }),
    image({ source: 'v1_bg_sq3_png', top: 0, bottom: 0, centerX: 0 }),
    image({ source: 'ztby_img_qh_png', centerX: 0, centerY: -14, width: 104, height: 104 }),
    label('placeLb', { centerX: 0, centerY: 48, width: 200, height: 26, look: 'c lit gilt' }),
    slot('slot1', -100, -124),
    slot('slot2', 100, -124),
    slot('slot3', -200, 6),
    slot('slot4', 200, 6),
    slot('slot5', -100, 136),
    slot('slot6', 100, 136),
  ),
  group(
    { left: 38, width: 564, bottom: 450, height: 100 },
    attribute('attr1', 0),
    attribute('attr2', 1),
    attribute('attr3', 2),
    attribute('attr4', 3),
    attribute('attr5', 4),
    attribute('attr6', 5),
  ),
  tapGroup(
    'suitBtn',
    { left: 38, width: 564, bottom: 380, height: 64 },
    frame('ui/panel-dark'),
    label('suitLb', { left: 16, width: 484, centerY: 0, look: 'night s lines', mostLines: 2 }),
    image({ source: 'ui/sign-help', at: [508, 11, 42, 42] }),
  ),
  group(
    'board',
    { left: 31, width: 578, bottom: 140, height: 900 },
    position('pos1', homes[0]),
    position('pos2', homes[1]),
    position('pos3', homes[2]),
    position('pos4', homes[3]),
    position('pos5', homes[4]),
    position('pos6', homes[5]),
  ),
  footer(
    84,
    label({ at: [24, 20, 320, 46], look: 'night s muted lines', text: tr(4104) }),
    footButtons(12, button('oneKeyBtn', { colour: 'gold' })),
  ),
);
