import { PlaceAwardItem } from '#common/rewards/rows/PlaceAwardItem.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { AnswerConst } from './AnswerConst.ts';

/** The rewards of the quiz, which the lord claims himself. */
export class AnswerRewardItem extends PlaceAwardItem {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () =>
      App.ControllerManager.applyFunc(ControllerConst.Answer, AnswerConst.ANSWER_GET_RANKAWARD_REQ),
    );
  }
}
