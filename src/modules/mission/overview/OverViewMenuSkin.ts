import { button } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const OverViewMenuSkin = skin(
  { width: 423, height: 72, states: { heading: { height: 48 }, last: { height: 100 } } },
  group(
    { at: [0, 0, 423, 48], visible: false, states: { heading: { visible: true } } },
    rowPanel({ source: 'ui/panel-dark' }),
    image('iconImg', { at: [10, 4, 40, 40] }),
    label('titleLb', { left: 60, right: 10, top: 0, bottom: 2, look: 'h night gilt' }),
  ),
  group(
    { at: [0, 0, 423, 72], states: { heading: { visible: false } } },
    rowPanel({}),
    label('textLb', { left: 16, right: 112, top: 0, bottom: 2, look: 'b' }),
    label('timeLb', { left: 16, right: 112, bottom: 8, height: 26, look: 's muted' }),
    button('goBtn', { colour: 'blue', label: tr(5513), at: [317, 11, 94, 50] }),
  ),
  image({ source: 'ui/rule', at: [20, 80, 383], visible: false, states: { last: { visible: true } } }),
);
