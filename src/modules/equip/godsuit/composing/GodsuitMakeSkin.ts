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
/** A well-grown piece is a great loss. */
const grown = <const Name extends string>(name: Name, left: number) =>
  label(name, { left, top: 138, width: 110, height: 44, look: 'c s bad lines' });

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
        icon('slot1', { at: [0, 0, 110, 136] }),
        icon('slot2', { at: [111, 0, 110, 136] }),
        icon('slot3', { at: [222, 0, 110, 136] }),
        grown('grown1', 0),
        grown('grown2', 111),
        grown('grown3', 222),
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
