import { App } from '#framework/App.ts';
import { TaskMovePushMt } from '../WorldEnums.ts';

type NameOf = (sender: number) => string | undefined;

const names: Partial<Record<TaskMovePushMt, NameOf>> = { [TaskMovePushMt.compensta]: () => App.tr(3876) };

/** For marches that no lord has sent: who sends them also knows what they are called. */
export function addMarchName(kind: TaskMovePushMt, nameOf: NameOf): void {
  names[kind] = nameOf;
}

export const marchNameOf = (kind: TaskMovePushMt | undefined, sender: number): string | undefined =>
  kind && names[kind]?.(sender);
