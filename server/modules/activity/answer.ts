import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { QuizState } from '#modules/activity/answer/AnswerConst.ts';
import type { QuizRoom } from '#modules/activity/answer/messages.ts';
import { ChatMsgType } from '#modules/chat/chat/ChatConst.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { secondsToMidnight } from '../../core/days.ts';
import { chanceFrom, oneOf } from '../../core/drops.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Realm } from '../../core/Realm.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { type Amount, pairs } from '../../core/Tables.ts';
import { post } from '../chat/board.ts';
import { News, newsForAll } from '../chat/news.ts';
import { citizensOf, type Person, perRealm } from '../chat/people.ts';
import { crowdScores, hasCome, placeIn, rankScores } from '../chat/rank.ts';
import { postUnclaimed } from '../mail/unclaimed.ts';

/** Seconds for which a quiz is announced. */
const announced = 60;
/** Seconds in which a question can be answered. */
const asking = 15;
/** Seconds for which its answer is shown. */
const published = 5;
/** Seconds from one quiz to the next. */
const every = 900;
const forRightAnswer: Amount[] = [[Resources.coin, 5]];
/** The chat of the quiz is never closed here. */
const hours = [{ k: 0, v: 86_399 }];

const lines = [
  'Good luck, everybody!',
  'I knew it @smile#',
  'Oh no, the other one @cry#',
  'Easy!',
  'Who was that? @think#',
];

function say(realm: Realm, speaker: Person, line: number, st = clock.date()): void {
  const msg = lines[line % lines.length] ?? '';
  post(realm, speaker, { c: ChatChannel.AnswerChatPd, t: ChatMsgType.PLAYER, msg, st });
}

/** The quiz that runs or comes next. `start`: when its first question is asked, in milliseconds. */
const quizOf = perRealm((realm) => {
  const ago = (minutes: number) => clock.date() - minutes * 60_000;
  for (const [at, speaker] of citizensOf(realm).slice(4, 8).entries()) say(realm, speaker, at, ago(15 - at));
  return {
    number: 1,
    // A served game has one soon after its first lord has come; tests ask for theirs.
    start: clock.date() + 1000 * (realm.sells ? announced : every),
    /** Phases to which a citizen has said something. */
    said: 0,
    /** What was won in the one before it is being posted, by the places there. */
    isEnding: false,
  };
});

interface Result {
  right: number;
  wrong: number;
  score: number;
}

interface Contestant {
  /** Right answers in all quizzes before this one. */
  rightBefore: number;
  /** By question, with the score of each, and whether he has been paid for it. */
  answers: Map<number, { readonly answer: number; readonly score: number; isPaid?: boolean }>;
  last: Result;
  isClaimed: boolean;
  /** His next push. Another one has taken its place if it is no longer this. */
  plan: object;
}

// ---- the timetable ----

const countOf = (realm: Realm) => realm.tables.setting('answer_init', 'maxNum');
const lengthOf = (realm: Realm) => 1000 * countOf(realm) * (asking + published);

/** The quiz of now. One that has ended makes room for the next. */
function current(realm: Realm, now = clock.date()) {
  const quiz = quizOf(realm);
  const over = now - quiz.start - lengthOf(realm);
  if (over < 0 || quiz.isEnding) return quiz;
  // Nobody has taken part in those that were held since.
  const missed = Math.floor(over / (1000 * every));
  for (const held of missed > 0 ? [1, missed] : [1]) {
    end(realm);
    assign(quiz, { start: quiz.start + 1000 * every * held, number: quiz.number + held, said: 0 });
  }
  return quiz;
}

/** The results of a quiz take the place of those before: what was won there and not claimed comes by letter. */
function end(realm: Realm): void {
  const quiz = quizOf(realm);
  const moment = Math.floor((quiz.start + lengthOf(realm)) / 1000);
  const lords = [...realm.lords.values()].filter((lord) => hasCome(lord, { end: moment }));
  quiz.isEnding = true;
  for (const lord of lords) lord.asOf(moment, () => postUnclaimed(lord, 'Quiz', { ANSWER_GET_RANKAWARD_REQ: [{}] }));
  quiz.isEnding = false;
  for (const lord of lords) payBefore(lord, countOf(realm) + 1);
  for (const state of lords.map((lord) => lord.of(answer))) {
    const last = sum(state.answers);
    const rightBefore = state.rightBefore + last.right;
    assign(state, { answers: new Map(), last, rightBefore, isClaimed: false });
  }
}

interface Phase {
  /** Number of the quiz. */
  readonly number: number;
  readonly s: QuizState;
  readonly qn: number;
  /** Milliseconds until it changes. */
  readonly left: number;
}

