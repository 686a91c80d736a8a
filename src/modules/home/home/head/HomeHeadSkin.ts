import { plateRow, sign } from '#common/bars/nodes.ts';
import { night } from '#common/dialogs/cover.ts';
import { tapGroup } from '#common/nodes.ts';
import { progressBar, purse, slot } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ProsperityBar } from './ProsperityBar.ts';
import { ResourceCell } from './ResourceCell.ts';

const cell = leaf<ResourceCell, { icon: string }>(ResourceCell);
const prosperityBar = leaf(ProsperityBar);

/** A value of the lord that comes back with time. */
const refill = { height: 28, leastFill: 14, slideDuration: 0 };

/** How far below the upper edge of a tall screen the bar begins. */
const notch = 50;

/** The head of the city and the world, the signs below it on the right, and what runs or waits over the line of quests. */
export const HomeHeadSkin = skin(
  { width: '100%', height: '100%' },
  image('insetImg', { source: 'common_bt_dataitou_png', left: 0, right: 0, top: 0, visible: false }),
  group(
    'upperGrp',
    { left: 0, right: 0, top: 0, bottom: 0 },
    group(
      'topGrp',
      { top: 0, height: 132 },
      image({ source: 'ui/shade-top', left: 0, right: 0, top: 84, height: 70 }),
      // Between its parts a finger would else reach the buildings behind it.
      fill({ colour: night, alpha: 0.94, left: 0, right: 0, top: -notch, height: 84 + notch, touchEnabled: true }),
      group({ left: 0, right: 0, top: 84, height: 44, touchEnabled: true }),
      group(
        { centerX: 0, top: 0, bottom: 0, width: 640 },
        // Its right end takes no tap: there lie the close signs of pages, and that of the news above them.
        group(
          'btnGrp',
          { at: [116, 0, 412, 44] },
          tapGroup(
            'vipBtn',
            { at: [0, 0, 84, 44] },
            image('vipBlb', { at: [0, 4], width: 84 }),
            image('imgNew', { source: 'ui/dot', right: -6, top: -2, width: 22, visible: false }),
          ),
          purse('coinBtn', { icon: 'icon/coin', plus: true, at: [94, 5, 160, 34] }),
          purse('goldBtn', { icon: 'icon/ingot', plus: true, at: [266, 5, 146, 34] }),
        ),
        cell('silver', { icon: 'icon/silver', at: [536, 5, 102, 34] }),
        cell('food', { icon: 'icon/food', at: [113, 47, 128, 34] }),
        cell('wood', { icon: 'icon/wood', at: [245, 47, 128, 34] }),
        cell('rock', { icon: 'icon/stone', at: [378, 47, 128, 34] }),
        cell('iron', { icon: 'icon/iron', at: [510, 47, 128, 34] }),
        tapGroup(
          'shiliGp',
          { at: [116, 88, 104, 36] },
          image({ source: 'icon/attack', at: [0, 3, 30, 30] }),
          label('lbTl', { left: 34, right: 0, top: 0, bottom: 0, look: 'lit gilt' }),
        ),
        tapGroup(
          'gainGropp',
          { at: [222, 89, 58, 34] },
          frame('ui/plate'),
          image('gainImg', { source: 'icon/buffAttack', at: [3, 1, 32, 32] }),
          label('gainLb', { at: [32, 0, 22, 34], look: 'c night b s' }),
        ),
        tapGroup(
          'xjlGrp',
          { at: [284, 89, 106, 34] },
          progressBar('xjlBar', { ...refill, left: 18, right: 0, top: 3, colour: 'gold' }),
          label('lbXj', { left: 34, right: 4, top: 3, height: 28, look: 'c lit x' }),
          image({ source: 'icon/token', at: [0, 0, 34, 34] }),
        ),
        prosperityBar('prosperityGrp', { at: [393, 89] }),
        group(
          { at: [530, 89, 106, 34] },
          progressBar('tiliBar', { ...refill, left: 18, right: 0, top: 3 }),
          label('tiliLb', { left: 34, right: 4, top: 3, height: 28, look: 'c lit x' }),
          image({ source: 'icon/energy', at: [0, 0, 34, 34] }),
        ),
        tapGroup(
          'avatarHead',
          { at: [6, 6, 104, 104] },
          slot('headSlot', { rank: 4, left: 0, right: 0, top: 0, bottom: 0 }),
          image('huangzuan', { source: 'icon/crown', at: [2, 2, 30], visible: false }),
          group(
            { at: [12, 78, 80, 30] },
            frame('ui/panel-chosen'),
            label('lvLb', { left: 2, right: 2, top: 0, height: 28, look: 'c x b' }),
          ),
          progressBar('levelBar', { colour: 'violet', leastFill: 8, slideDuration: 0, at: [14, 107, 76, 12] }),
        ),
      ),
    ),
    group(
      'signsGrp',
      { right: 8 },
      // The names are read on it.
      image({ source: 'ui/shade-soft', left: -46, right: -46, top: -46, bottom: -46, touchEnabled: false }),
      group(
        'rightGroup',
        { flow: 'column', gap: 4 },
        sign('activity', { icon: 'icon/firework', text: tr(1682), medal: 'red' }),
        sign('welfare', { icon: 'icon/gift', text: tr(1683), medal: 'jade' }),
        sign('shop', { icon: 'icon/market', text: tr(1684) }),
        group('ruleGrp', { width: 88, height: 6 }, image({ source: 'ui/rule', at: [4, -4, 80] })),
        sign('unfoldBtn', { icon: '', text: tr(1630), medal: 'silk' }),
      ),
    ),
  ),
  image('footImg', { source: 'ui/shade-foot', left: 0, right: 0, bottom: 130, height: 200, touchEnabled: false }),
  plateRow('plateGrp', { centerX: 0, bottom: 232, width: 624, height: 58 }),
  group('taskGroup', { centerX: 0, bottom: 158, width: 624, height: 66 }),
);
