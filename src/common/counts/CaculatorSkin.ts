import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { button, popupDlg } from '../nodes.ts';

/** Three keys in a line. */
const place = (column: number, line: number) => ({ at: [32 + 156 * column, 164 + 76 * line, 144, 66] }) as const;

const key = <const Name extends string>(name: Name, digit: number, column: number, line: number) =>
  button(name, { colour: 'blue', label: digit, ...place(column, line) });

/** The twelve keys of a popup that is 500 high. */
export const keypad = () =>
  group(
    whole,
    key('numBtn1', 1, 0, 0),
    key('numBtn2', 2, 1, 0),
    key('numBtn3', 3, 2, 0),
    key('numBtn4', 4, 0, 1),
    key('numBtn5', 5, 1, 1),
    key('numBtn6', 6, 2, 1),
    key('numBtn7', 7, 0, 2),
    key('numBtn8', 8, 1, 2),
    key('numBtn9', 9, 2, 2),
    button('deleteBtn', { colour: 'red', label: tr(3323), ...place(0, 3) }),
    key('numBtn0', 0, 1, 3),
    button('sureBtn', { colour: 'gold', label: tr(1659), ...place(2, 3) }),
  );

const digits = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

/** The keys of a screen with a `keypad`, by their digits. */
export const digitKeys = <Key>(screen: Readonly<Record<`numBtn${(typeof digits)[number]}`, Key>>): Key[] =>
  digits.map((digit) => screen[`numBtn${digit}`]);

export const CaculatorSkin = skin(
  { width: 640, height: 1138 },
  popupDlg(
    'dlg',
    { title: tr(1348), dlgHeight: 500 },
    group(
      { at: [32, 86, 456, 62] },
      frame('ui/field-dark'),
      label('chooseNumLb', { at: [12, 0, 432, 60], look: 'c h night' }),
    ),
    keypad(),
  ),
);
