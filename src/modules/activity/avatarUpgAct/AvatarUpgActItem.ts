import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUpgActConst } from './AvatarUpgActConst.ts';
import type { LevelGoal } from './messages.ts';

const lordLevel = () => modelOf(ControllerConst.AvatarUpgAct)?.actData?.avatarLv ?? 0;

/** The reward for a level. */
export class AvatarUpgActItem extends AwardRow<LevelGoal> {
  protected override dataChanged(): void {
    const { t: level, rw: award, isGet } = this.data;
    const isReached = lordLevel() >= level;
    const open = isReached ? AwardState.CAN_GET : AwardState.GO_TO;
    this.showAward({
      titleLb: App.tr(12037, level),
      way: { reached: lordLevel(), goal: level },
      award,
      awardState: isGet ? AwardState.HAVE_GOT : open,
    });
  }

  protected act(): void {
    const { t: level } = this.data;
    if (lordLevel() >= level) {
      App.ControllerManager.applyFunc(ControllerConst.AvatarUpgAct, AvatarUpgActConst.AVATARUPG_GETAWARD_REQ, level);
      return;
    }
    // Quests bring experience.
    for (const hub of [ViewConst.ActivityMain, ViewConst.WelfareMain]) App.ViewManager.close(hub);
    App.ViewManager.open(ViewConst.MissionMain);
  }
}
