import { decryptText, encryptBytes, encryptText } from '#engine/net/xxtea.ts';
import { BaseClass } from '../kit/BaseClass.ts';

/** The cipher of the wire. Each operation gives nothing for an empty input. */
export class XxteaUtils extends BaseClass {
  encryptStrToByte = encryptText;
  /** Deciphers bytes; nothing also when the key was another one and that can be seen. */
  decryptByte = decryptText;
  encryptByteToByte = encryptBytes;
}
