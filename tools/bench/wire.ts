import { unzlibSync } from 'fflate';
import { utf8 } from '#engine/net/utf8.ts';
import { App } from '#framework/App.ts';
import { ByteArrayMsgByJson } from '#framework/net/ByteArrayMsgByJson.ts';
import { encodeBody, encodeFrame } from '#framework/net/frame.ts';
import { SocketConst } from '#framework/net/SocketConst.ts';
import type { Measure } from './kit/Figure.ts';

const { FLATER, XXTE } = SocketConst;
const key = '0123456789abcdef lord';

/** What a server sends in some minutes: mostly short pushes, some lists, now and then a whole load. */
function messages(): { id: number; body: unknown }[] {
  const hero = (id: number) => ({
    id,
    lv: id % 80,
    star: id % 6,
    name: `曹操${id}`,
    skills: [id, id + 1, id + 2],
    hp: id * 17.5,
  });
  return Array.from({ length: 1500 }, (_, at) => {
    const rows = at % 100 === 0 ? 300 : at % 10 === 0 ? 30 : 2;
    return {
      id: -5000 - (at % 200),
      body: { t: 1_750_000_000_000 + at, list: Array.from({ length: rows }, (_, row) => hero(at + row)) },
    };
  });
}

/** How long each piece of work takes as a multiple of the first: the median of many rounds. */
function ratios(...works: (() => void)[]): number[] {
  const rounds = Array.from({ length: 31 }, () => {
    const times = works.map((work) => {
      const start = performance.now();
      work();
      return performance.now() - start;
    });
    return times.map((time) => time / times[0]);
  });
  return works.map((_, at) => rounds.map((round) => round[at]).sort((a, b) => a - b)[15]);
}

/** Reading and dispatching frames, as a multiple of inflating their bodies and parsing them, which is the least one can do. */
export const measure: Measure = () => {
  App.ProxyUserKey = key;
  const sent = messages();
  let heard = 0;
  for (const id of new Set(sent.map((message) => message.id))) {
    App.MessageCenter.addListener(String(id), () => heard++, undefined);
  }
  const codec = new ByteArrayMsgByJson(() => App.ProxyUserKey);
  const frames = (encoding: number) => sent.map(({ id, body }) => encodeFrame(id, body, encoding, key, 200));
  const receive = (received: Uint8Array[]) => () => {
    for (const frame of received) codec.receive(frame);
  };
  const bodies = sent.map(({ body }) => encodeBody(JSON.stringify(body), FLATER, key));
  const out = new Uint8Array(1 << 18);
  const inflateAndParse = () => {
    for (const body of bodies) JSON.parse(utf8.decode(unzlibSync(body, { out })));
  };
  const [, compressed, enciphered] = ratios(inflateAndParse, receive(frames(FLATER)), receive(frames(XXTE)));
  if (heard !== 2 * 31 * sent.length) throw new Error(`Only ${heard} messages were heard`);
  return [
    { what: 'reading messages, by inflating and parsing', value: compressed, unit: 'times', aim: 1.2 },
    { what: 'reading enciphered messages, by the same', value: enciphered, unit: 'times', aim: 1.2 },
  ];
};
