import { button } from '#common/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const panelHeight = 324;

const answer = <const Place extends 1 | 2 | 3>(place: Place) =>
  group(
    { left: 14, right: 14, top: 130 + 62 * (place - 1), height: 56 },
    button(`answerBtn${place}` as const, { ...whole, colour: 'blue' }),
    image(`rightImg${place}` as const, { source: 'ui/met', right: 12, top: 10, width: 36, height: 36 }),
  );

/** The question with its answers at the foot of the place that it gets. */
export const AnswerPageSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'panel',
    { left: 0, right: 0, bottom: 0, height: panelHeight },
    frame('ui/panel-light'),
    group(
      'waitGp',
      { ...whole },
      image({ source: 'icon/books', centerX: 0, top: 50, width: 84 }),
      label({ left: 20, right: 20, top: 146, height: 34, look: 'c b h', text: tr(7101) }),
      label('startLb', { left: 20, right: 20, top: 184, height: 30, look: 'c muted' }),
    ),
    group(
      'questionGp',
      { ...whole },
      label('numberLb', { left: 18, top: 10, width: 112, height: 26, look: 's b' }),
      label('rightLb', { left: 18, right: 18, top: 98, height: 26, look: 'c s good b' }),
      label('phaseLb', { right: 18, top: 10, width: 300, height: 26, look: 'r s muted' }),
      label('questionLb', { left: 18, right: 18, top: 38, height: 58, look: 'c b lines' }),
      answer(1),
      answer(2),
      answer(3),
    ),
  ),
);
