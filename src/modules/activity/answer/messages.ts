import type { Reward } from '#framework/net/Messages.ts';
import type { QuizState } from './AnswerConst.ts';

/** Seconds of the day, both included. */
interface TimeWindow {
  k: number;
  v: number;
}

/** The lord's right and wrong answers. */
interface Counts {
  cn?: number;
  en?: number;
}

/** What the quiz and the questions to the lord alone tell. What is left out is as it was. */
export interface QuizBody extends Counts {
  /** The phase. */
  s?: QuizState;
  /** Seconds until the quiz starts. */
  cd?: number;
  /** Number of the question. */
  qn?: number;
  /** 1: the reward for the last quiz was claimed. */
  gs?: number;
  /** Place in the last quiz; 0 for none. */
  r?: number;
  /** When its chat is open. */
  ct?: TimeWindow[];
  /** The server's clock in seconds, of which only the time of day counts. */
  now?: number;

  // Of the questions to the lord alone:
  /** When the one that waits was asked, in milliseconds of the server's clock. */
  open?: number;
  /** 1: the time in the game counts from now on. */
  start?: number;
  /** Seconds in the game before that. */
  onTime?: number;
  /** Seconds in the game that it takes until there is a question. */
  onlineTime?: number;
  /** 1: it takes half of them. */
  halve?: number;
  /** Seconds for which a question waits. */
  lifeTime?: number;
  /** Questions so far. */
  pn?: number;
  /** Row of `answer_principal`. */
  tid?: number;
  /** What a right answer brings. */
  correct?: Reward[];
  /** 0: the last answer was wrong. */
  ic?: number;
  /** What the lord has just got. */
  ob?: Reward[];
}

/** The quiz at this moment. */
export interface QuizRoom extends Counts {
  /** The phase, and the number of the question. */
  s?: QuizState;
  qn?: number;
  /** Row of `answer_question`. */
  qi?: number;
  /** The lord's answer to the question; 0: none yet. */
  ma?: number;
  /** The right one. */
  ra?: number;
  /** Seconds that are left of the phase. */
  rcd?: number;
  /** As in `QuizBody`. */
  gs?: number;
  ct?: TimeWindow[];
  now?: number;
}

export interface QuizEnd extends Counts {
  /** The phase. */
  s?: QuizState;
  rcd?: number;
  /** The place; 0 for none. */
  r?: number;
  /** The score. */
  inte?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    ANSWER_PUSH: QuizBody;
    ANSWER_QUESTION_PUSH: Pick<QuizRoom, 's' | 'qn' | 'qi' | 'rcd'>;
    ANSWER_PUBLISH_PUSH: Pick<QuizRoom, 's' | 'rcd' | 'ra'> & { ob?: Reward[] };
    ANSWER_END_PUSH: QuizEnd;
    ANSWER_LOAD_REQ: Empty;
    ANSWER_LOAD_RES: QuizBody;
    ANSWER_ANSWER_REQ: { answer: number };
    ANSWER_ANSWER_RES: Empty;
    ANSWER_GET_RANKAWARD_REQ: Empty;
    ANSWER_GET_RANKAWARD_RES: Pick<QuizBody, 'gs' | 'ob'>;
    ANSWER_ENTER_ROOM_REQ: Empty;
    ANSWER_ENTER_ROOM_RES: QuizRoom;
    ANSWER_PRINCIPAL_LOAD_REQ: Empty;
    ANSWER_PRINCIPAL_LOAD_RES: QuizBody;
    ANSWER_PRINCIPAL_OPEN_REQ: Empty;
    ANSWER_PRINCIPAL_OPEN_RES: QuizBody;
    ANSWER_PRINCIPAL_ANSWER_REQ: { answer: number };
    ANSWER_PRINCIPAL_ANSWER_RES: QuizBody;
    ANSWER_PRINCIPAL_CLOSE_REQ: Empty;
    ANSWER_PRINCIPAL_CLOSE_RES: QuizBody;
    ANSWER_PRINCIPAL_UPDATE_PUSH: QuizBody;
  }
}
