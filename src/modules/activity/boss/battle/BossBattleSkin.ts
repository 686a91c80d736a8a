import { commonList } from '#common/lists/nodes.ts';
import { tapGroup } from '#common/nodes.ts';
import { checkBox, progressBar } from '#engine/controls/nodes.ts';
import { Plane } from '#engine/display/Plane.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { leaf, type Place, skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { chatStrip } from '#modules/chat/chat/ChatStrip.ts';
import { bossActionLayer } from './BossActionLayerView.ts';
import { BossRankItem } from './BossRankItem.ts';
import { stageSign } from './StageSign.ts';

const plane = leaf(Plane);

/** Heights of the rankings with their head, and of what stands above the figures. */
const [ranks, head] = [290, 84];

const ranking = <const List extends string, const Empty extends string, const Own extends string>(
  [list, empty, own]: readonly [List, Empty, Own],
  place: Place,
  title: string,
) =>
  group(
    { top: 4, bottom: 4, width: 270, ...place },
    label({ at: [4, 0, 80, 30], look: 'night s b gilt', text: title }),
    label(own, { at: [86, 0, 180, 30], look: 'night s muted r' }),
    commonList(list, { at: [4, 34, 262], bottom: 12, row: BossRankItem, gap: 4 }),
    label(empty, { at: [4, 90, 262, 30], look: 'night c muted', text: tr(5920) }),
  );

/** The boss stands on the ground's seat. Its way rises to the right through (320, 290) of the figures' layers. */
export const BossBattleSkin = skin(
  { width: '100%', height: '100%' },
  view(
    { top: 176, bottom: 182 },
    group(
      { left: 0, right: 0, top: head, bottom: ranks },
      group(
        { centerX: 0, centerY: 0, width: 564, height: 420 },
        group(
          { x: 2, y: -56, width: 622, height: 520, scale: 0.9 },
          image({ source: 'ground_boss_png', x: -50, y: -910, touchEnabled: false }),
          group('clickGrp', { x: -180, y: -300, width: 1000, height: 1100 }),
          plane('bossGrp'),
          plane('heroGrp'),
          plane('shotGrp'),
          bossActionLayer('actionLayerView', { x: 196, y: 146, visible: false }),
        ),
      ),
    ),
    image({ source: 'ui/shade-top', left: 0, right: 0, top: 0, height: 140, alpha: 0.6, touchEnabled: false }),
    group(
      'cdGrp',
      { centerX: 0, top: 20, width: 340, height: 44 },
      frame('ui/plate'),
      label('title', { ...whole, look: 'night c b' }),
    ),
    group(
      'bloodGrp',
      { centerX: 0, top: 0, width: 500, height: 100 },
      progressBar('bloodBar', { at: [66, 36, 400, 28], colour: 'red' }),
      stageSign('stageSign', { at: [0, 0] }),
      label('tapLb', { at: [104, 68, 300, 32], look: 'lit', text: tr(5938), visible: false }),
    ),
    group(
      'rankGrp',
      { left: 0, right: 0, bottom: 0, height: ranks - 40 },
      fill({ colour: '#0f1c24', alpha: 0.82, ...whole }),
      fill({ colour: '#fff3c4', alpha: 0.2, centerX: 0, top: 10, bottom: 10, width: 2 }),
      ranking(['hurtGrp', 'emptyTips1', 'myTRank'], { left: 2 }, tr(5903)),
      ranking(['timeGrp', 'emptyTips2', 'myHRank'], { right: 2 }, tr(5904)),
    ),
    tapGroup(
      'rankBtn',
      { centerX: 0, bottom: ranks - 40, width: 220, height: 40 },
      frame('ui/plate'),
      label({ at: [20, 0, 150, 40], look: 'night c b s', text: tr(6015) }),
      image('arrowImg', { source: 'v1_img_jiantou2_png', x: 190, y: 20, width: 22, anchorX: '50%', anchorY: '50%' }),
    ),
  ),
  footer(
    128,
    chatStrip('chatStrip', { left: 14, right: 14, top: 12 }),
    group(
      'conditionGrp',
      { left: 16, top: 58, width: 400, height: 56 },
      checkBox('cb1', { left: 0, centerY: 0, label: tr(5923), look: 'night' }),
    ),
    label('waitLb', { left: 16, top: 58, width: 536, height: 56, look: 'night c muted' }),
    group('wxNoticeGp', { right: 14, top: 58, width: 140, height: 56 }),
  ),
);
