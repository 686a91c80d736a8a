import type { Pair } from '#common/cells/pairs.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { awardList } from '#common/rewards/AwardList.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { type LayoutNode, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import type { ActivityVo } from '../ActivityVo.ts';

/**
 * The window of an event that pays one gift for one deed: its banner and rules, the gift, and a button. `middle` stands
 * between the rules and the gift, and makes the window higher by `height`.
 */
export const giftWindow = <const Middle extends readonly LayoutNode[]>(height = 0, ...middle: Middle) =>
  skin(
    { width: '100%', height: '100%' },
    commonDlg(
      'dlg',
      { dlgHeight: 574 + height },
      group({ at: [34, 62, 524, 164], clip: true, clipCorner: 8 }, image('bannerImg', { at: [0, 0, 524, 164] })),
      label('describeLb', { at: [44, 234, 504, 60], look: 'c lines' }),
      ...middle,
      group({ left: 34, right: 34, bottom: 140, height: 132 }, frame('ui/panel-light')),
      awardList('itemList', { centerX: 0, bottom: 154, height: 108 }),
      label('tipLb', { left: 34, right: 34, bottom: 110, height: 26, look: 'c s muted' }),
      button('getBtn', { colour: 'gold', centerX: 0, bottom: 44, width: 252, height: 60 }),
    ),
  );

type Window = {
  readonly dlg: { title: string };
  readonly bannerImg: { source: string };
  readonly describeLb: { textFlow: ReturnType<typeof StringUtils.formatTextFlow> };
  readonly itemList: { showCentred(awards: readonly Readonly<Pair>[]): void };
};

/** What the event's table says of it, and its gift. */
export function showGift(window: Window, event: ActivityVo | undefined, awards: readonly Readonly<Pair>[]): void {
  window.itemList.showCentred(awards);
  if (!event) return;
  window.dlg.title = event.name;
  window.bannerImg.source = event.banner;
  window.describeLb.textFlow = StringUtils.formatTextFlow(event.describe);
}
