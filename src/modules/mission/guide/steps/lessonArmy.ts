import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GuideConst, GuideSpecialstep } from '#framework/ids/GuideConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { lord } from '#modules/avatar/profile/config/tables.ts';
import { GuideConfig } from '../GuideConfig.ts';
import type { GuideVo } from '../GuideVo.ts';

const { embattle_select_btn, embattle_challenge_btn, home_task_layer } = GuideConst;

const key = () => `lessonArmy_${lord()?.id}`;
const leader = () => Number(platform.getLocalDataByKey(key()) ?? 0);

/** The formation that a lesson has opened. */
let taught: object | undefined;

/**
 * The army that a lesson has sent into the world. The lord's best heroes are with it, so the next such lesson waits until it is
 * home. The device remembers one of them, who can't be in another army meanwhile.
 */
export const lessonArmy = {
  get isOut(): boolean {
    const hero = leader();
    const armies = hero ? (modelOf(ControllerConst.World)?.getTaskMsgList() ?? []) : [];
    return armies.some(({ heros }) => heros.some(({ v }) => v === hero));
  },

  /** A formation opens while that step is the current one. */
  opened(formation: object, finger: number | undefined): void {
    taught = finger === embattle_select_btn || finger === embattle_challenge_btn ? formation : undefined;
  },

  /** An army sets out, of a lesson or by the lord's own wish. */
  sent(formation: object, heroes: readonly number[]): void {
    if (formation === taught) platform.saveLocalData(key(), heroes[0]);
    else if (heroes.includes(leader())) platform.saveLocalData(key(), 0);
  },
};

/** Whether what begins with the step ends with an army that sets out into the world. A reward in the city's line comes before. */
export function sendsArmy(first: GuideVo | undefined): boolean {
  for (let step = first; step && step.fingerId !== home_task_layer; step = GuideConfig.getGuideData(step.nextStep))
    if (step.specialKind === GuideSpecialstep.World_Search) return true;
  return false;
}
