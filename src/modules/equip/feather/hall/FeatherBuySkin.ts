import { button } from '#common/nodes.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { price, view } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

const column = { flow: 'row', gap: 6, align: 'center', cross: 'center', height: 34 } as const;

/** A panel for one kind of summon: its name, what is used of it, and its price. */
const summon = <const Name extends string>(name: Name, left: number, title: string, icon: string) =>
  group(
    { left, bottom: 182, width: 276, height: 210 },
    frame('ui/panel-light'),
    image({ source: icon, at: [16, 16, 68] }),
    label({ at: [96, 18, 170, 32], look: 'h b', text: title }),
    label(`${name}UsedLb`, { at: [96, 52, 170, 28] }),
    group(
      { ...column, left: 0, right: 0, top: 94 },
      image(`${name}CostImg`, { width: 30, height: 30 }),
      label(`${name}CostLb`, { look: 'b' }),
    ),
    button(name, { colour: 'blue', label: tr(20724), at: [24, 134, 228, 60] }),
  );

export const FeatherBuySkin = skin(
  { width: '100%', height: '100%' },
  view(
    { top: 176, bottom: 404 },
    backdrop({ source: 'scene/evening', ...whole }),
    group('clipGp', { centerX: 0, centerY: 0, width: 0, height: 0 }),
    image({ source: 'ui/rays', centerX: 0, centerY: -40, width: 460, height: 460, alpha: 0.6 }),
    image({ source: 'wings/phoenix-large', centerX: 0, centerY: -40, width: 340, height: 340 }),
    image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 170 }),
    label({ left: 0, right: 0, top: 12, height: 30, look: 'c lit', text: tr('鉴定碎片得羽翼') }),
    label('tipLb', { left: 0, right: 0, top: 42, height: 28, look: 'c lit s' }),
    group(
      { centerX: 0, bottom: 48, width: 290, height: 46 },
      frame('ui/field'),
      label('fragmentLb', { ...whole, look: 'c h b' }),
    ),
    label('timeLb', { left: 0, right: 0, bottom: 14, height: 28, look: 'c lit s' }),
    group('sparkGp', { centerX: 0, bottom: 64, width: 0, height: 0 }),
  ),
  summon('low', 38, tr(20713), 'icon/feather'),
  summon('high', 326, tr(20714), 'wings/eagle'),
  footer(
    128,
    price('onePrice', { at: [24, 10, 250, 34], align: 'center' }),
    price('tenPrice', { at: [294, 10, 250, 34], align: 'center' }),
    footButtons(18, button('one', { colour: 'blue' }), button('ten', { colour: 'gold' })),
  ),
);
