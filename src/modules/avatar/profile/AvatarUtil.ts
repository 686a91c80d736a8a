import { App } from '../../../framework/App.ts';
import { ViewConst } from '../../../framework/ids/ViewConst.ts';
import { later } from '../../../framework/later.ts';
import { AvatarConfig } from './AvatarConfig.ts';
import { lord } from './config/tables.ts';
import { getIsSysOpen } from './config/unlocks.ts';

/** What all screens ask about the lord. */
export const AvatarUtil = {
  getIsSysOpen,

  getVip: (): number => lord()?.v ?? 0,
  getLevel: (): number => lord()?.lv ?? 0,

  /** Whether a lord of that level may fill a place of his formation. */
  getEmbattlePosUnlock(position: number, level: number): { isUnlock: boolean; needLv: number | undefined } {
    const needLv = AvatarConfig.frontOpenDict[position];
    return { isUnlock: needLv !== undefined && needLv <= level, needLv };
  },

  /** How many places a lord of that level may fill. */
  getLockPos: (level: number): number =>
    Object.values(AvatarConfig.frontOpenDict).filter((needed) => needed <= level).length,

  /** The power before a change that is shown only when the screen on top has closed. */
  avatarOldScore: undefined as number | undefined,

  openAvatarScoreFlyView(): void {
    const before = AvatarUtil.avatarOldScore;
    AvatarUtil.avatarOldScore = undefined;
    if (before !== undefined) App.ViewManager.open(ViewConst.ScoreFly, before, lord()?.s);
  },
};

later.AvatarUtil = AvatarUtil;
