import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { type RankAward, StringUtils } from '#common/text/StringUtils.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

/** A question to the lord alone has two answers, one of the quiz three. */
interface PrincipalRow {
  readonly question: string;
  readonly answera: string;
  readonly answerb: string;
}
export interface QuestionRow extends PrincipalRow {
  readonly answerc: string;
}

/** The tables of the quiz. */
export const AnswerConfig = {
  init: {} as Settings<'answer_init'>,
  question: {} as Rows<QuestionRow>,
  principal: {} as Rows<PrincipalRow>,
  /** What the places in the quiz bring. */
  answerRankAwards: [] as readonly RankAward[],

  initConfig(tables: Tables): void {
    AnswerConfig.init = settingsOf(tables, 'answer_init');
    AnswerConfig.question = rowsOf(tables, 'answer_question');
    AnswerConfig.principal = rowsOf(tables, 'answer_principal');
    AnswerConfig.answerRankAwards = StringUtils.initAwards(String(AnswerConfig.getInitValue('obtain') ?? ''));
  },

  getInitValue: (name: Setting<'answer_init'>): string | number | undefined => AnswerConfig.init[name]?.value,
  getQuestionConf: (id = 0): QuestionRow | undefined => AnswerConfig.question[id],
  getPrincipalConf: (id = 0): PrincipalRow | undefined => AnswerConfig.principal[id],

  /** What a place brings; nothing for one behind all ranges. */
  getRewards: (rank = 0): RankAward['items'] =>
    AnswerConfig.answerRankAwards.find(({ rank1, rank2 = rank1 }) => rank1 <= rank && rank <= rank2)?.items ?? [],
};
