/*
 * Lays out the bar at the foot of the screen: a chat strip, below it a row of seven entries, and a
 * menu with four more signs that starts hidden. Views reach the parts by the names given here, as
 * `BottomDots` does with `hero` or `more`, so a name can't change alone. The order counts too:
 * `clickGp` covers everything but lies below `moreGroup`, so once it is made touchable it gets the
 * taps beside the menu and not those on its signs.
 */
import { lockMark, sign } from '#common/bars/nodes.ts';
import { TapGroup } from '#common/buttons/TapGroup.ts';
import { tapGroup } from '#common/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { box, type LayoutNode, skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { chatStrip } from '#modules/chat/chat/ChatStrip.ts';

/** What is new there can wait. */
class QuietWay extends TapGroup {
  protected override dotPlace(width: number): readonly [x: number, y: number, side: number] {
    // In an entry 84 wide the dot begins at 84 - 21 = 63 and is 18 across, so it ends at 81. That
    // is also the right edge of the medal, which begins at 3 and is 78 wide. Whoever moves the
    // medal has to adjust this as well.
    return [width - 21, 3, 18];
  }
}
/**
 * Has the type of `tapGroup`, so that `way` can take either of them as its `maker`.
 */
const quietWay: typeof tapGroup = box(QuietWay);

/** One of the main ways, a little larger than the signs over the map. */
const way = <const Name extends string, const Children extends readonly LayoutNode[]>(
  name: Name,
  icon: string,
  text: string,
  maker = tapGroup,
  ...over: Children
) =>
  maker(
    name,
    { width: 84, height: 108 },
    image({ source: 'ui/medal-night', at: [3, 0, 78, 78] }),
    image({ source: icon, at: [14, 9, 56, 56] }),
    label({ text, look: 'c lit s', at: [-6, 76, 96, 28] }),
    ...over,
  );
/**
 * Where a lock lies on an entry, measured from the entry's corner and not from the medal's. The
 * city and the alliance share it, because their medals have the same place and size. In both the
 * lock is the last child, which puts it above the icon and the words.
 */
const overMedal = { at: [9, 6] } as const;

/** The bar under the city and the world. */
export const HomeBottomSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'bottomGrp',
    { bottom: 0, height: 150 },
    image({ source: 'ui/dialog', left: -14, right: -14, top: 8, height: 178 }),
    // Between its parts a finger would else reach the buildings behind it.
    fill({ colour: '#16262f', left: 0, right: 0, top: 16, bottom: 0, touchEnabled: true }),
    chatStrip('chatStrip', { left: 8, right: 8, top: 0, height: 36 }),
    group(
      { left: 6, right: 6, top: 40, height: 108, flow: 'row', align: 'between' },
      tapGroup(
        'city',
        { width: 84, height: 108 },
        image({ source: 'ui/medal-red', at: [3, 0, 78, 78] }),
        image('cityImg', { source: 'icon/map', at: [14, 9, 56, 56] }),
        label('cityLb', { text: tr(1670), look: 'c lit s', at: [-6, 76, 96, 28] }),
        lockMark('cityLock', overMedal),
      ),
      way('hero', 'icon/helmet', tr(1672), quietWay),
      way('fight', 'icon/swords', tr(1673)),
      way('bag', 'icon/bag', tr(1674), quietWay),
      way('league', 'icon/banner', tr(1675), tapGroup, lockMark('leagueLock', overMedal)),
      way('mail', 'icon/mail', tr(1676)),
      tapGroup(
        'more',
        { width: 84, height: 108 },
        image({ source: 'ui/medal-night', at: [3, 0, 78, 78] }),
        image('moreImg', { source: 'ui/sign-menu', at: [20, 17, 44, 44] }),
        label({ text: tr(1677), look: 'c lit s', at: [-6, 76, 96, 28] }),
      ),
    ),
  ),
  group('clickGp', { ...whole, touchEnabled: false }),
  group(
    'moreGroup',
    { bottom: 118, height: 122, centerX: 0, width: 640, visible: false },
    group(
      { right: 4, top: 0, bottom: 0, touchEnabled: true },
      frame('ui/popup'),
      group(
        { left: 0, top: 0, flow: 'row', gap: 16, padding: [16, 24, 0, 24] },
        sign('friends', { medal: 'lake', icon: 'icon/tea', text: tr(1678) }),
        sign('setting', { medal: 'lake', icon: 'icon/settings', text: tr(1679) }),
        sign('help', { medal: 'lake', icon: 'icon/info', text: tr(1680) }),
        sign('rank', { medal: 'lake', icon: 'icon/ranking', text: tr(1681) }),
      ),
    ),
  ),
);
