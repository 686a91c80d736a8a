import { expect, test } from 'vitest';
import { encryptedFields, formBody } from './form.ts';
import { decryptText, encryptText } from './xxtea.ts';

const hex = (bytes: Uint8Array | undefined) => bytes && Buffer.from(bytes).toString('hex');
const long = '{"name":"曹操","lv":30}';

// Worked out with the published reference code.
test.each([
  ['{}', '', '7301dc7ca3510499'],
  ['{}', 'abc', 'a88916581d9eec58'],
  [long, '0123456789abcdefXYZ', 'f7255513cc0ddbfdb50dc41a7db695df7828c72d3ab10653c6d5b81fe8b2caff'],
  ['city=x%20y', 'abcdefghijklmnopqrstuvw', '4b594286df2be96e129f12055e70e0aa'],
])('%s under "%s"', (text, key, expected) => {
  const bytes = encryptText(text, key);
  expect(hex(bytes)).toBe(expected);
  expect(decryptText(bytes as Uint8Array, key)).toBe(text);
});

test('nothing comes of nothing, nor of a length that cannot be true', () => {
  expect(encryptText('', 'key')).toBeUndefined();
  expect(decryptText(new Uint8Array(), 'key')).toBeUndefined();
  expect(decryptText(encryptText(long, 'one') as Uint8Array, 'other')).toBeUndefined();
  // A block of one word stays as it is: here a length of 5 in 4 bytes.
  expect(decryptText(new Uint8Array([5, 0, 0, 0]), '')).toBeUndefined();
});

test('parameters become one enciphered field', () => {
  expect(formBody({ lv: 1, sign: '&', city: 'x y', name: "曹(1)'\ud800" })).toBe(
    "lv=1&sign=%26&city=x%20y&name=%E6%9B%B9(1)'%EF%BF%BD",
  );
  for (const name of ['a', 'ab', 'abc']) {
    const fields = encryptedFields({ name, city: 'x y' }, 'abcdefghijklmnopqrstuvw');
    const sent = new URLSearchParams(formBody(fields)).get('p') as string;
    expect(decryptText(Buffer.from(sent, 'base64'), 'abcdefghijklmnopqrstuvw')).toBe(`name=${name}&city=x%20y`);
    expect(Buffer.from(sent, 'base64').toString('base64')).toBe(sent);
  }
});
