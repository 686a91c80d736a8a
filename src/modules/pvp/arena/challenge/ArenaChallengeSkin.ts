import { avatarIcon } from '#common/heads/nodes.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, tapGroup } from '#common/nodes.ts';
import { timer } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ArenaRankItemView } from './ArenaRankItemView.ts';

export const ArenaChallengeSkin = skin(
  { width: '100%', height: '100%' },
  group(
    { at: [38, 178, 564, 132] },
    frame('ui/panel-dark'),
    avatarIcon('headIcon', { at: [16, 16, 100, 100] }),
    group(
      { at: [132, 14, 250, 36], flow: 'row', gap: 8, cross: 'center' },
      label('rankLb', { height: 34, look: 'night h b gilt' }),
      image('luckyImg', { source: 'v1_img_xingyun_png', height: 28, visible: false }),
    ),
    label('scoreLb', { at: [132, 54, 250, 28], look: 'night' }),
    label('powerLb', { at: [132, 84, 250, 28], look: 'night' }),
    button('arrayBtn', { colour: 'blue', label: tr(10474), at: [396, 12, 152, 50] }),
    button('reportBtn', { colour: 'blue', label: tr(10445), at: [396, 70, 152, 50] }),
  ),
  label('tipLb', { at: [42, 318, 450, 48], look: 's muted', text: tr(10416) }),
  tapGroup('rulesBtn', { at: [502, 314, 96, 56] }, label({ ...whole, look: 'r b link', text: tr(10480) })),
  commonList('showList', { ...between(374, 108), row: ArenaRankItemView, gap: 12 }),
  footer(
    108,
    group(
      { at: [18, 30, 184, 68], flow: 'column', gap: 2, align: 'center' },
      label('timesLb', { width: 184, height: 32, look: 'night b' }),
      timer('cdLb', { width: 184, look: 'night s gilt' }),
    ),
    button('addBtn', { colour: 'blue', label: tr(4232), at: [206, 34, 160, 60] }),
    label({ at: [370, 8, 188, 22], look: 'c night s muted', text: tr(10491), leastScale: 0.75 }),
    button('refreshBtn', { colour: 'jade', label: tr(10475), at: [376, 34, 176, 60] }),
  ),
);
