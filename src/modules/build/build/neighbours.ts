import type { Pace } from '#common/time/Pace.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AnswerConst } from '#modules/activity/answer/AnswerConst.ts';
import { ProductionConfig } from '#modules/city/production/ProductionConfig.ts';
import { FeatherConst } from '#modules/equip/feather/FeatherConst.ts';

/** Countdowns of other modules that have no timer of their own. `pace` keeps each from being handled twice in a second. */

/** The workshop's screens hear once that something is finished. */
function workshop(): void {
  const record = ProductionConfig.getWorkshop();
  if (!record || record.isBotton || record.getFinishFirstId() === null) return;
  record.isBotton = true;
  modelOf(ControllerConst.Production)?.notify();
}

/** A question to the lord comes after some time in the game, and goes if he does not answer. */
function quiz(pace: Pace): void {
  const model = modelOf(ControllerConst.Answer);
  if (!model?.mayAsk) return;
  const ask = (request: number) => {
    if (pace.isDue(`quiz ${request}`)) App.ControllerManager.applyFunc(ControllerConst.Answer, request);
  };
  if (!model.open && model.isOpenAvatarAnswer()) ask(AnswerConst.ANSWER_PRINCIPAL_OPEN_REQ);
  if (!model.open || !(Number(model.getopTime()) > model.lifeTime)) return;
  App.ViewManager.close(ViewConst.AvatarAnswerView);
  ask(AnswerConst.ANSWER_PRINCIPAL_CLOSE_REQ);
}

/** An offer that shows itself after so many seconds in the game. */
const supply = () => modelOf(ControllerConst.SupplyAct)?.showWhenDue();

/** No feather is under way while there is no time left to tell. */
function feathers(pace: Pace): void {
  const left: number | null | undefined = modelOf(ControllerConst.Feather)?.featherConfVo?.getLeftCD();
  if (typeof left === 'number' && left <= 0 && pace.isDue('feather'))
    App.ControllerManager.applyFunc(ControllerConst.Feather, FeatherConst.FEATHER_GENERATE_REQ);
}

const share = () => modelOf(ControllerConst.QQproShareAct)?.notifyAndUpdateRed();

export const neighbours: readonly ((pace: Pace) => void)[] = [workshop, quiz, supply, feathers, share];
