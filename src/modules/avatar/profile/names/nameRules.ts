import { App } from '#framework/App.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import { IllegalType } from '../IllegalType.ts';

const objections: Readonly<Record<number, number>> = {
  [IllegalType.IllegalCONT]: 10343,
  [IllegalType.NULL]: 10344,
  [IllegalType.SPECIALCHAR]: 10342,
  [IllegalType.REPEAT]: 10341,
};

export const longestName = (): number => Number.parseInt(AvatarConfig.getInitValue('nameMax'), 10);

/** What is said when a name is refused with this state. An unknown one is taken for a name that is too long. */
export const objectionTo = (state: number): string => App.tr(objections[state] ?? 10345, longestName());
