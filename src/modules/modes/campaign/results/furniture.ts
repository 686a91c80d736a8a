import { button } from '#common/nodes.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** Below both results. */
export const resultButtons = (top: number) =>
  group(
    { at: [38, top, 564, 60], flow: 'row', gap: 24, align: 'center' },
    button('reportBtn', { colour: 'blue', label: tr(1528), width: 270, height: 60 }),
    button('closeBtn', { colour: 'gold', label: tr(10143), width: 270, height: 60 }),
  );

export const blockTitle = <const Name extends string>(name: Name, text: string) =>
  label(name, { at: [0, 0, 516, 32], look: 'c night b gilt', text });
