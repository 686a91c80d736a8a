import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';

/** Whether the bag has room for the charts that drills bring. If not, he is shown what to do; `leave` closes his screen then. */
export function checkChartRoom(leave: () => unknown): boolean {
  if (!modelOf(ControllerConst.Armor)?.getArmorPackIsFull()) return true;
  App.ViewManager.open(ViewConst.CommonAlert, {
    content: App.tr(20424),
    btnStr: App.tr(10623),
    btnLeft: App.tr(1430),
    handler() {
      if (!modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.SMELTERY)?.isCreated) {
        say(10629);
        return;
      }
      leave();
      const { ProductionMainView, ProductResloveMainView } = ViewConst;
      App.ViewManager.open(ProductionMainView, ProductResloveMainView, ProResolveCategroy.armor);
    },
    qianghua() {
      leave();
      App.ViewManager.open(ViewConst.ArmorBuildView);
    },
  });
  return false;
}

/** Whether tries are left. If not, the player is told so, and can buy more if he still may. */
export function checkTries(): boolean {
  const drill = modelOf(ControllerConst.WarDrill)?.dataVo;
  if (drill && drill.rts > 0) return true;
  say(10481);
  if (drill && drill.getSurBuyNum() > 0) App.ViewManager.open(ViewConst.PrewarDrillBuyView);
  return false;
}
