import { avatarIcon } from '#common/heads/nodes.ts';
import { button } from '#common/nodes.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { starRow } from './StarRow.ts';

const middle = { anchorX: '50%', anchorY: '50%' } as const;
const badge = { centerX: 0, top: 0, width: 280, height: 280, touchEnabled: false, ...middle } as const;
const name = { left: 0, right: 0, top: 284, height: 44, look: 'c h b', ...middle } as const;
const below = { left: 0, right: 0, top: 332, bottom: 96 } as const;

export const KingBattleViewSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'contGrp',
    whole,
    group(
      { at: [38, 178, 564, 146] },
      frame('ui/panel-dark'),
      avatarIcon('avatarIcon', { at: [16, 22, 100, 100] }),
      label('timeLb', { at: [132, 10, 300, 28], look: 'night s muted' }),
      label('rankLb', { at: [132, 40, 150, 28], look: 'night b' }),
      label('winRateLb', { at: [290, 40, 150, 28], look: 'night b', leastScale: 0.7 }),
      label('winLb', { at: [132, 72, 150, 28], look: 'night s' }),
      label('failLb', { at: [290, 72, 150, 28], look: 'night s' }),
      label('etcLb', { at: [132, 102, 150, 28], look: 'night s' }),
      label('tipLb4', { at: [290, 102, 266, 28], look: 'night s gilt', leastScale: 0.7 }),
      button('recordBtn', { colour: 'blue', icon: 'icon/scroll', at: [476, 14, 72, 56] }),
    ),
    group(
      below,
      group(
        { left: 0, right: 0, centerY: 0, height: 500 },
        group('rankBfGp', { left: 0, right: 0, top: 0, height: 280, touchEnabled: false }),
        image('rankImgPrev', { ...badge, visible: false }),
        image('rankImg', badge),
        image('rankImgLight1', { ...badge, visible: false, glowing: true }),
        image('rankImgLight2', { ...badge, visible: false, glowing: true }),
        image('rankImgLight3', { ...badge, visible: false, glowing: true }),
        label('rankFntImg', name),
        label('rankFntImgLight', { ...name, visible: false }),
        starRow('starGrp', { left: 0, right: 0, top: 336, height: 44 }),
        label('tipLb3', { centerX: 0, top: 396, height: 34, look: 'c link' }),
        label('tipLb1', { at: [42, 436, 556, 60], look: 'c s muted middle' }),
      ),
    ),
  ),
  group(
    'waitGrp',
    { ...below, left: 38, right: 38, touchEnabled: true, visible: false },
    frame('ui/panel-dark'),
    group('effect1', { ...whole, touchEnabled: false }),
    group('effect2', { ...whole, touchEnabled: false }),
    label('waitLb', { left: 0, right: 0, centerY: 96, height: 44, look: 'c night h b' }),
    label('tipLb2', { left: 0, right: 0, centerY: 134, height: 28, look: 'c night s muted' }),
    button('cancelBtn', { colour: 'red', label: tr(10709), centerX: 0, centerY: 188, width: 180, height: 56 }),
  ),
  footer(84, footButtons(12, button('botBtn', { colour: 'jade', label: tr(10711) }))),
);
