import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { button } from '../nodes.ts';

/** Below the result of a battle: its report, and on. */
export const resultButtons = (top: number) =>
  group(
    { at: [38, top, 564, 60], flow: 'row', gap: 24, align: 'center' },
    button('reportBtn', { colour: 'blue', label: tr(1528), width: 270, height: 60 }),
    button('closeBtn', { colour: 'gold', label: tr(10143), width: 270, height: 60 }),
  );
