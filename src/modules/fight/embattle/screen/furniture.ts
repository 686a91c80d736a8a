import { button, tapGroup } from '#common/nodes.ts';
import { line, view } from '#engine/layout/furniture/blocks.ts';
import { everywhere, frame, preset, whole } from '#engine/layout/furniture/place.ts';
import { type LayoutNode, leaf } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { OrderButton } from './OrderButton.ts';
import { SendButton } from './SendButton.ts';

/** What the two formation screens have in common. */

const title = preset(label, { look: 'night s muted' });
const value = preset(label, { look: 'lit s' });
const pair = { width: undefined, height: 40, gap: 8 };

/** The field takes the height that the foot leaves. `over` lies above the figures and their plates. */
export const picture = <const Over extends readonly LayoutNode[]>(ground: string, ...over: Over) =>
  group(
    'fieldGroup',
    { left: 38, width: 564, top: 112, bottom: 182 },
    view(
      { left: 0, top: 0, bottom: 0 },
      frame(ground),
      fill('headFill', { colour: '#0f1c24', alpha: 0.55, left: 0, right: 0, top: 0 }),
      label('targetLb', { at: [16, 10, 420, 34], look: 'lit h' }),
      label('tipLb', { at: [16, 42, 534, 28], look: 'lit s' }),
      group('posGroup', { ...whole }),
      group('animGroup', { ...whole }),
      group('plateGroup', { ...whole, touchChildren: false }),
      ...over,
      fill({ colour: '#0f1c24', alpha: 0.8, left: 0, right: 0, bottom: 0, height: 46 }),
      group(
        { left: 16, bottom: 3, height: 40, flow: 'row', gap: 10, cross: 'center' },
        label('nameLb', { look: 'lit h', maxWidth: 150 }),
        tapGroup(
          'gainGroup',
          { width: 66, height: 40 },
          image({ source: 'ui/plate', left: 0, right: 0, top: 3, height: 34 }),
          image('gainImg', { source: 'icon/buffAttack', at: [5, 4, 32] }),
          label('gainLb', { at: [36, 3, 24, 34], look: 'c night b s' }),
        ),
      ),
      group(
        'totalsGroup',
        { right: 14, bottom: 3, height: 40, flow: 'row', gap: 14, cross: 'center', touchChildren: false },
        line(pair, title('costTitleLb', {}), value('costLb', {})),
        line(pair, title('carryTitleLb', { text: tr(3280) }), value('carryLb', {})),
        line(pair, image({ source: 'icon/attack', width: 30 }), value('myPowerLb', { size: 24 })),
      ),
    ),
  );

/** Above the buttons the natures, each before the one that it beats. `notes` stand above them, where the foot is higher. */
export const foot = <const Notes extends readonly LayoutNode[]>(...notes: Notes) =>
  group(
    'footGroup',
    { left: 36, width: 568, bottom: 40, height: 128 },
    frame('ui/foot'),
    ...notes,
    line(
      { left: 20, width: 528, bottom: 84, height: 36 },
      title({ text: tr('克制') }),
      group('natureGroup', { flow: 'row', gap: 26 }),
    ),
    group(
      'toolGroup',
      { left: 12, right: 12, bottom: 18, height: 60, flow: 'row', gap: 6 },
      button('quickBtn', { colour: 'blue', width: 78, height: 60 }),
      leaf<OrderButton, { colour: 'blue' }>(OrderButton)('bestBtn', { colour: 'blue', width: 70, height: 60 }),
      button('troopsBtn', { colour: 'blue', label: tr(3285), width: 100, height: 60 }),
      button('presetBtn', { colour: 'blue', label: tr(3286), width: 116, height: 60 }),
      leaf<SendButton, { colour: 'gold' }>(SendButton)('sendBtn', { colour: 'gold', width: 156, height: 60 }),
    ),
  );

/** Over all else: the menu of orders, and what takes the touches while heroes change places. */
export const covers = group(
  { ...whole },
  group(
    'flowGroup',
    { ...whole },
    group({ ...everywhere, touchEnabled: true }),
    group('flowMenuGroup', { left: 48, bottom: 124, width: 235, height: 248 }, frame('ui/popup')),
  ),
  group('noTouchGroup', { ...whole, touchEnabled: true }),
);
