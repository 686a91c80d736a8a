import type { LayoutNode } from '../node.ts';
import { fill, group } from '../nodes.ts';
import { whole, wholeStage } from './place.ts';

/**
 * For results and gifts, which have no frame: contents of a given height in the middle of a cover, which is from 0.74 to
 * 0.88 dark. Pages, windows and popups are widgets of the game.
 */
export const bare = <const Children extends readonly LayoutNode[]>(
  height: number,
  dark: number,
  ...children: Children
) =>
  group(
    { ...whole },
    fill('cover', { colour: '#0f1c24', alpha: dark, touchEnabled: true, ...wholeStage }),
    group('window', { centerX: 0, centerY: 0, width: 640, height }, ...children),
  );
