import { beforeAll, describe, expect, test } from 'vitest';
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { balances, protectedPart } from '#server/core/balances.ts';
import { allHeroes } from '#server/modules/hero/heroes.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { Fortune, type Things } from '#tests/support/deeds/Fortune.ts';
import { goHome, reload } from '#tests/support/deeds/places.ts';
import { loadedModel } from '#tests/support/models.ts';
import { partsOf } from '#tests/support/screen.ts';
import { partAt } from '#tests/support/taps.ts';
import { HeroNewCard } from './HeroNewCard.ts';

const [toldStories, souls, practise] = [21, 10179, 10181];

/** Their heroes can do nothing more without things, and the lord has none. */
describe.each<[account: string, hero: number, reasons: [Things, word?: number][]]>([
  ['mid', 20009, [[{ 31009: 3 }, souls], [{ 31401: 1 }], [{ [Resources.silver]: 4000 }, practise]]],
  ['rich', 20037, [[{ 31501: 17 }, practise]]],
])('a hero of a %s lord', (account, id, reasons) => {
  let client: Client;
  let home: Fortune;
  beforeAll(async () => {
    client = await startClient({ account });
    const { lord } = client.server;
    for (const hero of allHeroes(lord)) hero.life = Array.from({ length: toldStories }, (_, at) => at);
    for (const item of lord.items.keys()) lord.items.set(item, 0);
    for (const balance of [...Object.values(balances), ...Object.values(protectedPart)]) lord.record[balance] = 0;
    await reload(client);
    home = new Fortune(lord);
  });

  async function look(things: Things): Promise<[isMarked: boolean | undefined, word: string]> {
    await goHome(client);
    home.restore(things);
    await client.wait(50);
    App.ViewManager.open(ViewConst.HeroMain);
    await client.wait(100);
    const isHis = (part: Part): part is HeroNewCard => part instanceof HeroNewCard && part.data.hero.id === id;
    let card: HeroNewCard | undefined;
    for (let row = 0; !card; row++) card = partsOf(partAt(`heroList/${row}`) as Group).find(isHis);
    const word = card.stateGp.visible ? card.stateLb.text : '';
    return [loadedModel(ControllerConst.Hero).getHeroById(id)?.isShowRed(), word];
  }

  test.each(reasons)('%o alone marks him, and one less does not', async (things, word) => {
    expect(await look(things)).toEqual([true, word ? App.tr(word) : '']);
    for (const [thing, count] of Object.entries(things))
      expect(await look({ ...things, [thing]: count - 1 }), thing).toEqual([false, '']);
  });
});

test('a card leaves out what is closed to the lord', async () => {
  const client = await startClient({ account: 'new' });
  new Fortune(client.server.lord).restore({ 31007: 99 });
  await client.wait(50);
  App.ViewManager.open(ViewConst.HeroMain);
  await client.wait(100);
  const card = partAt('heroList/0/cardList/0') as HeroNewCard;
  expect([card.data.hero.isCanActiveStarSoul(), card.stateLb.text]).toEqual([true, '']);
});

test('a finger stays at a card while the lord hears his news of each minute, and goes with those of the bag', async () => {
  const client = await startClient({ account: 'mid' });
  App.ViewManager.open(ViewConst.HeroMain);
  await client.wait(100);
  const marked = () => App.NewGuideManager?.getFingerUi(GuideConst.hero_list_1)?.onStage;
  await client.wait(60_000);
  expect(marked()).toBe(true);
  new Fortune(client.server.lord).restore({ 31007: 99 });
  await client.wait(100);
  expect(marked()).toBeUndefined();
});
