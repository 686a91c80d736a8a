import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, fullDlg, leadButton, selectSortView, tapGroup } from '#common/nodes.ts';
import { switchRow } from '#engine/controls/nodes.ts';
import { emptyNote, heading, plateLine } from '#engine/layout/furniture/blocks.ts';
import { hall, onFloor } from '#engine/layout/furniture/halls.ts';
import { everywhere, frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { DefendArmyItem } from './DefendArmyItem.ts';
import { TrapItem } from './TrapItem.ts';

export const CityDefendSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { silk: '', title: tr(3700), closes: false },
    switchRow(
      'defendSwitch',
      { at: [38, 112, 276, 64] },
      frame('ui/panel-light'),
      image({ source: 'icon/army', at: [12, 12, 40] }),
      label('defendLb', { at: [60, 0, 120, 62], look: 'b', text: tr(3734) }),
    ),
    switchRow(
      'trapSwitch',
      { at: [326, 112, 276, 64] },
      frame('ui/panel-light'),
      image({ source: 'icon/skillTrap', at: [12, 12, 40] }),
      label('trapLb', { at: [60, 0, 120, 62], look: 'b', text: tr(3735) }),
    ),
    tapGroup(
      'selectOrderBtnGp',
      { at: [38, 186, 380, 56] },
      frame('ui/field'),
      label('selectOrderLb', { at: [20, 0, 300, 54], look: 'b' }),
      image('arrowImg', { source: 'ui/sign-next', x: 348, y: 28, width: 40, height: 40, anchorX: 20, anchorY: 20 }),
    ),
    button('orderBtn', { colour: 'blue', at: [430, 186, 172, 56] }),
    hall(
      'war-room',
      { top: 254, bottom: 248 },
      plateLine('tipLb', { at: [52, 12, 460] }, tr(3736)),
      commonList('armyList', { ...onFloor, gap: 8, row: DefendArmyItem }),
    ),
    heading({ left: 38, bottom: 200 }, tr(3701)),
    commonList('trapList', {
      left: 38,
      width: 564,
      bottom: 60,
      height: 132,
      row: TrapItem,
      direction: ListDirection.horizontal,
      gap: 12,
    }),
    emptyNote(
      'noTraps',
      { bottom: 84, icon: 'icon/skillTrap', title: tr(3747), line: tr(3762) },
      leadButton('makeTrapsBtn', {
        colour: 'blue',
        label: tr(3763),
        to: ViewMapingIndex.TrapMain,
        at: [432, 26, 120, 50],
      }),
    ),
    group({ left: 42, bottom: 204, flow: 'row', gap: 8 }, group('wxNoticeGp1', {}), group('wxNoticeGp2', {})),
    group(
      'selectOrderViewGp',
      { ...whole, visible: false },
      group('hideBg', { ...everywhere, touchEnabled: true }),
      group(
        { at: [38, 244, 380, 226] },
        frame('ui/popup'),
        selectSortView('orderMenu', { left: 12, right: 12, top: 14 }),
      ),
    ),
  ),
);
