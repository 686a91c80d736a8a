import { avatarIcon } from '#common/heads/nodes.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { drawButton } from '../games/DrawButton.ts';
import { gameGround } from '../games/nodes.ts';
import { cellSide, travelCell } from './TravelGameItem.ts';

/** The road runs along the edges of a field of eight by seven cells, clockwise from below on the left. The last place is free. */
const [columns, rows] = [8, 7];
const ways = [
  ...Array.from({ length: rows }, (_, at) => [0, rows - 1 - at]),
  ...Array.from({ length: columns - 1 }, (_, at) => [at + 1, 0]),
  ...Array.from({ length: rows - 1 }, (_, at) => [columns - 1, at + 1]),
  ...Array.from({ length: columns - 2 }, (_, at) => [columns - 2 - at, rows - 1]),
] as const;

/** Place of a cell, and of the head that stands on it. */
export function placeOf(at: number) {
  const [column = 0, row = 0] = ways[at] ?? [];
  return { left: 10 + column * (cellSide + 2.2), top: `${(row * 100) / rows}%` } as const;
}

const cell = <const Name extends string>(name: Name, at: number) =>
  travelCell(name, { ...placeOf(at), width: cellSide, height: cellSide });

export const TravelCountryGameSkin = skin(
  { width: '100%', height: '100%' },
  gameGround(
    { top: 480 },
    group(
      'boardGp',
      { left: 0, right: 0, top: 10, bottom: 0 },
      cell('item0', 0),
      cell('item1', 1),
      cell('item2', 2),
      cell('item3', 3),
      cell('item4', 4),
      cell('item5', 5),
      cell('item6', 6),
      cell('item7', 7),
      cell('item8', 8),
      cell('item9', 9),
      cell('item10', 10),
      cell('item11', 11),
      cell('item12', 12),
      cell('item13', 13),
      cell('item14', 14),
      cell('item15', 15),
      cell('item16', 16),
      cell('item17', 17),
      cell('item18', 18),
      cell('item19', 19),
      cell('item20', 20),
      cell('item21', 21),
      cell('item22', 22),
      cell('item23', 23),
      cell('item24', 24),
      label('_dec', { left: 90, right: 90, top: '18%', height: 60, look: 'c lit lines' }),
      // The die is thrown to the point (310, 270) of this group, the middle of the board.
      group(
        '_effectGtp',
        { centerX: 0, centerY: 20, width: 620, height: 540 },
        image('_touziImg', { at: [250, 210, 120, 120], visible: false }),
      ),
      // From the end of the road to its beginning.
      image({
        source: 'ui/becomes',
        left: 27 + cellSide,
        top: `${600 / rows}%`,
        width: 36,
        height: cellSide,
        rotation: 180,
        anchorX: '50%',
        anchorY: '50%',
      }),
      group(
        '_headGp',
        { ...placeOf(0), width: cellSide, height: cellSide, touchEnabled: false },
        image({ source: 'ui/medal-glow', at: [-27, -27, 120, 120] }),
        image({ source: 'ui/slot-chosen', at: [-7, -7, 80, 80] }),
        avatarIcon('headIcon', { at: [3, 3, 60, 60] }),
        image({ source: 'ui/becomes', at: [23, 39, 20, 20], rotation: 90, anchorX: '50%', anchorY: '50%' }),
      ),
    ),
    fill('_clickGp', { colour: '#000000', alpha: 0.01, touchEnabled: true, visible: false, ...whole }),
  ),
  footer(128, drawButton('_btnBuy', { left: 159, colour: 'gold' })),
);
