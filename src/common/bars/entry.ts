import type { LayoutNode, Place } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import type { TapGroup } from '../buttons/TapGroup.ts';
import { tapGroup } from '../nodes.ts';

type Medal = 'red' | 'jade' | 'lake' | 'night' | 'violet' | 'gold';

interface Entry extends Place {
  icon: string;
  text: string;
  medal?: Medal;
}

/** A round way from city or world into a screen, 78 wide and 88 high with its name. */
export const entry = <const Name extends string>(
  name: Name,
  { icon, text, medal = 'lake', ...place }: Entry,
): LayoutNode<{ readonly [Key in Name]: TapGroup }> =>
  tapGroup(
    name,
    { width: 78, height: 88, ...place },
    image({ source: `ui/medal-${medal}`, at: [0, 0, 78, 78] }),
    image({ source: icon, at: [13, 9, 52, 52] }),
    label({ text, look: 'c lit x', at: [-8, 62, 94, 24] }),
  );
