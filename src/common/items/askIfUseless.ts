import { askFirst } from '../alerts/askFirst.ts';

type Doubt = (id: number) => string | undefined;
const doubts: Doubt[] = [];

/** A module that knows when an item would bring the player nothing says what he is asked before he uses or buys it. */
export const addDoubt = (doubt: Doubt): void => void doubts.push(doubt);

/** Asks first if an item would bring nothing now. */
export function askIfUseless(id: number, use: () => unknown): void {
  const question = doubts.map((doubt) => doubt(id)).find(Boolean);
  if (question) askFirst(question, use);
  else use();
}
