import { frame, wholeStage } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { night } from './cover.ts';

/** Somebody speaks. In the state 'right' he stands on the other side. */
export const DialogueSkin = skin(
  { width: '100%', height: '100%' },
  fill('maskImg', { colour: night, alpha: 0.6, ...wholeStage }),
  group(
    'bgGp',
    wholeStage,
    group(
      { centerX: 0, width: 640, bottom: 244, height: 540 },
      group(
        { at: [0, 0, 640, 400], clip: true },
        image('npcImg', {
          left: -20,
          top: 0,
          width: 420,
          anchorX: '50%',
          scaleX: 1,
          states: { right: { left: 240, scaleX: -1 } },
        }),
      ),
      group(
        { at: [20, 360, 600, 176] },
        frame('ui/panel-light'),
        label('dialogLb', { at: [28, 36, 544, 116], look: 'lines', size: 23 }),
        image('arrowImg', { source: 'guide/arrow', right: 24, bottom: 21, width: 24, height: 28 }),
      ),
      group(
        'nameImg',
        { left: 40, top: 340, width: 190, height: 42, states: { right: { left: 410 } } },
        frame('ui/plate'),
        label('nameLabel', { at: [8, 0, 174, 42], look: 'c b gilt' }),
      ),
    ),
  ),
);
