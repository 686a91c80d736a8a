import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { KillMission } from './HuntTables.ts';
import type { HuntVo } from './HuntVo.ts';

/** A goal of a hunt. Until it is reached, its button leads to the rebels. */
export abstract class MissionItem extends AwardRow<KillMission> {
  protected override readonly isTall: boolean = true;

  protected abstract event(): HuntVo | undefined;
  protected abstract claim(mission: number): void;

  protected override dataChanged(): void {
    const { describe, num, rewards, awdState } = this.data.itemData;
    const event = this.event();
    const kills = event?.killCount ?? 0;
    const open = awdState === AwardState.CANNOT_GET ? AwardState.GO_TO : awdState;
    this.showAward({
      titleLb: describe,
      tipLb: App.tr(kills >= num ? 1708 : 1709, Math.min(kills, num), num),
      award: rewards,
      awardState: event?.isAnnounced ? AwardState.NO_SHOW : open,
    });
    this.getBtn.enabled = !event?.isTimeUp() || (event.keepsGoals && awdState === AwardState.CAN_GET);
  }

  protected act(): void {
    const { id, awdState, step, linked } = this.data.itemData;
    if (awdState === AwardState.CAN_GET) this.claim(id);
    else {
      App.NewGuideManager?.showNewGuideByZJRebelGo(step, true);
      ShowUtils.jumpToDlg(linked);
    }
  }
}
