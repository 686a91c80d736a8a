/**
 * A price is checked wherever a screen shows one, without a row for it. A new screen needs nothing here but an opening in its
 * module's `openings.ts`; only what breaks a rule on purpose needs a line.
 */
import { expect, test } from 'vitest';
import { allViews } from '#tools/gallery/views.ts';
import { enterAlliance } from './support/alliance.ts';
import { startClient } from './support/client.ts';
import { Shopper } from './support/prices/Shopper.ts';
import { wrongPrices } from './support/prices/wrongPrices.ts';

/** Scenes, and states that are made up for pictures: of these wounded, armies, queues and chosen materials the server knows nothing. */
const leftOut =
  /^(HomeBase|WorldBase|ResLoadingBarView|SpeedUp|TnolySpeedView|HospitalView|ArmyAddSpeed|ItemListUse|LeagueTreasureView\.empty|\w+Enhanced(View)?\b)/;

/** By button and rule: what is right all the same. */
const exceptions = [
  // The price is small, or the lord has just chosen to pay for speed.
  /^(ProductionMainView|ProductShopView) .*refreshBtn .*: asked/,
  /^(Foster|ArmorFoster|FeatherFoster)Material.*: asked/,
  /Finish Now: asked/,
  // The question is about the force that he uses.
  /^RedeemHeroView .*forceBtn .*: asked/,
  // Only the server looks whether he has enough.
  /^(ProductionMainView|ProductShopView) .*refreshBtn .*: short/,
  /^(ShopMain jgList|GodsuitWashView ).*: short/,
  // With less he gets less.
  /^SweepPost .*sweepTenBtn .*: short/,
  /Quick Compose: short/,
  // The client hears of its contribution with the alliance's next news.
  /^LeagueShop .*: short/,
];

test('what a screen says it costs is what the lord pays, and exactly enough is enough', async () => {
  const wrong: string[] = [];
  const known = new Set<string>();
  for (const account of ['mid', 'rich']) {
    const client = await startClient({ account });
    await enterAlliance(client);
    const shopper = new Shopper(client);
    for (const opening of allViews())
      if (!leftOut.test(opening.name)) wrong.push(...(await wrongPrices(shopper, opening, known)));
  }
  expect(wrong.filter((found) => !exceptions.some((each) => each.test(found)))).toEqual([]);
  // Fewer would mean that prices are no longer found.
  expect(known.size).toBeGreaterThan(90);
}, 600_000);
