/*
 * Checks for eight purchases whose price rises each time that nobody pays a price he hasn't agreed
 * to. A delayed answer keeps the old price on the screen while a second question is opened, and
 * the new price arrives before that question is answered. The agreement must then send nothing and
 * lead to a question with another text. At last the questions are switched off, and the test looks
 * at how quick taps are treated.
 */
import { expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { LeagueTreasureTab } from '#framework/ids/LeagueTreasureTab.ts';
import { PackCategory } from '#framework/ids/PackCategory.ts';
import { ShopType } from '#framework/ids/ShopType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LeagueConfig } from '#modules/league/league/LeagueConfig.ts';
import type { LeagueScienceVo } from '#modules/league/league/records/LeagueScienceVo.ts';
import type { RequestName } from '#server/core/GameModule.ts';
import { enterAlliance } from './support/alliance.ts';
import { type Client, startClient } from './support/client.ts';
import { view } from './support/deeds/places.ts';
import { isSecondTapIgnored, partAt } from './support/taps.ts';

const { CommonAlert } = ViewConst;

const openScience = () =>
  App.ViewManager.open(ViewConst.LeagueTechnologyDetail, LeagueConfig.getLeagueScienceById(401) as LeagueScienceVo);

/** Taps until there is a question about a price: the first ones may be free. */
async function ask(client: Client, button: string): Promise<string> {
  // A free tap opens no question and sends its request at once, so up to five are tried. If there
  // is still none, the access to checkBox fails.
  for (let tries = 0; tries < 5 && !App.ViewManager.isOpen(CommonAlert); tries++) {
    await client.tap(partAt(button));
    await client.wait(1000);
  }
  // He wants to be asked also the next time.
  client.find('checkBox').selected = false;
  return client.find('contentLb').text;
}

/** Each costs more than the one before. */
test.each<readonly [RequestName, open: () => unknown, button: string]>([
  ['EQUIP_DILATATION_CAPACITY_REQ', view(ViewConst.PackMainView, PackCategory.EQUIP), 'expandBtn'],
  ['ARMOR_UPCAPACITY_REQ', view(ViewConst.ArmorBuildView, ViewConst.ArmorDepotView), 'expandBtn'],
  ['GODSUIT_CAPACIYT_REQ', view(ViewConst.GodsuitMainView, ViewConst.GodsuitPackView), 'expandBtn'],
  ['FEATHER_BUY_REQ', view(ViewConst.FeatherMain, ViewConst.FeatherBuy), 'high'],
  ['SHOP_TIME_REFRESH_REQ', view(ViewConst.ShopMain, ShopType.TIMELIMIT), 'refreshBtn'],
  ['TREASURE_REFRESH_REQ', view(ViewConst.LeagueTreasureView, LeagueTreasureTab.lists), 'refreshBtn'],
  ['TREASURE_DIG_REQ', view(ViewConst.LeagueTreasureView, LeagueTreasureTab.lists), 'list/0/actionBtn'],
  ['LEAGUE_SCIENCE_DONATE_REQ', openScience, 'goldBtn'],
])(
  'who agrees to a price that has risen meanwhile is asked again, and who wants no questions taps twice for nothing: %s',
  async (name, open, button) => {
    const client = await startClient({ account: 'rich' });
    // Counts anew at each call. The count to compare with is taken only after the second ask, as
    // its taps may send something too.
    const sent = () => client.server.requests(name).length;
    await enterAlliance(client);
    open();
    await client.wait(500);
    await ask(client, button);
    // Has to be set before okBtn, whose request is the one to be held back.
    client.server.fault('delay', name, 3000);
    await client.tap('okBtn');
    await client.wait(500);
    // Of treasures the next one: each can be dug once.
    const [agreed, before] = [await ask(client, button.replace('/0/', '/1/')), sent()];
    // The second question is read about 1500 ms after the first okBtn, 500 here and 1000 in ask,
    // so before the delayed answer. These 3000 ms lead past it.
    await client.wait(3000);
    await client.tap('okBtn');
    // The old agreement has sent nothing, and a question is open again.
    expect([sent(), App.ViewManager.isOpen(CommonAlert)]).toEqual([before, true]);
    expect(client.find('contentLb').text).not.toBe(agreed);

    // From now on he wants no questions.
    client.find('checkBox').selected = true;
    await client.tap('okBtn');
    await client.wait(1000);
    await client.tap(partAt(button.replace('/0/', '/2/')));
    await client.wait(100);
    // One request comes from the agreement to the new price, the other from the last tap, which no
    // question holds back any more.
    expect([sent(), isSecondTapIgnored()]).toEqual([before + 2, true]);
  },
);
