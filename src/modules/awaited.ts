import type { Part } from '#engine/display/Part.ts';
import type { FightVo } from './mail/mail/records/FightVo.ts';
import type { ReportMsg } from './mail/mail/records/ReportMsg.ts';

/**
 * What modules call of classes that do not exist yet: `awaited.AnswerConfig?.getInitValue('time')`. Only tests ever put something in.
 * When such a class exists, import it and take its line away; `borders.test.ts` says so when its module is registered.
 */
export interface AwaitedClasses {
  /** Of the season pass. */
  WarOrderConfig: { getInitValue(key: string): string | number | undefined };
  /** The row of one fight of a team war. */
  TeamwarRpDetailItem: new () => Part & {
    data: { rps: ReportMsg; vo: FightVo | undefined; index: number; fromShare: boolean };
  };
  /** `open` is the lord's level that a chapter needs. */
  TeamwarConfig: { getConfVo(chapter: number): { readonly open: number } | undefined };
  CrosslegCofnig: { getInitValue(key: string): string | undefined };
  AnswerConfig: { getInitValue(key: string): string | number | undefined };
}

export const awaited: Partial<AwaitedClasses> = {};
