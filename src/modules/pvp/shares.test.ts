import { expect, test } from 'vitest';
import { openShared } from '#common/shares/shares.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { startClient } from '#tests/support/client.ts';

const [winner, loser] = ['Wenzhao', 'Black Tiger'].map((name) => ({ name, level: 39, icon: 1, wid: 1, vipLv: 4 }));
const won = { win: 1, lose: 0 };

test.each([
  ['arena', { arvo: { rid: 'a', win: 1, type: 0, ot: 1, ainfo: winner, dinfo: loser, af: [], df: [] } }],
  [
    'duel',
    { kbvo: { reportId: 1, win: 1, ot: 1, mvo: { ...winner, ...won }, dvo: { ...loser, ...won }, mf: [], df: [] } },
  ],
])('a report of the %s that is opened in the chat names both who fought', async (_, thing) => {
  const client = await startClient({ account: 'mid' });
  openShared(SharedKind.report, thing);
  await client.wait(300);
  const { text } = client.find('titleLb');
  expect([winner, loser].map(({ name }) => text.includes(name))).toEqual([true, true]);
});
