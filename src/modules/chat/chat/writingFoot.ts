import { button } from '#common/nodes.ts';
import { textInput } from '#engine/input/nodes.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** The foot of a screen with a chat: the line in which the player writes, or why he can't. */
export const writingFoot = footer(
  84,
  button('emojiBtn', { face: 'chat/smile', at: [16, 16, 50, 50] }),
  image({ source: 'ui/field', at: [78, 16, 330, 52] }),
  textInput('input', { at: [92, 17, 304, 50] }),
  label('limitLb', { at: [92, 17, 304, 50], look: 's muted' }),
  button('sendBtn', { colour: 'gold', label: tr(1026), at: [420, 12, 132, 60] }),
);
