import { clock } from '#engine/clock.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { QuizState } from './AnswerConst.ts';
import { AnswerModel } from './AnswerModel.ts';
import type { QuizRoom } from './messages.ts';

const quiz = () => loadedModel(ControllerConst.Answer);
const prizes = [2, 30016, 30506].map((k, at) => ({ k, v: 20 * (at + 1) }));

/** The hall at a moment of the quiz: so the server tells it, whatever moment it is there. */
const at =
  (room: QuizRoom, myAnswer = 0) =>
  () => {
    const model = quiz();
    const told = { qn: 3, qi: 32, ma: 0, rcd: 12, cn: 1, en: 1, ...room };
    model.initAnswerRoom = () => AnswerModel.prototype.initAnswerRoom.call(model, told);
    model.initAnswerRoom(told);
    model.myAnswer = myAnswer;
    return [] as const;
  };
const { announced, asking, published } = QuizState;

export const openings: Openings = {
  AnswerMain: at({ s: 0, qn: 0 }),
  'AnswerMain.soon': at({ s: announced, rcd: 45 }),
  'AnswerMain.question': at({ s: asking }),
  'AnswerMain.answered': at({ s: asking, ma: 2 }, 2),
  'AnswerMain.published': at({ s: published, ra: 3, ma: 2, rcd: 5 }, 2),
  'AnswerMain.closed': at({ s: 0, ct: [{ k: 0, v: 0 }] }),
  'AnswerMain.ranking': [ViewConst.AnswerRankView],
  'AnswerMain.rewards': [ViewConst.AnswerRewardView],
  AnswerEnd() {
    quiz().updateEndPush({ s: 0, r: 12, cn: 8, en: 2, inte: 740 });
    return [];
  },
  AvatarAnswerView() {
    quiz().initAnswerData({ open: clock.date(), lifeTime: 300, tid: 4, correct: prizes });
    return [];
  },
  'AvatarAnswerView.answered': {
    after() {
      quiz().initAnswerData({ ic: 1 });
      quiz().notify(ProtoType.ANSWER_PRINCIPAL_ANSWER_RES);
    },
  },
};
