const letters = 'abcdefghijklmnopqrstuvwxyz';
const signs = 'abcdefghijkmnpqrstuvwxyz23456789';

const randomOf = (text: string, length: number): string =>
  Array.from({ length }, () => text[Math.floor(Math.random() * text.length)]).join('');

/** A letter, the last eight digits of the time, a letter. */
export const randomAccount = (now = Date.now()): string =>
  randomOf(letters, 1) + String(now).slice(-8) + randomOf(letters, 1);

/** Without signs that look alike: the player may have to write it down. */
export function randomPassword(): string {
  const numbers = crypto.getRandomValues(new Uint8Array(6));
  return [...numbers].map((number) => signs[number % signs.length]).join('');
}
