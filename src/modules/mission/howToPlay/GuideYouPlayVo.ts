import { assign } from '#engine/assign.ts';
import { GuideConfig } from '../guide/GuideConfig.ts';
import type { HelpMenuRow } from '../guide/rows.ts';

export const GUIDE_YOU_PLAY_CONST = { menu_type_count: 4, btn_count: 6 } as const;

/** One lesson of "how to play". */
export class GuideYouPlayVo {
  id = 0;
  /** Title and explanation of its menu. */
  firMenuDesc = '';
  desc = '';
  /** The word on its button. */
  secMenuDesc = '';
  step: number | undefined;

  initDataByDB({ id, menu, desc, menu2, step }: HelpMenuRow): this {
    assign<GuideYouPlayVo>(this, { id, firMenuDesc: menu, desc, secMenuDesc: menu2, step });
    return this;
  }
}

/** The lessons of "how to play", by `menu1id`. */
export function getGuideYouPlayBtnData(): GuideYouPlayVo[][] {
  const menus: GuideYouPlayVo[][] = [];
  for (const row of Object.values(GuideConfig.helpMenu)) {
    menus[row.menu1id] = [...(menus[row.menu1id] ?? []), new GuideYouPlayVo().initDataByDB(row)];
  }
  return menus;
}
