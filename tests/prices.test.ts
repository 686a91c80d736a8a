/**
 * A price is checked wherever a screen shows one, without a row for it. A new screen needs nothing here but an opening in its
 * module's `openings.ts`; only what breaks a rule on purpose needs a line.
 */
import { expect, test } from 'vitest';
import { allViews } from '#tools/gallery/views.ts';
import { enterAlliance } from './support/alliance.ts';
import { startClient } from './support/client.ts';
import type { Things } from './support/deeds/Fortune.ts';
import { Shopper } from './support/prices/Shopper.ts';
import { wrongPrices } from './support/prices/wrongPrices.ts';

/**
 * Scenes; states that are made up for pictures, so that the server knows nothing of these wounded, armies and queues; and a
 * window that only opens to who has too little.
 */
const leftOut =
  /^(HomeBase|WorldBase|ResLoadingBarView|SpeedUp|TnolySpeedView|HospitalView|ArmyAddSpeed|ItemListUse|LeagueTreasureView\.empty|\w+Enhanced(View)?\b|RecruitBuyTokenView)/;

/** By button and rule: what is right all the same. */
const exceptions = [
  // The price is small, or the lord has just chosen to pay for speed.
  /^Product(ionMain|Shop)View .*refreshBtn .*: asked/,
  /^(Foster|ArmorFoster|FeatherFoster)Material.*: asked/,
  /Finish Now: asked/,
  // The question is about the force that he uses.
  /^RedeemHeroView .*forceBtn .*: asked/,
  // Only the server looks whether he has enough.
  /^Product(ionMain|Shop)View .*refreshBtn .*: short/,
  /^(ShopMain jgList|GodsuitWashView |SendRedPacketToWorld\b).*: short/,
  // He uses up what he has: with less he gets less.
  /(Sweep ×#|Quick Compose|Compose All|Practise All|Take Apart): (short|shown)/,
  /^(HeroLvUpView|ItemUseView|UseAllResourceItemView|MoonCakeActView) .*: (short|shown)/,
  // The seals stand in the window that tells what a promotion brings.
  /^Hero(Detail|Exercise) .* Promote: shown/,
  // After a draw stands what is left for the next one.
  /^RecruitAwardView .* Recruit ×#: shown/,
  // The client hears of its contribution with the alliance's next news.
  /^LeagueShop .*: short/,
];

test('what a screen says it costs is what the lord pays, and exactly enough is enough', async () => {
  const client = await startClient({ account: 'mid' });
  await enterAlliance(client);
  const shopper = new Shopper(client);
  const tried = new Map<string, Things>();
  const wrong: string[] = [];
  for (const opening of allViews()) {
    if (leftOut.test(opening.name)) continue;
    wrong.push(...(await wrongPrices(shopper, opening, tried)));
    if (!shopper.canChoose) continue;
    shopper.count = 3;
    wrong.push(...(await wrongPrices(shopper, opening, tried)));
    shopper.count = 1;
  }
  const paid = [...tried].filter(([, costs]) => Object.keys(costs).length > 0);
  expect(wrong.filter((found) => !exceptions.some((each) => each.test(found)))).toEqual([]);
  // Fewer would mean that prices are no longer found.
  expect(paid.length).toBeGreaterThan(100);
}, 600_000);
