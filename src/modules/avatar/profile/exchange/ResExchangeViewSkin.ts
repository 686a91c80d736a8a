import { namedIcon } from '#common/items/nodes.ts';
import { button, commonDlg, countChooser } from '#common/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** What is given or got: the thing and how much the player has of it, or the request to choose one. */
const side = <const Name extends 'left' | 'right'>(name: Name, left: number) =>
  group(
    `${name}Grp`,
    { at: [left, 62, 240, 166], touchEnabled: true, touchChildren: false },
    frame('ui/panel-dark'),
    group(
      `${name}PickGrp`,
      { ...whole },
      image({ source: 'ui/slot-free', at: [76, 22, 88] }),
      image({ source: 'ui/sign-plus', at: [96, 42, 48] }),
      label({ at: [8, 120, 224, 28], look: 'night c muted', text: tr(10245) }),
    ),
    group(
      `${name}ItemGrp`,
      { ...whole },
      namedIcon(`${name}Icon`, { at: [60, 14, 120, 114] }),
      label(`${name}Lb`, { at: [8, 130, 224, 26], look: 'night s c muted' }),
    ),
  );

export const ResExchangeViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 520 },
    side('left', 34),
    image({ source: 'ui/becomes', at: [280, 134, 32] }),
    side('right', 318),
    countChooser('count', { least: 0, at: [34, 240] }),
    label('limitLb', { at: [34, 368, 524, 30], look: 'c muted' }),
    windowButtons(button('exchangeBtn', { colour: 'gold', label: tr(1651) })),
  ),
);
