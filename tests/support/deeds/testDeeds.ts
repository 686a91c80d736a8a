import { beforeAll, describe, expect, test } from 'vitest';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatCount } from '#common/text/numbers.ts';
import { parseMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { phases } from '#server/modules/activity/phases.ts';
import { runs } from '#server/modules/activity/runs.ts';
import { type Client, startClient } from '../client.ts';
import { carryOut, type Deed, type Question } from './carryOut.ts';
import { Fortune, type Things } from './Fortune.ts';

const namesOf = (costs: Things) =>
  Object.entries(costs).map(([id, amount]) => `${formatCount(amount)} ${ItemConfig.getItemName(Number(id))}`);

/** Only gold and coins are worth a question by themselves. */
function questions(costs: Things, asks?: Question | readonly Question[]): unknown[] {
  const price = Resources.coin in costs || Resources.gold in costs ? (namesOf(costs)[0] ?? '') : '';
  return [asks ?? price].flat().flatMap((question) => {
    const words = typeof question === 'number' ? longestPart(App.tr(question)) : question;
    return words ? [expect.stringMatching(new RegExp(words, 'i'))] : [];
  });
}

/** The longest part of a text between its gaps for names and numbers. */
const longestPart = (text: string) =>
  parseMarkup(text)
    .flatMap((run) => run.text.split(/\{\d+\}|[?.]/))
    .reduce((a, b) => (a.length < b.length ? b : a));

function nameOf([, taps, costs, request, body, { when = '' } = {}]: Deed): string {
  const what = body === null ? `${taps} sends no ${request}` : `${request} ${JSON.stringify(body)}`;
  return [what, ...Object.entries(costs).map(([id, count]) => `for ${count} of ${id}`), when].join(' ').trim();
}

/**
 * A test for each row, in which the lord has just the price that he must pay, and one more in which he has one less: then
 * nothing may be sent. One client plays them all; `before` gets it ready.
 *
 *     testDeeds('mid', [
 *       [turnTable, 'oneBtn', {}, 'TURN_TABLE_LOTTERY_REQ', { times: 1 }, { dots: [true, false] }],
 *       [at(turnTable, { had: 1 }), 'oneBtn', { [coin]: 50 }, 'TURN_TABLE_LOTTERY_REQ', { times: 1 }],
 *     ]);
 */
export function testDeeds(account: string, deeds: readonly Deed[], before?: (client: Client) => unknown): void {
  describe(`a ${account} lord`, () => {
    let client: Client;
    let home: Fortune;
    beforeAll(async () => {
      client = await startClient({ account });
      const { lord } = client.server;
      // Events change prices; and alone, an event is the only reason for a dot on its hub.
      for (const event of lord.of(runs).keys()) phases.remove(lord, event);
      await before?.(client);
      home = new Fortune(lord);
    });

    for (const deed of deeds) {
      const [, , costs, , body, { asks, isUnchecked, says = '', leads, dots = [] } = {}] = deed;
      test(nameOf(deed), async () => {
        const { look, dots: ways, ...outcome } = await carryOut(client, home, deed);
        expect(outcome).toEqual({
          asked: questions(costs, asks),
          costs,
          sent: body === null ? [] : [body],
          said: expect.stringContaining(says),
          led: leads,
        });
        const { price, isGrey = false } = look;
        // What only the server checks may be tapped without the means.
        const isGranted = body && !(isUnchecked && Object.keys(costs).length === 0);
        if (isGranted) expect(isGrey, 'the button is grey').toBe(false);
        if (price && body) expect(price).toMatchObject({ amount: formatCount(Object.values(costs)[0] ?? 0) });
        expect(price?.lacking ?? false).toBe(false);
        // Another reason may keep the first parts of a way marked.
        expect(ways.map((way) => way.every(Boolean))).toEqual(dots);
        expect(client.logged).toEqual([]);
      });
      if (body === null || isUnchecked || Object.keys(costs).length === 0) continue;
      test(`${nameOf(deed)}: not with one less`, async () => {
        const { costs: spent, sent, look } = await carryOut(client, home, deed, 1);
        expect([spent, sent, look.price?.lacking ?? true]).toEqual([{}, [], true]);
      });
    }
  });
}
