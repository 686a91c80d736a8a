import { popupDlg } from '#common/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** Something that has come back with time. */
const refill = <const Name extends string>(name: Name, at: number, icon: string) =>
  group(
    { at: [32 + 232 * at, 174, 224, 56] },
    frame('ui/field-dark'),
    image({ source: icon, at: [12, 8, 38] }),
    label(name, { at: [60, 0, 156, 54], look: 'night b' }),
  );

/** In the order of the bar over the city. */
const kinds = [
  ['food', 'icon/food'],
  ['wood', 'icon/wood'],
  ['stone', 'icon/stone'],
  ['iron', 'icon/iron'],
  ['silver', 'icon/silver'],
] as const;

/** The five resources side by side: how much of each has come, or gone. */
const resources = <const Name extends 'add' | 'lose'>(name: Name, look: string) => {
  const cell = <const Kind extends (typeof kinds)[number][0]>(kind: Kind, icon: string, at: number) =>
    group(
      { at: [93 * at, 34, 84, 84] },
      frame('ui/panel-dark'),
      image({ source: icon, at: [20, 6, 44] }),
      label(`${name}${kind}Lb`, { at: [2, 52, 80, 26], look: `night c s b ${look}` }),
    );
  const [food, wood, stone, iron, silver] = kinds;
  return group(
    { width: 456, height: 118 },
    label(`${name}TitleLb`, { at: [0, 0, 456, 30], look: 'night c muted' }),
    cell(food[0], food[1], 0),
    cell(wood[0], wood[1], 1),
    cell(stone[0], stone[1], 2),
    cell(iron[0], iron[1], 3),
    cell(silver[0], silver[1], 4),
  );
};

export const OfflineEarnSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { dlgHeight: 520 },
    label('awayLb', { at: [32, 82, 456, 38], look: 'night c h' }),
    label('restTitleLb', { at: [32, 138, 456, 30], look: 'night c muted' }),
    refill('energyLb', 0, 'icon/energy'),
    refill('orderLb', 1, 'icon/token'),
    group({ left: 32, top: 244, flow: 'column', gap: 12 }, resources('add', 'good'), resources('lose', 'bad')),
    label('fullLb', { at: [32, 498, 456, 52], look: 'night c s lines bad' }),
  ),
);
