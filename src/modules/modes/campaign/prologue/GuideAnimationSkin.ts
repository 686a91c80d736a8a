/*
 * Lays out the picture show: a clipped map picture with two layers of word images over it, one for
 * each picture, then a dark sheet over the whole stage.
 */
import { sideGround } from '#common/dialogs/SideGround.ts';
import { skipButton } from '#common/nodes.ts';
import { whole, wholeStage } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { opening } from './places.ts';

/**
 * The clipping group and the picture share this box, so a picture scaled to 1.1, 704 wide, is cut
 * at 640.
 */
const picture = { centerX: 0, centerY: 0, width: 640, height: 1400 } as const;
/**
 * Words start transparent and stay unseen until the view raises their alpha.
 */
const pieces = (words: typeof opening.second) => words.map((word) => image({ ...word, alpha: 0 }));

export const GuideAnimationSkin = skin(
  { width: '100%', height: '100%' },
  sideGround('ground', { source: 'v1_bg_gc01_jpg', ...wholeStage }),
  group(
    { ...picture, clip: true },
    image('mapImg', { source: 'v1_bg_gc01_jpg', ...picture, anchorX: '50%', anchorY: '50%' }),
    group('gp1', { ...whole }, ...pieces(opening.first.flat())),
    group('gp2', { ...whole }, ...pieces(opening.second)),
  ),
  fill('rect', { colour: '#0f1c24', ...wholeStage }),
  skipButton('skipBtn', { label: tr(20508) }),
);
