import { buttonList } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { type LayoutNode, skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';

/** A page of a hub that has pages itself. They stand from 242 on. */
export const subTabs = <const Others extends readonly LayoutNode[]>(
  names: readonly string[],
  views: readonly number[],
  ...others: Others
) =>
  skin(
    { width: '100%', height: '100%' },
    group('contentGroup', whole),
    buttonList('tabList', { tabType: TabType.SECTAB, names, views, at: [38, 178, 564, 52] }),
    ...others,
  );