/** How it stands. */
function phaseOf(realm: Realm): Phase {
  const now = clock.date();
  const { start, number } = current(realm, now);
  const passed = now - start;
  if (passed < -1000 * announced) return { number, s: QuizState.over, qn: 0, left: -1000 * announced - passed };
  if (passed < 0) return { number, s: QuizState.announced, qn: 0, left: -passed };
  const round = 1000 * (asking + published);
  const [qn, within] = [Math.floor(passed / round) + 1, passed % round];
  return within < 1000 * asking
    ? { number, s: QuizState.asking, qn, left: 1000 * asking - within }
    : { number, s: QuizState.published, qn, left: round - within };
}

/** All lords get the same questions. With steps of seven each comes once before the first one comes again. */
function questionOf(realm: Realm, qn: number) {
  const rows = realm.tables.rows('answer_question');
  const asked = (current(realm).number - 1) * countOf(realm) + qn;
  const row = rows[(7 * asked) % rows.length];
  return { id: row?.id, right: row?.right };
}

// ---- the lords ----

const sum = (answers: Contestant['answers']): Result => {
  const scores = [...answers.values()].map(({ score }) => score);
  const right = scores.filter((score) => score > 0).length;
  return { right, wrong: scores.length - right, score: scores.reduce((total, score) => total + score, 0) };
};

function contestantOf(lord: Lord): Contestant {
  current(lord.realm);
  return lord.of(answer);
}

/** The lord's result in the quiz that runs, or else in the last one. */
const resultOf = (lord: Lord): Result => {
  const { answers, last } = contestantOf(lord);
  return phaseOf(lord.realm).s === QuizState.over ? last : sum(answers);
};

/** How many right answers the lord has given. As long as a question is asked nobody learns whether he is right. */
function rightAnswersOf(lord: Lord): number {
  const { answers, rightBefore } = contestantOf(lord);
  const { s, qn } = phaseOf(lord.realm);
  const isOut = (question: number) => question < qn || s === QuizState.published;
  return rightBefore + [...answers].filter(([question, { score }]) => score > 0 && isOut(question)).length;
}

/** What every message about the quiz carries: without them the client would forget its countdown and the answers. */
export function quizNews(lord: Lord) {
  const { s, left } = phaseOf(lord.realm);
  const { right: cn, wrong: en } = resultOf(lord);
  return { ...(s === QuizState.announced && { cd: Math.ceil(left / 1000) }), cn, en };
}

/** Whether the reward is claimed. That of a quiz that is on is not: at its end the client hears nothing of this. */
const claimTold = (lord: Lord) => Number(phaseOf(lord.realm).s === QuizState.over && contestantOf(lord).isClaimed);

rankScores[RankIds.CrossAnswerRank] = (lord) => contestantOf(lord).last.score;
/** Citizens have answered the last quiz, too, with luck of their own. */
crowdScores[RankIds.CrossAnswerRank] = (realm, { id }) => {
  const chance = chanceFrom(id * 100 + current(realm).number);
  return Math.round(countOf(realm) * (30 + 65 * chance()));
};

const placeOf = (lord: Lord): number =>
  contestantOf(lord).last.score > 0 ? placeIn(lord, RankIds.CrossAnswerRank) : 0;

export const answer: GameModule<Contestant> = {
  goals: { quizAnswers: rightAnswersOf },

  loaded(lord) {
    speak(lord.realm);
    planNext(lord);
  },
  settle(lord) {
    current(lord.realm);
    payBefore(lord, phaseOf(lord.realm).qn);
  },
  /** Who has ruled for longer was good in the last quiz, and has not claimed its reward. */
  state: ({ situation }) => ({
    rightBefore: 0,
    answers: new Map(),
    last: { mid: { right: 8, wrong: 2, score: 740 }, rich: { right: 10, wrong: 0, score: 980 } }[
      situation as string
    ] ?? { right: 0, wrong: 0, score: 0 },
    isClaimed: false,
    plan: {},
  }),

  requests: handlers({
    ANSWER_LOAD_REQ(lord) {
      const { s, qn } = phaseOf(lord.realm);
      return {
        ...quizNews(lord),
        s,
        qn,
        gs: claimTold(lord),
        r: placeOf(lord),
        ct: hours,
        now: 86_400 - secondsToMidnight(lord.now),
      };
    },

    ANSWER_ENTER_ROOM_REQ(lord): QuizRoom {
      const { s, qn, left } = phaseOf(lord.realm);
      const { answers } = contestantOf(lord);
      const { id: qi, right } = questionOf(lord.realm, qn);
      const { right: cn, wrong: en } = resultOf(lord);
      const question = qn > 0 && { qn, qi, ma: answers.get(qn)?.answer ?? 0 };
      const isOut = s === QuizState.published && { ra: right };
      const rcd = s === QuizState.over ? 0 : Math.ceil(left / 1000);
      return {
        s,
        rcd,
        cn,
        en,
        gs: claimTold(lord),
        ct: hours,
        now: 86_400 - secondsToMidnight(lord.now),
        ...question,
        ...isOut,
      };
    },

    ANSWER_ANSWER_REQ(lord, { answer: given }) {
      const { s, qn, left } = phaseOf(lord.realm);
      const { answers } = contestantOf(lord);
      if (![1, 2, 3].includes(given)) refuse(Reason.unknown);
      if (s !== QuizState.asking) refuse(Reason.tooLate);
      if (answers.has(qn)) refuse(Reason.alreadyDone);
      const isRight = given === questionOf(lord.realm, qn).right;
      answers.set(qn, { answer: given, score: isRight ? 60 + Math.round((40 * left) / (1000 * asking)) : 0 });
    },

    ANSWER_GET_RANKAWARD_REQ(lord) {
      const state = contestantOf(lord);
      const place = placeOf(lord);
      if (state.isClaimed) refuse(Reason.alreadyClaimed);
      const prize = prizeFor(lord, place) ?? refuse(Reason.notReached);
      state.isClaimed = true;
      return { gs: claimTold(lord), ob: lord.gain(prize) };
    },
  }),
};

