/**
 * Limits and free tries are checked wherever a screen has a button for them, without a row for each: the server itself tells
 * where they end. Only what breaks a rule on purpose needs a line.
 */
import { expect, test } from 'vitest';
import { allViews } from '#tools/gallery/views.ts';
import { enterAlliance } from './support/alliance.ts';
import { startClient } from './support/client.ts';
import { type Answer, Answers } from './support/limits/Answers.ts';
import { isHonest, wrongLimits } from './support/limits/wrongLimits.ts';
import { Shopper } from './support/prices/Shopper.ts';

/** Scenes, and a tool for developers. */
const leftOut = /^(HomeBase|WorldBase|ResLoadingBarView|Fight\.)/;

/** By button and rule: what is right all the same. */
const exceptions = [
  // Only who has not done it yet is led there, or who has the level or the things for it.
  /^(WxhpMainView|MissionRenameView|SignNameView|UseAllResourceItemView) .*: refused/,
  // His city has no such hall yet, and the event of the fund does not run.
  /^(Feather(Main|BuySelect|Buy)|GrowFundRewardView) .*: refused/,
  // He first chooses what shall vanish.
  /^EliminateGame(Main)?View .* Play: free: nothing/,
  // Beside it, the price changes or the time begins.
  /^(Feather(Main|Buy) .* Draw|TalentListView .* Use): same/,
  // A tap tells why it goes no more, or leads to what helps.
  /^(Buy(Vit|Order)View|BuyArenaChallengeTime|PrewarDrillBuyView|CollectPointSel) .*: same/,
  /^(PackMainView|ArmorDepotView|ArmorBuildView) .* More Room: same/,
  // The sweep has halted where he first chooses a bonus.
  /^BloodWar(Main|Big) .* Sweep: refused/,
  // The server tells that no more devices fit into the yard.
  /^DevicesComposeView .* Compose: (refused|same)/,
  // The server tells that no army is out, or that nobody is wounded.
  /^TalentListView .* Use: refused/,
  /^(CampNew .* Train|WarOrderLvUpView .* Buy): same/,
];

test.each(['mid', 'poor', 'rich'])(
  'a button that a %s lord can tap is never refused, not even the last time, and "Free" stands there as long as it is',
  async (account) => {
    const client = await startClient({ account });
    await enterAlliance(client);
    const shopper = new Shopper(client, true);
    const answers = new Answers(client.server.lord);
    const tried = new Map<string, Answer | undefined>();
    const wrong: string[] = [];
    for (const opening of allViews())
      if (isHonest(opening) && !leftOut.test(opening.name))
        wrong.push(...(await wrongLimits(client, shopper, answers, opening, tried)));
    expect(wrong.filter((found) => !exceptions.some((each) => each.test(found)))).toEqual([]);
    // Fewer would mean that buttons are no longer found.
    expect([...tried.values()].filter(Boolean).length).toBeGreaterThan(80);
  },
  600_000,
);
