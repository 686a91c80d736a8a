import { assign } from '#engine/assign.ts';
import { attempt } from '#framework/kit/attempt.ts';
import { ofLord } from '#framework/ofLord.ts';
import { GuideConfig } from '../guide/GuideConfig.ts';
import type { OverViewRow } from '../guide/rows.ts';
import { conditions, OVFirstMenuType } from './conditions.ts';

/** One line of the panel: the heading of a menu, or a row below it. */
export type OverViewEntry =
  | { readonly menuType: 1; readonly menuIcon: string; readonly menuTitle: string }
  | { readonly menuType: 2; readonly menuItem: OverViewRow; readonly lastOne: boolean };

const headings: Readonly<Record<number, string>> = {
  [OVFirstMenuType.PRIOR_AFFAIR]: 'v1_img_youxianshiwu_png',
  [OVFirstMenuType.CITY_CONSTRUCTION]: 'v1_img_chengneijianshe_png',
  [OVFirstMenuType.PROMOTE_STRENGTH]: 'v1_img_shilitisheng_png',
  [OVFirstMenuType.PLAYING_SOCIAL]: 'v1_img_wanfashejiao_png',
};

/** Tests a row, and keeps its marks: one that has stopped being true is new again when it comes back. */
function testRow(row: OverViewRow): boolean {
  const [holds, guard] = conditions[row.menu1id]?.[row.menu2id] ?? [];
  const what = `"${row.menu2}" of the overview`;
  if (!holds || (guard && !attempt(what, guard))) return false;
  const isTrue = Boolean(attempt(what, holds));
  if (isTrue) row.red = !row.checked;
  else row.checked = false;
  return isTrue;
}

/** What the player could do right now. */
export class OverViewMenus {
  /** Copies of the table's rows, which take the marks. */
  @ofLord private static accessor menus: readonly OverViewRow[][] | undefined;

  /** Rows by `menu1id`. */
  static get overViewMenu(): readonly OverViewRow[][] {
    if (OverViewMenus.menus) return OverViewMenus.menus;
    const menus: OverViewRow[][] = [];
    const rows = Object.values(GuideConfig.overView);
    for (const row of rows.toSorted((a, b) => a.sequence - b.sequence || a.menu2id - b.menu2id)) {
      if (row.hide) menus[row.menu1id] = [...(menus[row.menu1id] ?? []), { ...row }];
    }
    OverViewMenus.menus = menus;
    return menus;
  }

  static getOverViewMenu = (): readonly OverViewRow[][] => OverViewMenus.overViewMenu;

  /** The rows that are true now, menu by menu; a menu without any is left out. */
  static getOverViewShowData = (): OverViewRow[][] =>
    OverViewMenus.overViewMenu.map((rows) => rows.filter(testRow)).filter((rows) => rows.length > 0);

  static getOverViewMenuShow = (): OverViewEntry[] =>
    OverViewMenus.getOverViewShowData().flatMap((rows): OverViewEntry[] => [
      { menuType: 1, menuIcon: headings[rows[0]?.menu1id ?? 0] ?? '', menuTitle: rows[0]?.menu ?? '' },
      ...rows.map((menuItem) => ({ menuType: 2 as const, menuItem, lastOne: menuItem === rows.at(-1) })),
    ]);

  /** Whether there is anything to do, and anything new. */
  static getOverViewIsShow(): { isShow: boolean; red: boolean } {
    const rows = OverViewMenus.getOverViewShowData().flat();
    return { isShow: rows.length > 0, red: rows.some(({ red }) => red) };
  }

  /** Instead of asking for all rows while nobody sees the answer: what the player has seen may end, and come back as new. */
  static forgetGone(): void {
    for (const row of OverViewMenus.overViewMenu.flat()) if (row.checked) testRow(row);
  }

  /** Marks the whole overview as seen. */
  static setOverViewChecked(): void {
    for (const row of OverViewMenus.overViewMenu.flat()) assign(row, { checked: true, red: false });
  }
}
