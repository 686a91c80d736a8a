import { everywhere, frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';

/** A panel that stands over the button that opens it. */
export const EmojiSkin = skin(
  { width: '100%', height: '100%' },
  group('grpMain', { ...everywhere, touchEnabled: true }),
  group(
    'grpDlg',
    { centerX: 0, bottom: 160, width: 520, height: 304, touchEnabled: true },
    frame('ui/popup'),
    group('pageViewGp', { at: [26, 24, 468, 238] }),
    group('pageIndexGp', { left: 0, right: 0, bottom: 16, height: 20, flow: 'row', gap: 10, align: 'center' }),
  ),
);
