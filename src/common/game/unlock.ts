import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { Toast } from '../tips/Toast.ts';

/** How far the player is, by kind of condition, and the text that tells him what is missing. */
const conditions: Readonly<
  Record<number, { reached(): number | undefined; tip(reached: number, needed: number): string }>
> = {
  1: {
    reached: () => modelOf(ControllerConst.Avatar)?.getLv(),
    tip: (reached) => App.tr(1042, reached),
  },
  2: {
    reached: () => modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.PALACE)?.level,
    tip: (reached) => App.tr(1043, reached),
  },
  3: {
    reached: () => modelOf(ControllerConst.Mission)?.getCurAgencyTask()?.id,
    tip: (_, needed) => App.tr(1044, needed),
  },
  4: {
    reached: () => modelOf(ControllerConst.Plot)?.getPlotVo()?.chapId,
    tip: (_, needed) => App.tr(1045, needed),
  },
};

/** Whether the player has reached a level (1), a palace level (2), a main quest (3) or a chapter of the story (4). */
export function isOpen(kind: number | string, needed: number | string, showTip = false): boolean {
  const condition = conditions[Number(kind)];
  const reached = condition?.reached() ?? 0;
  const least = Number(needed);
  if (condition && reached >= least) return true;
  if (showTip && condition) Toast.showTipsDownToUp(condition.tip(reached, least));
  return false;
}
