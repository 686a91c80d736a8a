/*
 * Lays out the first chapter's map above a bar of 120 that holds the hero button and the button
 * into the city. What belongs to the map is a child of `scaleGp`, so one tween of that group zooms
 * picture, posts, armies and bubbles together, while the smog and the bar keep their size. The
 * layers start empty and are filled as the scenes are played.
 */
import { sideGround } from '#common/dialogs/SideGround.ts';
import { button, tapGroup } from '#common/nodes.ts';
import { whole, wholeStage } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { prologue } from './places.ts';

/**
 * Layers of this kind lie over `postsGp`, so they must let taps through to the posts.
 */
const layer = { ...whole, touchChildren: false } as const;

export const GuideChapterSkin = skin(
  { width: '100%', height: '100%' },
  sideGround({ source: prologue.map.source, ...wholeStage }),
  group(
    { ...wholeStage, clip: true },
    group(
      'scaleGp',
      { centerX: 0, centerY: 0, width: 640, height: 1138, anchorX: '50%', anchorY: '50%' },
      image('mapImg', prologue.map),
      group('postsGp', { ...whole }),
      image('zhoujiaoImg', prologue.champion),
      group('qbGp', layer),
      group('armyGp', layer),
      group('mainBg', layer),
    ),
    group('smogGp', { left: 0, right: 0, top: -150, height: 364, alpha: 0.3, touchChildren: false }),
  ),
  group(
    { left: 0, right: 0, bottom: 0, height: 120 },
    // Its frame runs out at the sides, but in a wide window the map ends there, too.
    group(
      { ...whole, clip: true },
      image('botImg', { source: 'v1_bg_dikuang_png', left: -20, right: -20, top: 0, bottom: -20 }),
    ),
    tapGroup(
      'heroBtn',
      { at: [24, 8, 104, 108] },
      image({ source: 'icon/helmet', at: [16, 6, 72, 72] }),
      label({ text: tr(10001), at: [0, 76, 104, 28], look: 'lit c' }),
    ),
    button('enterBtn', {
      colour: 'gold',
      label: tr(3863),
      centerX: 0,
      top: 26,
      width: 280,
      height: 76,
      visible: false,
    }),
    group('enterBtnGp', { centerX: 0, top: 4, width: 300, height: 120, touchChildren: false }),
  ),
);
