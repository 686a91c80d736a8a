/*
 * Lays out a position at the foot of the battle: an empty slot with its text, a group with all
 * that belongs to a hero, and two bars below. The bars lie outside the group, so hiding the hero
 * leaves them in view.
 */
import { StarType } from '#common/look/IconUtils.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { starView } from '#modules/hero/widgets/StarView.ts';
import { thinBar } from './bars.ts';

/**
 * Shared by the empty slot, its text and the hero's frame, so that they cover the same square when
 * one replaces the other.
 */
const portrait = { at: [-4, -1, 88, 88] } as const;

/**
 * The upper bar ends at 88 + 14 = 102 and the lower starts at 103, which leaves a gap of one.
 */
export const FightHeroHeadSkin = skin(
  { width: 80, height: 116 },
  image('nullBgImg', { source: 'ui/slot-empty', ...portrait }),
  label('nullLb', { ...portrait, look: 'night c s muted', text: tr(3246) }),
  group(
    'heroGrp',
    { at: [0, 0, 80, 86] },
    image('kuangImg', { ...portrait }),
    image('iconImg', { at: [5, 8, 70, 70] }),
    group('glowGrp', { at: [0, 0, 80, 86] }),
    group(
      'levelGp',
      { at: [-10, -8, 34, 34] },
      image('natureImg', { at: [0, 0, 34, 34] }),
      label('lvLb', { look: 'lit c x', at: [-2, 7, 38, 20] }),
    ),
    image('markImg', { at: [60, -6, 30, 30] }),
    fill({ colour: '#0f1c24', alpha: 0.7, at: [5, 64, 70, 14] }),
    starView('stars', { type: StarType.S, most: 5, centerX: 0, top: 64, anchorX: '50%', anchorY: '50%' }),
  ),
  thinBar('hpBar', { fill: 'zd_img_xietiao_blue_png', at: [-4, 88, 88, 14] }),
  thinBar('angerBar', { fill: 'zd_img_nuqitiao_png', at: [-4, 103, 88] }),
);
