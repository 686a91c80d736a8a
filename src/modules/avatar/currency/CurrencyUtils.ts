import { isReached } from '../profile/config/unlocks.ts';

export const CurrencyUtils = {
  /** Whether the player still lacks what opens something: a kind of condition (`SysOpenKind`), and its level or id. */
  updateLockState: (kind: number, value: number): boolean => !(isReached[kind]?.(value, 0) ?? true),
};
