import { encryptText } from './xxtea.ts';

/** Half of a character that was cut in two, which `encodeURIComponent` refuses. */
const loneSurrogates = /\p{Surrogate}/gu;

const percentEncode = (text: string): string => encodeURIComponent(text.replace(loneSurrogates, '\ufffd'));

const digits = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

/** Our own, because not every mini-game runtime has `btoa`. */
function base64(bytes: Uint8Array): string {
  let text = '';
  for (let at = 0; at < bytes.length; at += 3) {
    const [first = 0, second = 0, third = 0] = bytes.subarray(at, at + 3);
    const group = (first << 16) | (second << 8) | third;
    for (const shift of [18, 12, 6, 0]) text += digits.charAt((group >> shift) & 63);
  }
  const missing = (3 - (bytes.length % 3)) % 3;
  return text.slice(0, text.length - missing) + '='.repeat(missing);
}

/** Pairs joined by "&". Names are written as they are. */
export const formBody = (fields: Readonly<Record<string, unknown>>): string =>
  Object.entries(fields)
    .map(([name, value]) => `${name}=${percentEncode(String(value))}`)
    .join('&');

/**
 * The one field in which the account server takes the parameters of a request, enciphered under the key that it shares
 * with the client. `formBody` makes the request's body of it.
 */
export function encryptedFields(parameters: Readonly<Record<string, unknown>>, key: string): { readonly p: string } {
  const bytes = encryptText(formBody(parameters), key);
  return { p: bytes ? base64(bytes) : '' };
}
