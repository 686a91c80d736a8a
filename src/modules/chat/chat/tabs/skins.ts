import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { chatMsgGroup, chatMsgScroller } from '../list/ChatMsgGroup.ts';
import { PrivateChatIcon } from './PrivateChatIcon.ts';

const fullSize = { width: '100%', height: '100%' } as const;
const newMsgMarker = button('newMsgImg', {
  face: 'ui/medal-red',
  icon: 'icon/chat',
  right: 4,
  bottom: 4,
  width: 60,
  height: 60,
  dot: true,
  visible: false,
});

/** The tab of a channel. Only that of the alliance shows the note. */
export const WorldChatSkin = skin(
  fullSize,
  group('chatGp', { ...whole }, chatMsgGroup('chatSc', { ...whole }), newMsgMarker),
  group(
    'noLeagueGp',
    { left: 0, right: 0, top: 8, height: 300, visible: false },
    frame('ui/field'),
    image({ source: 'icon/banner', centerX: 0, top: 28, width: 96 }),
    label('noLeagueLb', { at: [70, 140, 424, 56], look: 'c lines', text: tr(1028) }),
    button('joinLeagueBtn', { colour: 'blue', label: tr(1027), at: [166, 212, 232, 60] }),
  ),
);

export const PrivateChatSkin = skin(
  fullSize,
  image({ source: 'ui/field', left: 0, width: 104, top: 4, bottom: 0 }),
  commonList('dgIcons', { row: PrivateChatIcon, gap: 4, left: 2, width: 100, top: 10, bottom: 8 }),
  chatMsgScroller('chatSc', { left: 112, right: 0, top: 0, bottom: 0 }),
  label('descLb', { left: 112, right: 0, top: 120, height: 30, look: 'c muted', text: tr(21352) }),
  newMsgMarker,
);
