import { Unzlib, unzlibSync, zlibSync } from 'fflate';
import { Log } from '#engine/Log.ts';
import { utf8 } from '#engine/net/utf8.ts';
import { decryptText, encryptText } from '#engine/net/xxtea.ts';
import { SocketConst } from './SocketConst.ts';

/**
 * The frames between client and game server, the same in both directions: a header of 15 bytes, big-endian, and a body
 * that is one JSON text in the encoding that the header names.
 */
export interface FrameHead {
  /** Positive: a request. Negative: the response to the request of that number, or a push. */
  readonly protoType: number;
  /** Bytes of the body. */
  readonly len: number;
  readonly pid: number;
  /** Encoding of the body. */
  readonly ver: number;
  readonly state: number;
}

export interface Frame {
  readonly head: FrameHead;
  /** Still encoded; a view into the received bytes. */
  readonly body: Uint8Array;
}

const { MIN_LEN, FLATER, XXTE } = SocketConst;

/** Taken again for every frame: a fresh one would cost as much as the inflating itself. */
const inflated = new Uint8Array(1 << 18);

/** Bytes that a body may have once it is inflated: far more than any real one. */
const largest = 16 << 20;
/** Compressed bytes that can't inflate to much more than a megabyte. */
const portion = 1024;

/** A small frame can hold gigabytes: this gives up before it has taken them. */
function inflateInPortions(bytes: Uint8Array): Uint8Array {
  const parts: Uint8Array[] = [];
  let length = 0;
  const stream = new Unzlib((part) => {
    parts.push(part);
    length += part.length;
  });
  for (let at = 0; at < bytes.length; at += portion) {
    stream.push(bytes.subarray(at, at + portion), at + portion >= bytes.length);
    if (length > largest) throw new Error(`A frame inflates to more than ${largest} bytes`);
  }
  const whole = new Uint8Array(length);
  for (const part of parts.toReversed()) {
    length -= part.length;
    whole.set(part, length);
  }
  return whole;
}

function inflate(bytes: Uint8Array): Uint8Array {
  if (bytes.length > 15 * portion) return inflateInPortions(bytes);
  const result = unzlibSync(bytes, { out: inflated });
  // What does not fit is cut off without a word.
  return result.length < inflated.length ? result : unzlibSync(bytes);
}

export function encodeBody(text: string, encoding: number, key: string): Uint8Array {
  if (encoding === FLATER) return zlibSync(utf8.encode(text));
  if (encoding === XXTE) return encryptText(text, key) ?? new Uint8Array();
  return utf8.encode(text);
}

/** The JSON text. Throws, or gives nonsense that is no JSON, when the bytes are broken or the key is another one. */
export function decodeBody(bytes: Uint8Array, encoding: number, key: string): string {
  if (encoding === FLATER) return utf8.decode(inflate(bytes));
  if (encoding === XXTE) return decryptText(bytes, key) ?? '';
  return utf8.decode(bytes);
}

/** One whole frame. `value` becomes the JSON body. */
export function encodeFrame(
  protoType: number,
  value: unknown,
  encoding: number,
  key: string,
  state = 0,
): Uint8Array<ArrayBuffer> {
  const body = encodeBody(JSON.stringify(value), encoding, key);
  const frame = new Uint8Array(MIN_LEN + body.length);
  const view = new DataView(frame.buffer);
  view.setInt16(0, protoType);
  view.setInt32(2, body.length);
  view.setInt8(10, encoding);
  view.setInt32(11, state);
  frame.set(body, MIN_LEN);
  return frame;
}

/** All whole frames of a message. One that ends before its body does is dropped. */
export function splitFrames(bytes: Uint8Array): Frame[] {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  const frames: Frame[] = [];
  for (let at = 0; at + MIN_LEN <= bytes.length; ) {
    const head: FrameHead = {
      protoType: view.getInt16(at),
      len: view.getInt32(at + 2),
      pid: view.getInt32(at + 6),
      ver: view.getInt8(at + 10),
      state: view.getInt32(at + 11),
    };
    const start = at + MIN_LEN;
    const end = start + head.len;
    if (head.len < 0 || end > bytes.length) {
      Log.trace('A frame is shorter than its header says:', head);
      break;
    }
    frames.push({ head, body: bytes.subarray(start, end) });
    at = end;
  }
  return frames;
}
