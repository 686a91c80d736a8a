import { entry } from '#common/bars/entry.ts';
import { night } from '#common/dialogs/cover.ts';
import { PreviewItem } from '#common/jumps/PreviewItem.ts';
import { tapGroup } from '#common/nodes.ts';
import { progressBar, purse, slot } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ResourceCell } from './ResourceCell.ts';

const cell = leaf<ResourceCell, { icon: string }>(ResourceCell);
const previewItem = leaf(PreviewItem);

/** A value of the lord that comes back with time. */
const refill = { height: 22, leastFill: 14, slideDuration: 0 };
/** In full: the build looks for them, and puts them among the city's pictures. */
const gains = ['icon/buffAttack', 'icon/buffDefence', 'icon/march', 'icon/caravan', 'icon/rice'] as const;

/** The bar over the city and the world. */
export const HomeHeadSkin = skin(
  { width: '100%', height: '100%' },
  image('insetImg', { source: 'common_bt_dataitou_png', left: 0, right: 0, top: 0, visible: false }),
  group(
    'upperGrp',
    { left: 0, right: 0, top: 0, bottom: 0 },
    // Between its parts a finger would else reach the buildings behind it.
    fill({ colour: night, alpha: 0.94, left: 0, right: 0, top: 0, height: 64, touchEnabled: true }),
    image({ source: 'ui/shade-top', left: 0, right: 0, top: 64, height: 84 }),
    group(
      'topGrp',
      { top: 0, height: 132 },
      group(
        { left: 114, right: 4, top: 4, height: 36, flow: 'row', align: 'between' },
        cell('food', { icon: 'icon/food' }),
        cell('wood', { icon: 'icon/wood' }),
        cell('rock', { icon: 'icon/stone' }),
        cell('iron', { icon: 'icon/iron' }),
        cell('silver', { icon: 'icon/silver' }),
      ),
      tapGroup(
        'shiliGp',
        { at: [114, 46, 122, 34] },
        image({ source: 'icon/attack', at: [0, 2, 30, 30] }),
        label('lbTl', { left: 34, right: 0, top: 0, bottom: 0, look: 'lit gilt' }),
      ),
      group(
        'btnGrp',
        { right: 8, top: 46, height: 34, flow: 'row', gap: 6 },
        tapGroup(
          'vipBtn',
          { width: 84, height: 34 },
          image('vipBlb', { centerX: 0, bottom: 2, width: 84 }),
          image('imgNew', { source: 'ui/dot', right: -4, top: -6, width: 22, visible: false }),
        ),
        purse('coinBtn', { icon: 'icon/coin', plus: true, width: 150 }),
        purse('goldBtn', { icon: 'icon/ingot', plus: true, width: 144 }),
      ),
      group(
        { at: [114, 88, 150, 28] },
        progressBar('tiliBar', { ...refill, left: 14, right: 0, top: 3 }),
        image({ source: 'icon/energy', at: [0, 0, 28, 28] }),
      ),
      tapGroup(
        'xjlGrp',
        { at: [272, 88, 140, 28] },
        progressBar('xjlBar', { ...refill, left: 14, right: 0, top: 3, colour: 'gold' }),
        label('lbXj', { left: 24, right: 6, top: 3, height: 22, look: 'c lit x' }),
        image({ source: 'icon/token', at: [0, 0, 28, 28] }),
      ),
      tapGroup(
        'gainGropp',
        { right: 8, top: 86, width: 200, height: 32 },
        group(
          { left: 0, right: 0, top: 0, bottom: 0, flow: 'row', align: 'between' },
          image('gpZy1', { source: gains[0], width: 32 }),
          image('gpZy2', { source: gains[1], width: 32 }),
          image('gpZy3', { source: gains[2], width: 32 }),
          image('gpZy4', { source: gains[3], width: 32 }),
          image('gpZy5', { source: gains[4], width: 32 }),
        ),
      ),
      tapGroup(
        'avatarHead',
        { at: [6, 6, 104, 104] },
        slot('headSlot', { rank: 4, left: 0, right: 0, top: 0, bottom: 0 }),
        progressBar('levelBar', { colour: 'violet', leastFill: 4, slideDuration: 0, at: [12, 102, 80, 10] }),
        image('huangzuan', { source: 'icon/crown', at: [2, 2, 30], visible: false }),
        group(
          { at: [20, 78, 64, 26] },
          frame('ui/panel-chosen'),
          label('lvLb', { left: 4, right: 4, top: 0, bottom: 2, look: 'c s b' }),
        ),
      ),
    ),
    group(
      'rightGroup',
      { right: 8, top: 130, width: 78, flow: 'column', gap: 2 },
      entry('activity', { icon: 'icon/firework', text: tr(1682), medal: 'red' }),
      entry('welfare', { icon: 'icon/gift', text: tr(1683), medal: 'jade' }),
      entry('shop', { icon: 'icon/market', text: tr(1684) }),
      entry('talentBtn', { icon: 'icon/star', text: tr(1685), medal: 'violet' }),
      entry('overViewGp', { icon: 'icon/notice', text: tr(1611) }),
      entry('helpBtn', { icon: 'icon/reinforce', text: tr(1686), medal: 'jade', visible: false }),
    ),
    tapGroup(
      'unfoldBtn',
      { right: 92, top: 130, width: 44, height: 44, visible: false },
      image({ source: 'ui/sign-back', left: 0, right: 0, top: 0, bottom: 0 }),
    ),
  ),
  previewItem('previewItem', { left: 10, bottom: 226 }),
  group('taskGroup', { centerX: 0, bottom: 154, width: 620, height: 62 }),
);
