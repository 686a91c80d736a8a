import type { LayoutNode, Place } from '../node.ts';
import { fill, group, label } from '../nodes.ts';
import { tr } from '../texts.ts';
import { frame, over, whole, wholeStage } from './place.ts';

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

/** Below what a bare surface shows: a tap leads on. Its band hides the words of the screen behind. */
export const tapHint = <const Name extends string>(name: Name, place: Place) =>
  group(
    name,
    over({ centerX: 0, width: 360, height: 56 }, place),
    frame('ui/band'),
    label({ ...whole, look: 'c night', text: tr(5532) }),
  );
