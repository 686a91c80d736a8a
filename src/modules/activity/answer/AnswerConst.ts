import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

type FunctionId<Form> = FunctionOf<'Answer', Form>;
type Without = FunctionId<() => ServerRequest>;
type Load = FunctionId<() => Promise<string>>;
type WithAnswer = FunctionId<(body: { readonly answer: number }) => ServerRequest>;

/** Functions of the module `Answer`: the quiz of all lords, and the questions to one lord alone (`PRINCIPAL`). */
export const AnswerConst = {
  ANSWER_LOAD_REQ: 5 as Load,
  /** With an answer from 1 to 3. */
  ANSWER_ANSWER_REQ: 7 as WithAnswer,
  /** Claims the reward for the place in the last quiz. */
  ANSWER_GET_RANKAWARD_REQ: 9 as Without,
  /** Asks how the quiz stands at this moment. */
  ANSWER_ENTER_ROOM_REQ: 11 as Without,
  /** Asks for a question to the lord himself. */
  ANSWER_PRINCIPAL_OPEN_REQ: 14 as Without,
  /** With an answer of 1 or 2. */
  ANSWER_PRINCIPAL_ANSWER_REQ: 16 as WithAnswer,
  /** Gives that question up. */
  ANSWER_PRINCIPAL_CLOSE_REQ: 18 as Without,
  ANSWER_PRINCIPAL_LOAD_REQ: 20 as Load,
} as const;

/** How the quiz of all lords stands. */
export const QuizState = {
  /** There is no quiz, or it is over. */
  over: 0,
  /** The quiz begins soon. */
  announced: 1,
  /** A question can be answered. */
  asking: 2,
  /** The right answer is out. */
  published: 3,
} as const;
export type QuizState = (typeof QuizState)[keyof typeof QuizState];

/** The row of `chat_share` with which lords tell how they did. */
export const quizShare = 34;
