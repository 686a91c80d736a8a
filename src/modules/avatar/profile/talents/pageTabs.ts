import type { ButtonList } from '#common/tabs/ButtonList.ts';
import { BtnTabIconType } from '#common/tabs/TabRecord.ts';
import { say } from '#common/tips/say.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import type { AvatarController } from '../AvatarController.ts';
import { TalentPage } from './TalentPage.ts';

/** What both talent screens do with the tabs of the pages. */

/** The page on which they open: that whose talents count. */
export const activePage = ({ model }: AvatarController): number => model.getCurTalentPage()?.pIdx ?? TalentPage.FIRST;

/** Pages that the lord has not reached have a lock. */
export function showPageTabs(tabs: ButtonList): void {
  for (const page of tabs.views) {
    tabs.updateBtnIcon(page, AvatarConfig.getIsTalentPageUnLocked(page) ? BtnTabIconType.NULL : BtnTabIconType.LOCK);
  }
}

/** True if another page is the current one now. Says when a page with a lock will open. */
export function openPageTab(tabs: ButtonList, page: number): boolean {
  if (!AvatarConfig.getIsTalentPageUnLocked(page)) {
    say(10335, AvatarConfig.talentOpen[page]);
    return false;
  }
  if (page === tabs.getCurView()) return false;
  tabs.openSeclect(page);
  return true;
}
