import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addCityCheck } from '#modules/build/build/cityChecks.ts';
import { AnswerConst } from './AnswerConst.ts';

/** A question to the lord comes after some time in the game, and goes if he does not answer. */
addCityCheck(ControllerConst.Answer, () => {
  const model = modelOf(ControllerConst.Answer);
  if (!model?.mayAsk) return;
  const ask = (request: number) => App.ControllerManager.applyFunc(ControllerConst.Answer, request);
  if (!model.open && model.isOpenAvatarAnswer()) ask(AnswerConst.ANSWER_PRINCIPAL_OPEN_REQ);
  if (!model.open || !(Number(model.getopTime()) > model.lifeTime)) return;
  App.ViewManager.close(ViewConst.AvatarAnswerView);
  ask(AnswerConst.ANSWER_PRINCIPAL_CLOSE_REQ);
});