function prizeFor({ tables }: Lord, place: number): Amount[] | undefined {
  const tiers = String(tables.row('answer_init', 'obtain')?.value).split('|');
  const tier = tiers.find((each) => {
    const [from = 0, to = from] = (each.split(',')[0] ?? '').split('-').map(Number);
    return place > 0 && from <= place && place <= to;
  });
  return tier ? pairs(tier.split(',')[1] ?? '') : undefined;
}

/** The coins for a right answer, once. */
function payFor(lord: Lord, question: number): Reward[] {
  const given = lord.of(answer).answers.get(question);
  if (!given || given.isPaid || given.score === 0) return [];
  given.isPaid = true;
  return lord.gain(forRightAnswer);
}

/** Who was not connected when an answer was published is paid all the same. */
function payBefore(lord: Lord, question: number): void {
  for (const earlier of lord.of(answer).answers.keys()) if (earlier < question) payFor(lord, earlier);
}

// ---- what is pushed ----

const isSame = (one: Phase, other: Phase) => one.number === other.number && one.s === other.s && one.qn === other.qn;

/** Each change of phase is pushed in its very moment: once, also if the timer comes early, and the next begins meanwhile. */
function planNext(lord: Lord, told = phaseOf(lord.realm)): void {
  const plan = {};
  lord.of(answer).plan = plan;
  const now = phaseOf(lord.realm);
  lord.later(isSame(now, told) ? now.left : 0, () => {
    if (lord.of(answer).plan !== plan) return;
    const next = phaseOf(lord.realm);
    if (!isSame(next, told)) tell(lord, next, next.number !== told.number);
    planNext(lord, next);
  });
}

function tell(lord: Lord, { s, qn, left }: Phase, hasEnded: boolean): void {
  const rcd = Math.ceil(left / 1000);
  const { last } = contestantOf(lord);
  const { id: qi, right: ra } = questionOf(lord.realm, qn);
  speak(lord.realm);
  if (hasEnded) {
    const { right: cn, wrong: en, score: inte } = last;
    lord.push('ANSWER_END_PUSH', { s: QuizState.over, rcd: 0, r: placeOf(lord), cn, en, inte });
  } else if (s === QuizState.announced) lord.push('ANSWER_PUSH', { ...quizNews(lord), s, gs: 0, r: 0 });
  else if (s === QuizState.asking) lord.push('ANSWER_QUESTION_PUSH', { s, qn, qi, rcd });
  else if (s === QuizState.published) {
    const ob = payFor(lord, qn);
    lord.push('ANSWER_PUBLISH_PUSH', { s, rcd, ra, ...(ob.length > 0 && { ob }) });
  }
}

/** In each phase one citizen says something, and all hear when it is about to begin, however many lords take part. */
function speak(realm: Realm): void {
  const { s, qn } = phaseOf(realm);
  const [quiz, phase] = [current(realm), 2 * qn + Number(s === QuizState.published)];
  if (s === QuizState.over || phase < quiz.said) return;
  quiz.said = phase + 1;
  if (s === QuizState.announced) newsForAll(realm, SystemId.quiz, News.quizSoon);
  const chance = chanceFrom(1000 * quiz.number + phase);
  const speaker = oneOf(citizensOf(realm), chance);
  if (speaker) say(realm, speaker, phase);
}

/** A quiz for everybody who plays: its first question comes in so many seconds. */
export function beginQuiz({ realm }: Lord, seconds = 10): void {
  for (const lord of realm.lords.values()) contestantOf(lord);
  assign(quizOf(realm), { start: clock.date() + 1000 * Math.min(seconds, announced), said: 0 });
  for (const lord of realm.lords.values()) {
    lord.of(answer).answers.clear();
    if (!lord.send) continue;
    const phase = phaseOf(lord.realm);
    tell(lord, phase, false);
    planNext(lord, phase);
  }
}
