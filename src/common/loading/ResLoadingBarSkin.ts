/*
 * Lays out the loading screen: a nearly opaque fill over the whole stage that takes touches
 * itself, and near the bottom a line of text with an empty progress bar under it.
 */
import { progressBar } from '#engine/controls/nodes.ts';
import { wholeStage } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, label } from '#engine/layout/nodes.ts';
import { night } from '../dialogs/cover.ts';

export const ResLoadingBarSkin = skin(
  { width: '100%', height: '100%' },
  fill({ colour: night, alpha: 0.88, touchEnabled: true, ...wholeStage }),
  group(
    { centerX: 0, bottom: 234, width: 440, height: 72 },
    label('desLab', { left: 0, right: 0, top: 0, height: 32, look: 'c night' }),
    progressBar('loadingBar', { left: 0, right: 0, top: 40, value: 0, slideDuration: 200 }),
  ),
);
