import { namedIcon } from '#common/items/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { eventHead } from '../activity/hub/nodes.ts';
import { drawFooter, gameGround } from '../games/nodes.ts';
import { angleOf } from './angles.ts';

const side = 524;
const box = { width: 108, height: 116 };
/** From the middle of the wheel to its prizes: names below them reach neither the rim nor the next one. */
const [beside, above] = [
  { x: 143, y: 58 },
  { x: 59, y: 155 },
];

const prize = <const Name extends string>(name: Name, slot: number) => {
  const angle = (angleOf(slot) * Math.PI) / 180;
  const [right, up] = [Math.sin(angle), Math.cos(angle)];
  const { x, y } = Math.abs(right) > Math.abs(up) ? beside : above;
  const place = { left: side / 2 + Math.sign(right) * x, top: side / 2 - Math.sign(up) * y };
  return namedIcon(name, { left: place.left - box.width / 2, top: place.top - box.height / 2, ...box });
};

/** The page of a wheel with eight prizes. */
export const WheelSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head'),
  gameGround(
    {},
    group(
      'contGrp',
      { centerX: 0, centerY: 0, width: side, height: side },
      image({ source: 'festival/wheel-8', at: [0, 0, side, side], anchorX: '50%', anchorY: '50%', rotation: 22.5 }),
      prize('itemView0', 0),
      prize('itemView1', 1),
      prize('itemView2', 2),
      prize('itemView3', 3),
      prize('itemView4', 4),
      prize('itemView5', 5),
      prize('itemView6', 6),
      prize('itemView7', 7),
      // The arrow turns round the middle of its knob.
      image('arrowImg', {
        source: 'festival/wheel-hub',
        at: [side / 2 - 75, side / 2 - 106, 150, 180],
        anchorX: '50%',
        anchorY: 106,
      }),
    ),
  ),
  drawFooter,
);
