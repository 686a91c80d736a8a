import { avatarIcon } from '#common/heads/nodes.ts';
import { iconLabel, progressBar } from '#engine/controls/nodes.ts';
import { onStage } from '#engine/layout/furniture/blocks.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

type Box = readonly [x: number, y: number, width: number, height: number];

const fact = <const Name extends string>(name: Name, at: Box, icon: string, caption: string) =>
  group(
    { at },
    frame('ui/panel-light'),
    image({ source: icon, at: [10, 15, 42] }),
    label({ at: [60, 8, 180, 28], look: 's muted', text: caption }),
    label(name, { at: [60, 34, at[2] - 70, 32], look: 'b s' }),
  );

export const LordCardSkin = skin(
  { width: 524, height: 572 },
  onStage(
    'stage/open',
    { left: 0, top: 0, width: 524, height: 328 },
    image('cityImg', { at: [150, -6, 330, 285] }),
    image({ source: 'ui/shade-foot', at: [0, 148, 524, 180] }),
    avatarIcon('avatarIcon', { at: [14, 148, 124, 124] }),
    group(
      { at: [160, 226, 350, 46], flow: 'row', gap: 10, cross: 'center' },
      label('levelLb', { look: 'lit', size: 34 }),
      image('vipImg', { width: 96 }),
    ),
    progressBar('prosperityBar', { at: [14, 284, 496, 32], colour: 'lake', slideDuration: 0 }),
    group(
      { at: [14, 14, 110, 46] },
      frame('ui/plate'),
      iconLabel('zanLb', {
        at: [4, 0, 102, 45],
        icon: 'icon/flower',
        iconSize: 32,
        gap: 6,
        align: 'center',
        look: 'night h',
      }),
    ),
  ),
  fact('powerLb', [0, 340, 258, 72], 'icon/attack', tr(3193)),
  fact('allianceLb', [266, 340, 258, 72], 'icon/banner', tr(3194)),
  fact('rankLb', [0, 420, 258, 72], 'icon/medal', tr(3191)),
  fact('cityLvLb', [266, 420, 258, 72], 'icon/palace', tr(3192)),
  group('serverGp', { at: [0, 500, 524, 72], visible: false }, fact('serverLb', [0, 0, 524, 72], 'icon/map', tr(4236))),
);
