import { button } from '#common/nodes.ts';
import { bare } from '#engine/layout/furniture/surfaces.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** All that grows and shrinks does it round one point. */
const middle = { centerX: 0, centerY: -90, anchorX: '50%', anchorY: '50%' } as const;
const medal = { source: 'ui/medal-violet', width: 210, height: 210, ...middle } as const;
/** One or two digits. */
const digits = <const Name extends string>(name: Name) =>
  group(name, { flow: 'row', ...middle }, image({ height: 120 }), image({ height: 120 }));
/** Stands on that point, and holds an effect. */
const light = { centerX: 0, centerY: -90, width: 0, height: 0 } as const;

export const VipUpgradeSkin = skin(
  { width: '100%', height: '100%' },
  bare(
    620,
    0.82,
    group('lightGrp', light),
    group('rayGrp1', { ...light, centerY: 20 }),
    group('rayGrp2', { ...light, centerY: 20 }),
    image('bgImg1', medal),
    image('bgImg2', medal),
    image('bgImg3', medal),
    digits('numGrp2'),
    digits('numGrp3'),
    digits('numGrp1'),
    group(
      { at: [90, 340, 460, 84] },
      image({ source: 'festival/ribbon-red', left: 0, right: 0, top: 0, bottom: 0 }),
      label('congratsLb', { at: [60, 10, 340, 50], look: 'title' }),
    ),
    button('closeBtn', { colour: 'blue', label: tr(1561), at: [68, 470, 240, 60] }),
    button('giftBtn', { colour: 'gold', label: tr(10218), at: [332, 470, 240, 60] }),
  ),
);
