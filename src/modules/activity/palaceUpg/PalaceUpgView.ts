/*
 * Lists the rewards for palace levels, one row for each goal in the event's record. The rows read
 * the palace's level from that same record, and use it for their state, their progress and what a
 * tap does. A tap either claims through the controller or leads to the palace in the city.
 */
import { showBuilding } from '#common/jumps/inCity.ts';
import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventListPage } from '../activity/hub/eventListPage.ts';
import type { LevelGoal } from '../avatarUpgAct/messages.ts';
import { PalaceUpgConst } from './PalaceUpgConst.ts';

const record = () => modelOf(ControllerConst.PalaceUpg)?.actData;

/** Where the palace stands below the upper edge, so that there is room for its buttons. */
const topOfPalace = 220;

/**
 * The window of the events is closed before the city turns to the palace. If the building is not
 * known, the window still closes and nothing more happens.
 */
function goToPalace(): void {
  App.ViewManager.close(ViewConst.ActivityMain);
  const palace = modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.PALACE);
  if (palace) showBuilding(palace, { clamps: false, top: topOfPalace });
}

/**
 * A missing record counts as level 0, so goals above 0 are then not reached.
 */
const stateOf = ({ t: level, isGet }: LevelGoal) =>
  claimState(isGet === 1, (record()?.palaceLv ?? 0) >= level, AwardState.GO_TO);

/** The reward for a level of the palace. */
class PalaceUpgItem extends AwardRow<LevelGoal> {
  protected override dataChanged(): void {
    const { t: level, rw: award } = this.data;
    const { palaceLv = 0 } = record() ?? {};
    this.showAward({
      award,
      awardState: stateOf(this.data),
      titleLb: App.tr(12036, level),
      way: { reached: palaceLv, goal: level },
    });
  }

  /**
   * The level decides: at palace level 7 a tap on goal 8 leads to the palace, and a tap on goal 7
   * sends the claim.
   */
  protected act(): void {
    const { t: level } = this.data;
    if ((record()?.palaceLv ?? 0) < level) goToPalace();
    else App.ControllerManager.applyFunc(ControllerConst.PalaceUpg, PalaceUpgConst.PALACEUPG_GETAWARD_REQ, level);
  }
}

/** The page of the event. */
export class PalaceUpgView extends eventListPage(PalaceUpgItem, record, ({ confs }) => confs) {
  protected override _resGroup = 'release_10024';
}
