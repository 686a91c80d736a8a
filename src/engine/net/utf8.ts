const encoder = new TextEncoder();
/** Without `ignoreBOM` a text that begins with U+FEFF would come back shorter. */
const decoder = new TextDecoder('utf-8', { ignoreBOM: true });

export const utf8 = {
  encode: (text: string): Uint8Array<ArrayBuffer> => encoder.encode(text),
  decode: (bytes: Uint8Array): string => decoder.decode(bytes),
};
