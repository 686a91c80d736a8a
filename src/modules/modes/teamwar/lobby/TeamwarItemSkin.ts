import { avatarIcon } from '#common/heads/nodes.ts';
import { button } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { heroIcon } from '#modules/hero/widgets/HeroIconBase.ts';

const hero = <const Place extends 0 | 1 | 2 | 3 | 4 | 5>(place: Place) =>
  group(
    { at: [14 + place * 68, 98, 62, 62] },
    image({ source: 'ui/slot-empty', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ left: 0, right: 0, top: 0, bottom: 0, look: 'c s muted', text: String(place + 1) }),
    heroIcon(`item${place}` as const, { at: [0, 0, 62, 62], touchEnabled: false }),
  );

export const TeamwarItemSkin = skin(
  { width: 564, height: 172 },
  rowPanel({}),
  avatarIcon('avaIcon', { at: [14, 12, 78, 78] }),
  image('captainImg', { source: 'icon/crown', at: [68, 4, 34] }),
  label('nameLb', { at: [106, 10, 300, 28], look: 'b' }),
  label('severNameLb', { at: [106, 38, 140, 24], look: 's muted' }),
  label('powerLb', { at: [106, 62, 300, 26], look: 's' }),
  hero(0),
  hero(1),
  hero(2),
  hero(3),
  hero(4),
  hero(5),
  button('invitationBtn', { colour: 'blue', label: tr(5013), at: [430, 104, 122, 50] }),
  button('closeBtn', { face: 'ui/sign-close', at: [500, 8, 56, 56] }),
  group(
    'emojiGp',
    { at: [300, 6, 96, 84], visible: false },
    frame('guide/bubble-light-left'),
    image('emojiImg', { at: [24, 6, 48] }),
  ),
);
