import { sign } from '#common/bars/nodes.ts';
import { button } from '#common/nodes.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { onStage } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { type LayoutNode, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { starRow } from './StarRow.ts';

const middle = { anchorX: '50%', anchorY: '50%' } as const;
const badge = { centerX: 0, top: 10, width: 164, height: 164, touchEnabled: false, ...middle } as const;
const name = { left: 0, right: 0, top: 172, height: 48, look: 'c title', size: 34, ...middle } as const;
const figure = { width: 320, bottom: 22, touchEnabled: false } as const;

const plate = <const Words extends readonly LayoutNode[]>(left: number, ...words: Words) =>
  group({ left, bottom: 12, width: 190, height: 44 }, frame('ui/plate'), ...words);
const onPlate = { at: [4, 0, 182, 43], look: 'c night b', size: 24 } as const;

const caption = { at: [4, 44, 127, 28], look: 'c x muted' } as const;
/** One number of the season. */
const fact = <const Name extends string, const Caption extends LayoutNode>(at: number, name: Name, below: Caption) =>
  group(
    { left: 38 + 143 * at, width: 135, bottom: 194, height: 80 },
    frame('ui/panel-light'),
    label(name, { at: [4, 6, 127, 40], look: 'c h' }),
    below,
  );

export const KingBattleViewSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'contGrp',
    whole,
    onStage(
      'stage/duel',
      { top: 176, bottom: 278 },
      image({ source: 'ui/rays', at: [-18, -70, 600, 600], alpha: 0.5 }),
      image('rivalImg', { ...figure, source: 'hero/luBu-large', left: 276, alpha: 0.82 }),
      image('roleImg', { ...figure, left: -32 }),
      image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 190 }),
      group(
        'waitGrp',
        { left: 282, width: 282, bottom: 70, height: 282, touchEnabled: false, visible: false },
        group('effect1', whole),
        group('effect2', whole),
      ),
      group('rankBfGp', { left: 0, right: 0, top: 10, height: 164, touchEnabled: false }),
      image('rankImgPrev', { ...badge, visible: false }),
      image('rankImg', badge),
      image('rankImgLight1', { ...badge, visible: false, glowing: true }),
      image('rankImgLight2', { ...badge, visible: false, glowing: true }),
      image('rankImgLight3', { ...badge, visible: false, glowing: true }),
      image({ source: 'ui/band', at: [122, 166, 320, 60] }),
      label('rankFntImg', name),
      label('rankFntImgLight', { ...name, visible: false }),
      starRow('starGrp', { left: 0, right: 0, top: 224, height: 44 }),
      plate(36, label('nameLb', onPlate)),
      plate(338, label('rivalLb', { ...onPlate, text: tr(10736) }), label('waitLb', { ...onPlate, visible: false })),
      image({ source: 'icon/swords', left: 246, bottom: 2, width: 72 }),
      sign('recordBtn', { at: [468, 12, 88, 90], icon: 'icon/scroll', text: tr(10445) }),
    ),
    fact(0, 'rankLb', label({ ...caption, text: tr(10716) })),
    fact(1, 'winLb', label('winRateLb', { ...caption, leastScale: 0.7 })),
    fact(2, 'rowLb', label({ ...caption, text: tr(10749) })),
    fact(3, 'timeLb', label({ ...caption, text: tr(10704) })),
  ),
  footer(
    128,
    group(
      'idleGrp',
      whole,
      iconLabel('tipLb3', { at: [20, 6, 340, 52], icon: 'icon/gift', iconSize: 36, gap: 8, look: 'night b gilt' }),
      label('tipLb1', { at: [20, 60, 340, 56], look: 'night s muted lines' }),
    ),
    group(
      'searchGrp',
      { ...whole, visible: false },
      button('cancelBtn', { colour: 'red', label: tr(10709), at: [20, 34, 150, 60] }),
      label('tipLb2', { at: [182, 34, 182, 60], look: 'night s muted middle' }),
    ),
    button('botBtn', { colour: 'gold', at: [372, 34, 180, 60], label: tr(10711) }),
  ),
);
