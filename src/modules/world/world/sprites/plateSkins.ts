/*
 * Layouts for the plates and the troop bar in `plates.ts`, whose classes reach the parts by the
 * names given here, such as `nameLb`. Renaming a part means changing its class too.
 */
import { progressBar } from '#engine/controls/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** The labels of objects on the map. They are shown at three quarters of this size. */

const level = label('lvLb', { ...whole, bottom: 2, look: 'c b', size: 26 });

/**
 * It has no width because `DotName` sets one from the measured text; that class also moves the
 * left edge of `plateImg` to make room for the level.
 */
export const DotNameSkin = skin(
  { height: 44 },
  image('plateImg', { source: 'ui/plate', left: 0, right: 0, top: 0, bottom: 0 }),
  label('nameLb', { centerX: 0, centerY: -1, look: 'night b' }),
  group('lvGroup', { left: 0, centerY: 0, width: 48, height: 46 }, frame('ui/panel-chosen'), level),
);

/**
 * Shares `level` with `DotNameSkin`, so a change to that label shows in both.
 */
export const DotLvSkin = skin({ width: 48, height: 46 }, frame('ui/panel-chosen'), level);

export const DotTaiShouNameSkin = skin(
  { height: 38 },
  frame('ui/plate'),
  label('nameLb', { centerX: 0, centerY: -1, look: 'night', size: 24 }),
);

export const DotSignSkin = skin(
  { height: 42 },
  frame('ui/plate'),
  label('signLb', { centerX: 0, centerY: 1, look: 'night', size: 26, colour: 0xfff0c8 }),
);

/**
 * Fixed in width, as it holds no text to measure.
 */
export const DongZhuoHpSkin = skin(
  { width: 120, height: 20 },
  progressBar('hpBar', { ...whole, colour: 'red', label: '', slideDuration: 0 }),
);
