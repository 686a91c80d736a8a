import type { LayoutNode, Merged } from '../node.ts';
import { group } from '../nodes.ts';
import { frame, moved, presetBox } from './place.ts';

/** Dark foot of a page: 84 high, or 128 with a line of text above the buttons. */
export const footer = <const Children extends readonly LayoutNode[]>(height: number, ...children: Children) =>
  group({ left: 36, width: 568, bottom: 40, height }, frame('ui/foot'), ...children);

type Spots = readonly (readonly [left: number, width: number])[];

/** Puts buttons side by side, the main one last. */
const sideBySide = <const Buttons extends readonly LayoutNode[]>(
  spots: Readonly<Record<number, Spots>>,
  bottom: number,
  buttons: Buttons,
) => {
  const places = spots[buttons.length];
  if (!places) throw new Error(`${buttons.length} buttons have no place here`);
  const children = buttons.map((each, index) => {
    const [left, width] = places[index] as Spots[number];
    return moved(each, { left, width, top: 0, height: 60 });
  });
  return group({ left: 0, right: 0, bottom, height: 60 }, ...children) as LayoutNode<Merged<Buttons>>;
};

/** One to three buttons in a footer. `bottom` is 12 in a low footer, 18 in a high one, 20 below a bar. */
export const footButtons = <const Buttons extends readonly LayoutNode[]>(bottom: number, ...buttons: Buttons) =>
  sideBySide(
    {
      1: [[362, 190]],
      2: [
        [24, 250],
        [294, 250],
      ],
      3: [
        [16, 166],
        [201, 166],
        [386, 166],
      ],
    },
    bottom,
    buttons,
  );

/** What stands between the title of a window and its buttons, one below the other. `fitWindow` makes the window fit. */
export const windowMiddle = presetBox(group, { at: [34, 62, 524], flow: 'column', gap: 14 });

/** Two buttons at the foot of a window. */
export const windowButtons = <const Buttons extends readonly LayoutNode[]>(...buttons: Buttons) =>
  sideBySide(
    {
      1: [[170, 252]],
      2: [
        [34, 252],
        [306, 252],
      ],
    },
    52,
    buttons,
  );

/** Two buttons at the foot of a popup. */
export const popupButtons = <const Buttons extends readonly LayoutNode[]>(...buttons: Buttons) =>
  sideBySide(
    {
      1: [[152, 216]],
      2: [
        [32, 216],
        [272, 216],
      ],
    },
    28,
    buttons,
  );
