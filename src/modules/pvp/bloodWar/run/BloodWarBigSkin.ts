import { ListDirection } from '#common/lists/ListDirection.ts';
import { circleList, commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { iconLabel, progressBar } from '#engine/controls/nodes.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { chapterCard } from './BloodWarBigItemView.ts';
import { BloodWarEffectItemView } from './BloodWarEffectItemView.ts';
import { BloodWarSmallItemView } from './BloodWarSmallItemView.ts';

const arrow = { source: 'v1_img_jiantou2_png', centerY: 0, width: 44 } as const;
const bonus = <const At extends 0 | 1 | 2 | 3>(at: At) =>
  iconLabel(`attr${at}` as const, {
    left: 150 + 103 * at,
    width: 100,
    top: 0,
    height: 44,
    iconSize: 28,
    gap: 4,
    look: 's b',
  });

const stagePlace = between(336);

export const BloodWarBigSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'bGp',
    whole,
    group(
      'mainGroup',
      { ...between(170), clip: true },
      circleList('cards', { ...whole, options: { slot: chapterCard, distance: 130 } }),
      group(
        'gpLeft',
        { left: 0, top: 0, bottom: 0, width: 70, touchEnabled: true },
        image('lImg', { ...arrow, left: 8, scaleX: -1 }),
      ),
      group(
        'gpRight',
        { right: 0, top: 0, bottom: 0, width: 70, touchEnabled: true },
        image('rImg', { ...arrow, right: 8 }),
      ),
    ),
    footer(
      84,
      label('llbTimes', { at: [24, 12, 320, 60], look: 'night b' }),
      button('goBtn', { colour: 'gold', label: tr(7815), at: [362, 12, 190, 60] }),
    ),
  ),
  group(
    'sGp',
    whole,
    group(
      { at: [38, 178, 564, 102] },
      frame('ui/panel-dark'),
      label('lbScore', { at: [18, 8, 400, 30], look: 'night b gilt' }),
      label('lbPro', { at: [18, 38, 528, 26], look: 'night s', leastScale: 0.75 }),
      progressBar('dailyProgress', { at: [18, 68, 468, 22], colour: 'gold', maximum: 100 }),
      button('boxBtn', { face: 'icon/chestSilver', at: [498, 46, 48, 48], enabled: false }),
    ),
    group(
      { at: [38, 286, 564, 44] },
      label({ at: [8, 0, 142, 44], look: 's b', text: tr(7822) }),
      bonus(0),
      bonus(1),
      bonus(2),
      bonus(3),
    ),
    group('listGp', stagePlace, commonList('fightList', { ...whole, row: BloodWarSmallItemView, gap: 4 })),
    group(
      'effectGp',
      stagePlace,
      label('lbEffect', { left: 0, right: 0, top: 20, height: 40, look: 'c h b', text: tr(7852) }),
      commonList('effectList', {
        row: BloodWarEffectItemView,
        direction: ListDirection.horizontal,
        gap: 6,
        left: 0,
        right: 0,
        top: 80,
        height: 330,
      }),
    ),
    group(
      'bossGp',
      { ...stagePlace, clip: true, clipCorner: 8 },
      image({ source: 'hero/stage-5', left: -100, right: -100, top: 0, bottom: 0 }),
      image('heroImg', { centerX: 0, bottom: 0, width: 520 }),
      image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 240 }),
      label('bossNameLb', { left: 0, right: 0, bottom: 158, height: 46, look: 'title', size: 34 }),
      label('vLb', { left: 24, width: 120, bottom: 100, height: 44, look: 'lit h b' }),
      label('lbGet', { right: 24, width: 160, bottom: 100, height: 44, look: 'lit r b' }),
      button('chaBtn', { colour: 'red', label: tr(3247), centerX: 0, bottom: 24, width: 250, height: 60 }),
    ),
    footer(
      84,
      label('tTimes', { at: [24, 12, 320, 60], look: 'night b' }),
      button('sweepBtn', { colour: 'blue', label: tr(7816), at: [362, 12, 190, 60] }),
    ),
  ),
);
