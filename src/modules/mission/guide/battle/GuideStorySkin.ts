import { night } from '#common/dialogs/cover.ts';
import { skipButton } from '#common/nodes.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { whole, wholeStage } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** Height of the curtain's soft edge, and how many strips make it. */
export const matrixHeight = 50;
const strips = 25;
const step = matrixHeight / strips;

const softEdge = Array.from({ length: strips }, (_, at) =>
  fill({ colour: night, alpha: (at + 1) / strips, left: 0, right: 0, top: at * step, height: step }),
);

export const GuideStorySkin = skin(
  { width: '100%', height: '100%' },
  group(
    'storyGrp',
    { ...wholeStage, clip: true, touchEnabled: true },
    backdrop('storyImg', { source: 'scene/field', ...whole }),
    fill({ colour: night, alpha: 0.6, ...whole }),
    // The small city of which the last words tell.
    image({ source: 'map/city-1', centerX: 0, top: '60%', width: 400 }),
    label({ centerX: 0, top: '24%', width: 520, height: 640, look: 'c lit lines', size: 28, text: tr(5542) }),
    group(
      'curtain',
      { left: 0, right: 0, height: '110%' },
      ...softEdge,
      fill({ colour: night, left: 0, right: 0, top: matrixHeight, bottom: 0 }),
    ),
  ),
  skipButton('jumpBtn', { label: tr(5541) }),
);
