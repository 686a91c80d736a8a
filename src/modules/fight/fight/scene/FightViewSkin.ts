/*
 * Describes the tree of parts of the fight screen; `Hud`, `Camera` and `Battlefield` reach these
 * parts by the names given here, so a new name must be carried over to them. Within a group, later
 * children lie over earlier ones, which makes the order part of the design. The field sits in
 * nested groups, one each for growing, for the camera and for shaking, so that these movements do
 * not overwrite each other. Heads and buttons are outside them and stand still.
 */
import { sideGround } from '#common/dialogs/SideGround.ts';
import { button, tapGroup } from '#common/nodes.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { Plane } from '#engine/display/Plane.ts';
import { textInput } from '#engine/input/nodes.ts';
import { frame, preset, whole, wholeStage } from '#engine/layout/furniture/place.ts';
import { box, leaf, skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { FightHeroHead } from '../hud/FightHeroHead.ts';
import { middle } from './Camera.ts';
import { ground, WideGround } from './WideGround.ts';

const plane = box<Plane, { x?: number; y?: number }>(Plane);
const head = leaf(FightHeroHead);
const wideGround = leaf(WideGround);
const night = '#0f1c24';

/** More than any window shows of the field, or beside the screen. */
const beyond = 4000;
/**
 * Reaches from -4000 to 4000 both ways, so the darkening still covers the window when the camera
 * has moved off the middle or shows the field small.
 */
const everywhere = { x: -beyond, y: -beyond, width: beyond * 2, height: beyond * 2 };
/**
 * Negative margins pull a part 4000 past both edges, so that the shades go on beside the stage in
 * a wide window.
 */
const across = { left: -beyond, right: -beyond };

/**
 * Anchored at its own centre, so it grows and turns round the middle. With an alpha of 0 it stays
 * unseen until that is raised, even when its group is visible.
 */
const glow = preset(image, { centerX: 0, centerY: 0, anchorX: '50%', anchorY: '50%', alpha: 0 });

/**
 * The empty box is drawn for good and the tick lies exactly over it, so switching the tick's
 * visibility is enough. The `const` type parameters keep the literal names: 'state' yields
 * `stateTickImg` and `stateTipLb` as parts known to the type checker.
 */
const toggle = <const Name extends 'state' | 'wing', const Holder extends string>(
  name: Name,
  holder: Holder,
  text: string,
) =>
  tapGroup(
    holder,
    { at: [0, 0, 132, 56] },
    image({ source: 'ui/check-off', at: [4, 10, 36, 36] }),
    image(`${name}TickImg`, { source: 'ui/check-on', at: [4, 10, 36, 36] }),
    label(`${name}TipLb`, { text, look: 'lit', at: [46, 0, 86, 56] }),
  );

/**
 * `scaleGroup` has no size, so its origin is a point near the centre of the screen, and scaling
 * keeps whatever lies on that point in place. At first this is `middle`, as `viewGroup` is shifted
 * by -320 and -600. `blackRect` covers ground, figures and gauges but lies under `blackGroup` and
 * the flying texts, which therefore stay bright when the rest is darkened.
 */
const field = group(
  'scaleGroup',
  { centerX: 0, centerY: 5, width: 0, height: 0 },
  plane(
    'viewGroup',
    // Until a battle gives it to the camera.
    { x: -middle.x, y: -middle.y },
    plane(
      'shakeGroup',
      {},
      wideGround('smallWideImg', {}),
      wideGround('wideImg', {}),
      image('smallBgImg', { ...ground }),
      image('bgImg', { ...ground }),
      plane('shadowGroup', {}),
      plane('objGroup', {}),
      plane('headGroup', {}),
      plane('buffGroup', {}),
      plane('skillGroup', {}),
      plane('hpGroup', {}),
      plane('stateGroup', {}),
      fill('blackRect', { colour: night, alpha: 0.66, visible: false, ...everywhere }),
      plane('blackGroup', {}),
      plane('flyTextGroup', {}),
      plane('angerTextGroup', {}),
    ),
  ),
);

/**
 * `Hud` builds the names of the bars, faces and labels from 'left' or 'right', so both halves need
 * the same set. The bars have no width here because `Hud.onResize` gives it; their margin of 98 is
 * part of that sum. A slide duration of 0 lets them follow each change at once.
 */
const top = group(
  'topGrp',
  { left: 0, right: 0, top: 0, height: 130 },
  fill({ colour: night, ...across, top: -50, height: 50 }),
  image({ source: 'ui/shade-top', ...across, top: 0, height: 190 }),
  group({ at: [8, 10, 84, 84] }, frame('ui/slot-2'), image('leftHeadImg', { at: [9, 9, 66, 66] })),
  group(
    { right: 8, top: 10, width: 84, height: 84 },
    frame('ui/slot-5'),
    image('rightHeadImg', { at: [9, 9, 66, 66] }),
  ),
  label('leftNameLb', { look: 'lit', size: 22, left: 100, top: 16, width: 166, height: 32 }),
  label('rightNameLb', { look: 'lit r', size: 22, right: 100, top: 16, width: 166, height: 32 }),
  progressBar('leftHpBar', { colour: 'lake', slideDuration: 0, left: 98, top: 56 }),
  progressBar('rightHpBar', { colour: 'red', slideDuration: 0, right: 98, top: 56 }),
  image({ source: 'icon/swords', centerX: 0, top: 50, width: 40 }),
  group(
    { centerX: 0, top: 12, width: 92, height: 36 },
    frame('ui/plate'),
    label('timeLb', { look: 'c b night', ...whole }),
  ),
);

/**
 * The height of 216 is also `foot` in `Camera`, which keeps the fighters above this strip: change
 * both together. `guideStateGrp` wraps the first toggle so that the guide has a part to point at.
 * The six heads stand in the order of the viewer's positions.
 */
const foot = group(
  { left: 0, right: 0, bottom: 0, height: 216 },
  image({ source: 'ui/shade-foot', ...across, bottom: 0, height: 260 }),
  group(
    { left: 12, top: 8, flow: 'row' },
    group('guideStateGrp', { width: 132, height: 56 }, toggle('state', 'showStateGroup', tr(3500))),
    toggle('wing', 'showWingGroup', tr(3503)),
  ),
  tapGroup(
    'speedBtn',
    { right: 150, top: 8, width: 104, height: 56 },
    image({ source: 'ui/plate', left: 0, right: 0, top: 3, bottom: 3 }),
    image('speedImg', { centerX: 0, centerY: 0 }),
  ),
  group(
    { centerX: 0, bottom: 18, flow: 'row', gap: 24 },
    head('heroHead1'),
    head('heroHead2'),
    head('heroHead3'),
    head('heroHead4'),
    head('heroHead5'),
    head('heroHead6'),
  ),
);

/**
 * Centred 160 above the middle of the screen and hidden at first. The empty group without a size
 * marks its centre point.
 */
const opening = group(
  'openAnimGroup',
  { centerX: 0, centerY: -160, width: 640, height: 420, visible: false },
  glow('v1_bg_slb_zdks3', { source: 'v1_bg_slb_zdks3_png' }),
  glow('v1_bg_slb_zdks2', { source: 'v1_bg_slb_zdks2_png' }),
  glow('v1_bg_slb_zdks1', { source: 'v1_bg_slb_zdks1_png' }),
  group('zdks_mc_ms_001', { centerX: 0, centerY: 0, width: 0, height: 0 }),
);

/** For developers. */
const testTools = group(
  'testGrp',
  { centerX: 0, top: 110, width: 640, height: 120, visible: false },
  group(
    { at: [0, 0, 640, 50] },
    frame('ui/field'),
    textInput('testField', { look: 'bad', left: 16, right: 16, top: 0, bottom: 4 }),
  ),
  button('getRptBtn', { colour: 'gold', label: tr(3505), at: [16, 58, 190, 54] }),
  button('testBtn', { colour: 'blue', label: tr(3506), at: [225, 58, 190, 54] }),
  button('playBtn', { colour: 'blue', label: tr(3507), at: [434, 58, 190, 54] }),
);

/**
 * `fieldGrp` fills the stage, and the camera takes its height as that of the window on the field.
 * The jump button spans 152 to 206 from the bottom, which is inside the foot, so it has to come
 * after it.
 */
export const FightViewSkin = skin(
  {},
  sideGround('rectBg', wholeStage),
  group('fieldGrp', { ...wholeStage }, field),
  top,
  foot,
  // Over the talk, which lies over the foot: who taps it just as somebody begins to speak means it.
  button('jumpBtn', { colour: 'blue', label: tr(3504), right: 16, bottom: 152, width: 124, height: 54 }),
  opening,
  testTools,
);
