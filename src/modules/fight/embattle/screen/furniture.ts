import { button, tapGroup } from '#common/nodes.ts';
import { line, view } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { everywhere, frame, preset, whole } from '#engine/layout/furniture/place.ts';
import type { LayoutNode } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** What the two formation screens have in common. */

/** The field's own coordinates, scaled by `scale`, with the point (`x`, `y`) in the middle of the picture. */
export const ground = <const Children extends readonly LayoutNode[]>(
  scale: number,
  x: number,
  y: number,
  ...children: Children
) =>
  group(
    { centerX: 0, centerY: 30, width: 0, height: 0, scale },
    group(
      { left: -x, top: -y, width: 640, height: 900 },
      image({ source: 'v1_bg_zhubeijing2_png', at: [-180, -520, 1000, 2200] }),
      image('battleLineImg', { source: 'ui/rule', at: [104, 382, 500], rotation: 36, visible: false }),
      group('posGroup', { ...whole }),
      group('animGroup', { ...whole }),
      ...children,
    ),
  );

/** The picture of the field, with what both screens lay over it. */
export const picture = <const Under extends LayoutNode, const Over extends readonly LayoutNode[]>(
  under: Under,
  ...over: Over
) =>
  view(
    { bottom: 250 },
    under,
    image({ source: 'ui/shade-top', left: 0, right: 0, top: 0, height: 120 }),
    label('targetLb', { at: [16, 8, 532, 34], look: 'lit h' }),
    tapGroup(
      'gainGroup',
      { at: [10, 46, 206, 48] },
      frame('ui/plate'),
      image('gpZy1', { at: [12, 7, 34] }),
      image('gpZy2', { at: [49, 7, 34] }),
      image('gpZy3', { at: [86, 7, 34] }),
      image('gpZy4', { at: [123, 7, 34] }),
      image('gpZy5', { at: [160, 7, 34] }),
    ),
    group(
      'kezhiGroup',
      { top: 102, width: 280, height: 84 },
      image('kezhiImg1', { source: 'ui/field-dark', at: [-12, 0, 177, 84] }),
      group('kezhiImg2', { at: [8, 10, 152, 64], flow: 'column', gap: 8 }),
      button('kezhiBtn', { colour: 'blue', label: tr(3287), at: [172, 46, 104, 44] }),
    ),
    group(
      'tipGroup',
      { left: 0, right: 0, bottom: 0, height: 56, touchChildren: false },
      fill({ colour: '#0f1c24', alpha: 0.72, ...whole }),
      label('tipLb', { left: 14, right: 14, centerY: -1, look: 'lit c s lines', mostLines: 2 }),
    ),
    ...over,
  );

export const tools = group(
  { left: 38, width: 564, bottom: 182, height: 56, flow: 'row', gap: 12, align: 'center' },
  button('troopsBtn', { colour: 'blue', label: tr(3285), icon: 'icon/army', width: 180, height: 56 }),
  button('presetBtn', { colour: 'blue', label: tr(3286), icon: 'icon/scroll', width: 180, height: 56 }),
  button('bestBtn', { colour: 'blue', width: 180, height: 56 }),
);

const title = preset(label, { look: 'night s muted' });
const value = preset(label, { look: 'night b gilt' });

export const foot = <const More extends readonly LayoutNode[]>(...more: More) =>
  footer(
    128,
    group(
      'totalsGroup',
      { at: [24, 10, 520, 34], flow: 'row', align: 'between', cross: 'center' },
      line({}, title('powerTitleLb', { text: tr(3279) }), value('myPowerLb', {})),
      line({}, title('carryTitleLb', { text: tr(3280) }), value('carryLb', {})),
      line({}, title('costTitleLb', {}), value('costLb', {})),
    ),
    button('quickBtn', { colour: 'blue', at: [24, 50, 250, 60] }),
    button('sendBtn', { colour: 'gold', at: [294, 50, 250, 60] }),
    ...more,
  );

/** Over all else: the menu of orders, and what takes the touches while heroes change places. */
export const covers = group(
  { ...whole },
  group(
    'flowGroup',
    { ...whole },
    group({ ...everywhere, touchEnabled: true }),
    group('flowMenuGroup', { right: 38, bottom: 242, width: 235, height: 248 }, frame('ui/popup')),
  ),
  group('noTouchGroup', { ...whole, touchEnabled: true }),
);
