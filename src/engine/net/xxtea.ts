import { assign } from '../assign.ts';
import { utf8 } from './utf8.ts';

/**
 * The block cipher XXTEA (Corrected Block TEA) on 32-bit words, as the game server and the account server use it: bytes
 * are packed into little-endian words, a last word tells how many bytes there were, and the key is the first 16 UTF-8
 * bytes of a text, filled up with zeros.
 */

const DELTA = 0x9e3779b9;

/** Little-endian, like every machine that runs a browser. */
const wordsOf = (bytes: Uint8Array<ArrayBuffer>) => new Int32Array(bytes.buffer, 0, bytes.length >> 2);

function padded(bytes: Uint8Array, words: number): Uint8Array<ArrayBuffer> {
  const block = new Uint8Array(words * 4);
  block.set(bytes);
  return block;
}

const keyWords = (key: Uint8Array) => wordsOf(padded(key.subarray(0, 16), 4));

/** One key serves for thousands of messages. */
const latest = { text: '', words: new Int32Array(4) };

function textKey(text: string): Int32Array {
  if (text !== latest.text) assign(latest, { text, words: keyWords(utf8.encode(text)) });
  return latest.words;
}

/** None is ever asked for beyond the end. */
const wordAt = (words: Int32Array, at: number): number => words[at] ?? 0;

const cycles = (words: number): number => 6 + Math.floor(52 / words);

/** `y` and `z` are the words after and before the one that is changed; `at` is its place, mixed with the cycle's sum. */
const mix = (y: number, z: number, sum: number, key: Int32Array, at: number): number =>
  ((((z >>> 5) ^ (y << 2)) + ((y >>> 3) ^ (z << 4))) ^ ((sum ^ y) + (wordAt(key, at & 3) ^ z))) | 0;

function encipher(block: Int32Array, key: Int32Array): void {
  const last = block.length - 1;
  if (last < 1) return;
  let sum = 0;
  let z = wordAt(block, last);
  for (let left = cycles(block.length); left > 0; left--) {
    sum = (sum + DELTA) | 0;
    const e = sum >>> 2;
    for (let p = 0; p < last; p++)
      z = block[p] = (wordAt(block, p) + mix(wordAt(block, p + 1), z, sum, key, p ^ e)) | 0;
    z = block[last] = (wordAt(block, last) + mix(wordAt(block, 0), z, sum, key, last ^ e)) | 0;
  }
}

function decipher(block: Int32Array, key: Int32Array): void {
  const last = block.length - 1;
  if (last < 1) return;
  let sum = Math.imul(cycles(block.length), DELTA);
  let y = wordAt(block, 0);
  for (let left = cycles(block.length); left > 0; left--) {
    const e = sum >>> 2;
    for (let p = last; p > 0; p--)
      y = block[p] = (wordAt(block, p) - mix(y, wordAt(block, p - 1), sum, key, p ^ e)) | 0;
    y = block[0] = (wordAt(block, 0) - mix(y, wordAt(block, last), sum, key, e)) | 0;
    sum = (sum - DELTA) | 0;
  }
}

/** Nothing for no bytes; otherwise a whole number of words, one more than the bytes need. */
function encrypt(bytes: Uint8Array, key: Int32Array): Uint8Array<ArrayBuffer> | undefined {
  if (bytes.length === 0) return undefined;
  const block = padded(bytes, Math.ceil(bytes.length / 4) + 1);
  const words = wordsOf(block);
  words[words.length - 1] = bytes.length;
  encipher(words, key);
  return block;
}

export const encryptBytes = (bytes: Uint8Array, key: Uint8Array): Uint8Array<ArrayBuffer> | undefined =>
  encrypt(bytes, keyWords(key));

export const encryptText = (text: string, key: string): Uint8Array<ArrayBuffer> | undefined =>
  encrypt(utf8.encode(text), textKey(key));

/** Nothing for no bytes, and when the deciphered length cannot be true: then the key was another one. */
export function decryptText(bytes: Uint8Array, key: string): string | undefined {
  if (bytes.length === 0) return undefined;
  const block = padded(bytes, Math.ceil(bytes.length / 4));
  const words = wordsOf(block);
  decipher(words, textKey(key));
  const length = wordAt(words, words.length - 1) >>> 0;
  return length > block.length ? undefined : utf8.decode(block.subarray(0, length));
}
