import { sortedBy } from '#common/records/sortedBy.ts';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { chanceFrom } from '../../core/drops.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { quizNews } from './answer.ts';

interface Visits {
  /** Questions of today. */
  asked: number;
  /** All that he has ever heard. */
  heard: number;
  /** The one that waits: its row, and when it was asked in milliseconds. */
  waiting: { readonly row: number; readonly at: number } | undefined;
  /** What he had `played` when the time for the next one began. */
  since: number;
}

/** Seconds in the game until the first question. */
const firstAfter = 40;
/** Seconds in the game until each further one. */
const nextAfter = 600;
/** Seconds for which a question waits. */
const patience = 300;
const prize: Amount[] = [
  [Resources.coin, 20],
  [Items.stamina10, 1],
];
/** To close a question that is gone already. */
const isClosed = 656;

const neededBy = (lord: Lord) => (lord.of(personalQuiz).asked === 0 ? firstAfter : nextAfter);
/** Whether his VIP level lets him wait half as long. */
const isHalved = ({ record, tables }: Lord) => tables.number('avatar_vip', record.v, 'quizsoon');

/** How it stands with the questions to a lord alone. */
function newsOf(lord: Lord) {
  const { asked, waiting, since } = lord.of(personalQuiz);
  const question = waiting && {
    open: waiting.at,
    tid: waiting.row,
    correct: prize.map(([k, v]) => ({ k, v })),
  };
  const time = { start: 1, onTime: lord.played - since, onlineTime: neededBy(lord), halve: isHalved(lord) };
  return { ...quizNews(lord), ...time, pn: asked, lifeTime: patience, ...question };
}

const mostIn = (lord: Lord) => lord.tables.setting('answer_init', 'maximum');

/** In an order of his own, which goes on where it stopped: none comes again before he has heard all others. */
function nextQuestion(lord: Lord): number {
  const rows = sortedBy(lord.tables.rows('answer_principal'), ({ id }) => chanceFrom(lord.record.id + id)());
  return rows[lord.of(personalQuiz).heard % rows.length]?.id;
}

function leave(lord: Lord): void {
  assign(lord.of(personalQuiz), { waiting: undefined, since: lord.played });
}

/** A scholar comes to the gate with a question for one lord. */
export const personalQuiz: GameModule<Visits> = {
  state: ({ played }) => ({ asked: 0, heard: 0, waiting: undefined, since: played }),

  requests: handlers({
    ANSWER_PRINCIPAL_LOAD_REQ: newsOf,

    ANSWER_PRINCIPAL_OPEN_REQ(lord) {
      const state = lord.of(personalQuiz);
      if (state.waiting) return newsOf(lord);
      const needed = neededBy(lord) / (1 + isHalved(lord));
      if (state.asked >= mostIn(lord)) refuse(Reason.noTriesLeft);
      if (lord.played - state.since < needed - 1) refuse(Reason.tooEarly);
      state.waiting = { row: nextQuestion(lord), at: clock.date() };
      state.asked += 1;
      state.heard += 1;
      return newsOf(lord);
    },

    ANSWER_PRINCIPAL_ANSWER_REQ(lord, { answer }) {
      const { waiting } = lord.of(personalQuiz);
      if (!waiting) refuse(Reason.tooLate);
      if (answer !== 1 && answer !== 2) refuse(Reason.unknown);
      const isRight = Number(lord.tables.row('answer_principal', waiting.row)?.right) === answer;
      leave(lord);
      return { ...newsOf(lord), ic: Number(isRight), ...(isRight && { ob: lord.gain(prize) }) };
    },

    ANSWER_PRINCIPAL_CLOSE_REQ(lord) {
      if (!lord.of(personalQuiz).waiting) refuse(isClosed);
      leave(lord);
      return newsOf(lord);
    },
  }),

  /** The next one may come sooner now. While one waits, its answer tells that. */
  newVipLevel(lord) {
    if (!lord.of(personalQuiz).waiting) lord.push('ANSWER_PRINCIPAL_UPDATE_PUSH', newsOf(lord));
  },

  /** There are new questions today. */
  newDay(lord) {
    const state = lord.of(personalQuiz);
    if (state.asked === 0) return;
    state.asked = 0;
    lord.push('ANSWER_PRINCIPAL_UPDATE_PUSH', newsOf(lord));
  },
};
