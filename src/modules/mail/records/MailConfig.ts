import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';

/** A row of `mail_report`. */
export interface ReportRow {
  readonly title: string;
  readonly content: string;
  readonly icon: string;
}

/** A row of `mail_system`; those of `mail_activity` have no icon. */
interface LetterRow extends ReportRow {
  readonly sendname: string;
}

/** Reports that can be saved; seconds for which a report is kept; letters of the title and the content of an alliance's mail. */
type Setting = 'keepNum' | 'mailTime' | 'titleMaxNum' | 'contentMaxNum';

/** What mails and reports say. */
export const MailConfig = {
  init: {} as Settings<'mail_init'>,
  system: {} as Rows<LetterRow>,
  report: {} as Rows<ReportRow>,
  activity: {} as Rows<Omit<LetterRow, 'icon'>>,
  /** Who signs the mails of the game's operators. */
  sendName: '',

  initConfig(tables: Tables): void {
    MailConfig.init = settingsOf(tables, 'mail_init');
    MailConfig.system = rowsOf(tables, 'mail_system');
    MailConfig.report = rowsOf(tables, 'mail_report');
    MailConfig.activity = rowsOf(tables, 'mail_activity');
    MailConfig.sendName = String(settingsOf(tables, 'chat_init').sendName?.value ?? '');
  },

  getInitValue: (key: Setting): number => Number(MailConfig.init[key]?.value ?? 0),
  getSysMail: (id: number): LetterRow | undefined => MailConfig.system[id],
  getReportData: (id: number): ReportRow | undefined => MailConfig.report[id],
  getActivity: (id: number): Omit<LetterRow, 'icon'> | undefined => MailConfig.activity[id],
};
