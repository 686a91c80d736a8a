import { buttonList } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { preset } from '#engine/layout/furniture/place.ts';

/** The tabs within a page of the war's screen. */
export const pageTabs = preset(buttonList, { tabType: TabType.SECTAB, at: [38, 178, 564, 52] });
