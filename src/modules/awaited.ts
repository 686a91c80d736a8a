/**
 * What modules call of classes that do not exist yet: `awaited.AnswerConfig?.getInitValue('time')`. Only tests ever put something in.
 * When such a class exists, import it and take its line away; `borders.test.ts` says so when its module is registered.
 */
export interface AwaitedClasses {
  CrosslegCofnig: { getInitValue(key: string): string | undefined };
  AnswerConfig: { getInitValue(key: string): string | number | undefined };
}

export const awaited: Partial<AwaitedClasses> = {};
