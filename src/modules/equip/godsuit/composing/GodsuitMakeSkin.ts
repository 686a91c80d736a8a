import { commonList } from '#common/lists/nodes.ts';
import { button, costPanels } from '#common/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { GodsuitIcon } from '../icons/GodsuitIcon.ts';
import { GodsuitBtnTap } from './GodsuitBtnTap.ts';

const icon = leaf(GodsuitIcon);
const hint = (text: string) => label({ width: 332, look: 'c s lines', text });
/** A slot with its piece. A well-grown one is a great loss, so its level and stars stand below. */
const slot = <const Number extends 1 | 2 | 3>(number: Number) =>
  group(
    `place${number}`,
    { width: 110, height: 184 },
    icon(`slot${number}`, { at: [0, 0, 110, 136] }),
    label(`grown${number}`, { at: [0, 138, 110, 44], look: 'c s bad lines' }),
  );

export const GodsuitMakeSkin = skin(
  { width: '100%', height: '100%' },
  commonList('menu', { row: GodsuitBtnTap, gap: 5, left: 38, width: 196, top: 182, bottom: 138 }),
  group(
    { left: 246, width: 356, top: 182, bottom: 138 },
    frame('ui/panel-light'),
    group(
      { left: 0, right: 0, top: 16, bottom: 16, flow: 'column', gap: 12, align: 'center', cross: 'center' },
      icon('targetIcon', { width: 170, height: 140 }),
      hint(tr(21046)),
      hint(tr(21047)),
      group(
        { width: 332, height: 184 },
        group({ width: 332, height: 184, flow: 'row', gap: 1, align: 'center' }, slot(1), slot(2), slot(3)),
        group('effectGp', { at: [166, -90, 0, 0] }),
      ),
      hint(tr(21076)),
      heading({ width: 332 }, tr(21049)),
      costPanels('costs', { height: 72 }),
    ),
  ),
  footer(
    84,
    footButtons(
      12,
      button('quickBtn', { colour: 'blue', label: tr(21045) }),
      button('makeBtn', { colour: 'gold', label: tr(21044) }),
    ),
  ),
);
