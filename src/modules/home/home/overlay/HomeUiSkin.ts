import { leaf, skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { BuildQueues } from './BuildQueues.ts';
import { IconItem } from './IconItem.ts';
import { LimitOffer } from './LimitOffer.ts';
import { ProsperityBar } from './ProsperityBar.ts';

const prosperityBar = leaf(ProsperityBar);
const buildQueues = leaf(BuildQueues);
const limitOffer = leaf(LimitOffer);
const iconItem = leaf<IconItem, { icon: string; caption: string; bgStr?: string }>(IconItem);

/** One of a channel: hidden where it has nothing to offer. */
const offer = <const Name extends string>(name: Name, icon: string, caption: string) =>
  iconItem(name, { icon, caption, visible: false });

/** Over the left side of the city. */
export const HomeUiSkin = skin(
  { width: '100%', height: '100%' },
  group(
    { left: 8, top: 130, flow: 'column', gap: 6 },
    prosperityBar('prosperityGrp'),
    buildQueues('leftGroup'),
    group(
      { width: 154, flow: 'tile', columns: 2, gap: 8, gapY: 4 },
      limitOffer('limitBuyGrp', { visible: false }),
      offer('guideYouPlayGrp', 'icon/compass', tr(1687)),
      offer('answer', 'icon/books', tr(1688)),
      offer('authorizaBtn', 'icon/seal', tr(1699)),
      offer('bindphoneBtn', 'icon/bell', tr(1689)),
      offer('VRNQshareBtn', 'icon/share', tr(1690)),
      offer('VRNQfollowBtn', 'icon/flag', tr(1691)),
      offer('VRNQrealBtn', 'icon/tally', tr(1692)),
      offer('QQtopBtn', 'icon/upgrade', tr(1693)),
      offer('QQshareBtn', 'icon/share', tr(1690)),
      offer('QQYellowBtn', 'icon/vip', tr(1694)),
      offer('QQJuniorBtn', 'icon/gift', tr(1695)),
      offer('reportBtn', 'icon/officials', tr(1696)),
      offer('phoneGiftBtn', 'icon/gift', tr(1689)),
      offer('CollectBtn', 'icon/star', tr(1697)),
      offer('shareBtn', 'icon/share', tr(1690)),
      offer('WXattentionBth', 'icon/flag', tr(1691)),
      offer('FBbtn', 'icon/chat', tr(1698)),
    ),
  ),
);
