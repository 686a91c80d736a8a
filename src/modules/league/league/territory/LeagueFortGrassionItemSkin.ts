import { avatarIcon } from '#common/heads/nodes.ts';
import { button, tapGroup } from '#common/nodes.ts';
import { highLine, highTitle, rowPanel } from '#engine/layout/furniture/lists.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** A free place is lower than an army. */
export const heightOf = (army: unknown): number => (army ? 96 : 56);

export const LeagueFortGrassionItemSkin = skin(
  { width: '100%', height: 96 },
  group(
    'playerGp',
    whole,
    tapGroup('touchGroup', whole, rowPanel({})),
    avatarIcon('head', { at: [12, 12, 72, 72], touchEnabled: false }),
    image('leaderImg', { source: 'icon/crown', at: [2, 2, 34], visible: false, touchEnabled: false }),
    highTitle('nameLb', { width: 300, touchEnabled: false }),
    highLine('scoreLb', { width: 300, touchEnabled: false }),
    label('cdLb', { left: 402, width: 150, height: 24, centerY: 0, look: 'c s', touchEnabled: false }),
    label('standbyLb', { at: [402, 0, 150, 96], look: 'c s b good', touchEnabled: false }),
    button('doBtn', { colour: 'blue', left: 417, width: 120, height: 54, centerY: 0 }),
  ),
  group(
    'emptyGp',
    whole,
    frame('ui/field'),
    image({ source: 'ui/slot-free', left: 28, centerY: 0, width: 40 }),
    label('emptyLb', { left: 96, right: 12, top: 0, bottom: 2, look: 's muted' }),
  ),
);
