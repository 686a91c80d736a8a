import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { treasure } from '#server/modules/league/treasure.ts';
import { enterAlliance } from '#tests/support/alliance.ts';
import { at, view } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';

const { coin, contribution } = Resources;
const shop = view(ViewConst.LeagueShop);
const digs = view(ViewConst.LeagueTreasureView);

testDeeds(
  'mid',
  [
    [shop, 'list/3/buyBtn', { [contribution]: 20 }, 'LEAGUE_SHOP_BUY_REQ', { id: 104, type: 1 }],
    [at(treasure, { freeRefreshes: 1 }, digs), 'refreshBtn', {}, 'TREASURE_REFRESH_REQ', { type: 0 }],
    [
      at(treasure, { freeRefreshes: 0, paidRefreshes: 0 }, digs),
      'refreshBtn',
      { [coin]: 10 },
      'TREASURE_REFRESH_REQ',
      { type: 1 },
    ],
    [
      at(treasure, { freeRefreshes: 0, paidRefreshes: 2 }, digs),
      'refreshBtn',
      { [coin]: 30 },
      'TREASURE_REFRESH_REQ',
      { type: 1 },
    ],
  ],
  enterAlliance,
);
