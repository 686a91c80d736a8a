import { avatarIcon } from '#common/heads/nodes.ts';
import { button } from '#common/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { type Place, skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** A camp: its flag, whose it is, how the last battle ended for it, and how many lords it has. */
const camp = <
  const Name extends string,
  const Side extends string,
  const Result extends string,
  const Text extends string,
>(
  [grp, side, result, text]: readonly [Name, Side, Result, Text],
  place: Place,
  [ground, flag, name]: readonly [string, string, string],
) =>
  group(
    grp,
    { centerY: 0, width: 210, height: 250, ...place },
    fill({ colour: '#1a2b36', alpha: 0.85, left: 6, right: 6, top: 6, bottom: 6 }),
    frame(ground),
    image({ source: flag, centerX: 0, top: 46, height: 104 }),
    label({ left: 0, right: 0, top: 14, height: 32, look: 'lit c h', text: name }),
    image(side, { centerX: 0, top: 150, height: 34 }),
    image(result, { centerX: 0, top: 194, height: 42 }),
    label(text, { left: 0, right: 0, bottom: 20, height: 30, look: 'lit c' }),
  );

/** Red stands on the left, as its base does on the map. */
export const CentralPlainsJoinSkin = skin(
  { width: '100%', height: '100%' },
  view(
    { top: 176, bottom: 306 },
    image({ source: 'mode/plains', centerX: 0, centerY: 0, width: 640, height: 1290 }),
    image({ source: 'ui/shade-top', left: 0, right: 0, top: 0, height: 150 }),
    image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 190 }),
    label({ left: 24, right: 24, top: 14, look: 'lit c lines', text: tr(20771) }),
    camp(['redGrp', 'redSideImg', 'redResultImg', 'redLb'], { left: 26 }, [
      'ui/card-5',
      'v1_img_hongqizi_png',
      tr(20788),
    ]),
    camp(['blueGrp', 'blueSideImg', 'blueResultImg', 'blueLb'], { right: 26 }, [
      'ui/card-2',
      'v1_img_lanqizi_png',
      tr(20789),
    ]),
    image({ source: 'icon/swords', centerX: 0, centerY: 0, width: 84, height: 84 }),
    label({ left: 24, right: 24, bottom: 14, height: 30, look: 'lit c', text: tr(20772) }),
  ),
  group(
    { left: 38, width: 564, bottom: 180, height: 118 },
    frame('ui/panel-dark'),
    label({ at: [124, 10, 420, 26], look: 'night s gilt', text: tr(5936) }),
    image({ source: 'ui/slot-empty', at: [16, 14, 90] }),
    avatarIcon('head', { at: [16, 14, 90, 90] }),
    label('nameLb', { at: [124, 36, 300, 30], look: 'night b' }),
    label('serverLb', { at: [430, 36, 116, 30], look: 'night s muted r' }),
    label('killLb', { at: [124, 70, 420, 28], look: 'night s' }),
  ),
  footer(
    128,
    label('timeLb', { at: [20, 10, 528, 34], look: 'night c b' }),
    footButtons(18, button('signBtn', { colour: 'blue' }), button('joinBtn', { colour: 'gold', label: tr(20774) })),
  ),
  group('wxNoticeGp1', { left: 42, top: 182, width: 180, height: 50 }),
  group('wxNoticeGp2', { right: 42, top: 182, width: 180, height: 50 }),
);
