import { night } from '#common/dialogs/cover.ts';
import { slot } from '#engine/controls/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { wholeStage } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

const skill = <const Place extends 1 | 2 | 3>(place: Place) =>
  group(
    `thtb0${place}`,
    { width: 156, height: 140 },
    slot(`iconImg${place}`, { at: [45, 0, 66], rank: 5 - place }),
    label(`skillLb${place}`, { at: [2, 66, 152, 44], look: 'c lit s gilt middle' }),
    label(`skillDescLb${place}`, { at: [2, 111, 152], look: 'c night muted lines', size: 15, mostLines: 3 }),
  );

/** The parts whose names begin with "th" wait unseen until they are hung into the slots of the animation. */
export const RecruitShowHeroSkin = skin(
  { width: '100%', height: '100%' },
  fill('closeCover', { colour: night, touchEnabled: true, ...wholeStage }),
  group('scaleGroup', { centerX: 0, centerY: -30, width: 0, height: 0, touchChildren: false }),
  group(
    { visible: false },
    image('thg01', { source: 'plix_gxts_wjxq_sxgx_002_png', width: 520, height: 520, alpha: 0.6 }),
    image('thwj01', { width: 368, height: 460 }),
    image('thssr01', { height: 96 }),
    group(
      'thmz01',
      { width: 500, height: 52 },
      line(
        { left: 0, right: 0, height: 52, gap: 10 },
        image('kindImg', { width: 42, height: 42 }),
        image('nameImg', { height: 48 }),
        label('nameLb', { look: 'title', size: 40 }),
        image('attrImg', { width: 42, height: 42 }),
      ),
    ),
    group('thdw01', { width: 470, height: 48 }, label('localLb', { at: [0, 4, 470], look: 'c night x lines' })),
    skill(1),
    skill(2),
    skill(3),
  ),
  label('tipLb', {
    centerX: 0,
    bottom: 36,
    width: 300,
    height: 40,
    look: 'c night muted',
    text: tr(3757),
    touchEnabled: true,
  }),
);
