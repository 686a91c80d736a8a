import { expect, test } from 'vitest';
import type { MessageBody } from '#framework/net/Messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { talents } from '../modules/avatar/talents.ts';
import type { RequestName } from './GameModule.ts';

const callToArms = 1041;
const { stamina, order, soulPearl } = Resources;
type Deed = { [Name in RequestName]: readonly [name: Name, body: MessageBody<Name>, of: number, limit: number] };

test.each<Deed[RequestName]>([
  ['AVATAR_ENERGYBUY_REQ', { times: 1 }, stamina, 1000],
  ['AVATAR_SHAS_BUY_REQ', { times: 1 }, order, 300],
  ['BUILD_BUYSOUL_REQ', { times: 1 }, soulPearl, 300],
  ['ITEM_BACKPACK_USE_REQ', { useItem: `${Items.stamina50}:1;`, type: 1 }, stamina, 1000],
  ['ITEM_BACKPACK_USE_REQ', { useItem: `${Items.orders5}:1;`, type: 1 }, order, 300],
  ['SOCIAL_GIFT_OBTAIN_REQ', { tid: -1 }, stamina, 1000],
  ['CHICKENDINNER_EAT_REQ', {}, stamina, 1000],
  ['AVATAR_TALENT_USE_REQ', { tid: callToArms }, order, 300],
])('what %s %j brings beyond the limit is lost, and nothing else', async (name, body, of, limit) => {
  const player = await Player.enter(server, 'rich');
  const { lord } = server;
  lord.items.set(Items.stamina50, 5);
  lord.items.set(Items.orders5, 5);
  lord.of(talents).pages[0]?.learned.set(callToArms, 1);
  // A letter and a new level bring all that they promise.
  lord.gain([[of, limit - 1 - lord.count(of)]]);
  expect(player.ask(name, body as never).state).toBe(200);
  const after = lord.count(of);
  lord.gain([[of, 50]]);
  player.ask('ITEM_BACKPACK_USE_REQ', { useItem: `${of === order ? Items.orders5 : Items.stamina50}:1;`, type: 1 });
  expect([after, lord.count(of)]).toEqual([limit, limit + 50]);
});
