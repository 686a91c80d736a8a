import { askFirst } from '#common/alerts/askFirst.ts';
import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { formatCount } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { LeagueUtil } from '#modules/league/league/LeagueUtil.ts';
import { UnionConst } from './UnionConst.ts';
import type { UnionTargetVo } from './UnionVo.ts';

/** The type of goal that is told in seconds and shown in minutes. */
const time = 1;

const seekAlliance = () => {
  if (AvatarUtil.getIsSysOpen(SystemId.alliance)) App.ViewManager.open(ViewConst.LeagueJoin);
};

/** A goal of the lord. */
export class UnionTaskItem extends AwardRow<UnionTargetVo> {
  protected override dataChanged(): void {
    const { type, now, target, reward, window, desc, awdState } = this.data;
    const shown = (amount: number) => formatCount(type === time ? Math.floor(amount / 60) : amount);
    const leadsOn = awdState === AwardState.CANNOT_GET;
    const isOver = !!modelOf(ControllerConst.UnionAct)?.actData?.isTimeUp();
    this.showAward({
      award: reward,
      awardState: leadsOn ? AwardState.GO_TO : awdState,
      titleLb: StringUtils.format(desc, [shown(target)]),
      way: { reached: now, goal: target, write: shown },
      isOff: leadsOn && (isOver || !window),
    });
  }

  protected act(): void {
    const { type, window, awdState } = this.data;
    if (awdState === AwardState.CAN_GET)
      App.ControllerManager.applyFunc(ControllerConst.UnionAct, UnionConst.UNION_ACT_REQ, type);
    else if (!LeagueUtil.isHave()) askFirst(App.tr(1455), seekAlliance);
    else if (window) ShowUtils.jumpToDlg(window);
  }
}
