import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { backdrop, progressBar } from '#engine/controls/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { bare } from '#engine/layout/furniture/surfaces.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { BattleHeroIcon } from './BattleHeroIcon.ts';
import { blockTitle, resultButtons } from './furniture.ts';

const middle = { anchorX: '50%', anchorY: '50%' } as const;
const star = <const Name extends string>(name: Name, x: number, side: number) =>
  image(name, { source: 'js_img_starasljy_png', x, y: 320, width: side, height: side, ...middle });

export const BattleSuccessSkin = skin(
  { width: '100%', height: '100%' },
  bare(
    990,
    0.8,
    group('fengmangGp', { at: [0, 0, 640, 240] }),
    group(
      'baseGp',
      { ...whole },
      image('successImg', { source: 'ui/crest-won', at: [140, 4, 360, 216], ...middle }),
      image('lineImg', { source: 'festival/ribbon-red', at: [110, 200, 420, 84], ...middle }),
      label('successFont', { text: tr(10454), look: 'title', size: 36, at: [170, 210, 300, 50], ...middle }),
      star('starImg1', 246, 60),
      star('starImg2', 320, 72),
      star('starImg3', 394, 60),
    ),
    group({ at: [38, 370, 564, 536] }, frame('ui/popup')),
    group(
      'playerExpGp',
      { x: 62, y: 394, width: 516, height: 92 },
      group(
        { ...whole, clip: true, clipCorner: 8 },
        backdrop('bg', { source: 'v1_bg_shenglijiesuan_jpg', ...whole }),
        fill({ colour: '#0f1c24', alpha: 0.55, ...whole }),
      ),
      label('titleLb_1', { text: tr(1522), at: [16, 10, 160, 32], look: 'lit gilt' }),
      label('addExpLb', { at: [260, 10, 240, 32], look: 'lit r good' }),
      label('levelLb', { at: [16, 48, 84, 28], look: 'lit' }),
      progressBar('expBar', { at: [100, 49, 400, 26], colour: 'lake', slideDuration: 0 }),
      label('expProLb', { at: [100, 49, 400, 26], look: 'lit c x' }),
    ),
    group(
      'heroExpGp',
      { x: 62, y: 500, width: 516, height: 176 },
      blockTitle('titleLb_2', tr(1523)),
      image({ source: 'ui/rule', at: [58, 28, 400, 16] }),
      rowGroup('heroGp', { row: BattleHeroIcon, flow: 'row', gap: 2, centerX: 0, top: 50 }),
    ),
    group(
      'awardInfoGp',
      { x: 62, y: 688, width: 516, height: 196 },
      blockTitle('titleLb_3', tr(1524)),
      image({ source: 'ui/rule', at: [58, 28, 400, 16] }),
      commonList('awardsGp', {
        row: CommIconRender,
        direction: ListDirection.horizontal,
        tileLayout: true,
        itemWidth: 120,
        itemHeight: 136,
        horizontalGap: 0,
        centerX: 0,
        top: 52,
        width: 480,
        height: 136,
      }),
    ),
    resultButtons(926),
    group('effectGp', { ...whole }),
  ),
);
