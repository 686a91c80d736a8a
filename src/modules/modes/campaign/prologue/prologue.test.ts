/*
 * Plays the prologue with a started client and its server, and checks both what is on the screen
 * and what the server has received. The longer runs are driven by `playUntil`, which taps what is
 * shown until a condition holds; the others wait for set times and look at the views. The helpers
 * read the shared `client`, so a test must assign its own before it calls them.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#framework/App.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { campaign } from '#server/modules/modes/campaign/campaign.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { tapWhatIsShown } from '#tests/support/tutorial.ts';
import { BattleConfig } from '../BattleConfig.ts';
import type { GuideChapterView } from './GuideChapterView.ts';

const account = 'wenzhao';
let client: Client;

const map = () => App.ViewManager.getOpenView(ViewConst.GuideChapter) as GuideChapterView;
const isHome = () => App.SceneManager.getCurrScene() === SceneConsts.HOME;
const fights = () => client.server.requests('DRAGON_FIGHT_REQ');
/**
 * This asks the server, so it can be true before the map has shown the victory.
 */
const hasWon = (post: number) => client.server.lord.of(campaign).passed.has(post);

/**
 * The condition is checked before each tap, so nothing is tapped if it already holds. After 401
 * passes without success it throws, naming the last eight taps.
 */
async function playUntil(isThere: () => boolean): Promise<void> {
  const moves: string[] = [];
  for (let second = 0; !isThere(); second++) {
    if (second > 400) throw new Error(`He is stuck after:\n${moves.slice(-8).join('\n')}`);
    const tapped = await tapWhatIsShown(client);
    if (tapped) moves.push(`${second}: ${tapped}`);
  }
}

const defeat = { body: { w: 0 } };

test('a new lord fights his way into his city: directly, with his formation, and with the coalition', async () => {
  client = await startClient({ account, tutorial: true });
  await playUntil(isHome);
  // `createArmyGroup` sends no `fc` unless the attack is forced, so the second request comes from
  // the formation screen, and the first, with `fc` 0, from a direct fight.
  expect(fights()).toEqual([
    { oid: 10001, hids: expect.stringMatching(/^\d:20007/), fc: 0, isPassed: false },
    { oid: 10002, hids: expect.any(String), isPassed: false },
    { oid: 10003, hids: null, fc: 1, isPassed: false },
  ]);
  expect([client.server.lord.record.preface, client.logged]).toEqual([1, []]);
}, 30_000);

test.each<[string, () => void]>([
  ['is refused', () => client.server.fault('refuse', 'DRAGON_FIGHT_REQ')],
  ['gets no reply', () => client.server.fault('drop', 'DRAGON_FIGHT_REQ')],
  ['loses', () => client.server.answer('DRAGON_FIGHT_REQ', defeat)],
])(
  'he gets there when he %s once at every post',
  async (_what, disturb) => {
    client = await startClient({ account, tutorial: true });
    for (const post of [10001, 10002, 10003]) {
      // The list of requests grows from post to post, so only a higher count shows that the
      // disturbed attack has been sent.
      const before = fights().length;
      disturb();
      await playUntil(() => fights().length > before);
      await client.wait(100);
      client.server.answer('DRAGON_FIGHT_REQ');
      // The disturbed attack must not have won, or the wait below would end at once without a
      // second attack.
      expect(hasWon(post)).toBe(false);
      await playUntil(() => hasWon(post));
    }
    await playUntil(isHome);
  },
  30_000,
);

test('he gets there when he reloads after each victory, before he has seen it', async () => {
  client = await startClient({ account, tutorial: true });
  for (const post of [10001, 10002, 10003]) {
    await playUntil(() => hasWon(post));
    // The same server keeps the victories, while the new client knows nothing of the scene that
    // was cut short.
    client = await startClient({ account, tutorial: true, server: client.server });
  }
  expect(isHome()).toBe(true);
}, 30_000);

test('only the post of the current task takes taps, and the formation may be left unsent', async () => {
  client = await startClient({ account, tutorial: true });
  await playUntil(() => App.ViewManager.isOpen(ViewConst.Embattle));
  App.ViewManager.closeScenceUi();
  // Leaving the formation unsent keeps the map in 'waiting', because only `march` locks it. The
  // third post belongs to a later task, so `onClickPost` returns before it opens anything.
  await client.tap('postGp3');
  expect([map().isCanClick, App.ViewManager.isOpen(ViewConst.Embattle)]).toEqual([true, false]);
  await playUntil(() => hasWon(10002));
}, 30_000);

test('a long march leads the lesson back to no post', async () => {
  client = await startClient({ account, tutorial: true });
  // Taken before the spy replaces it, or the mock would call itself for every other setting.
  const ofTables = BattleConfig.getInitValue;
  vi.spyOn(BattleConfig, 'getInitValue').mockImplementation((key) => (key === 'moveTime' ? '5000' : ofTables(key)));
  await playUntil(() => hasWon(10002) && App.ViewManager.isOpen(ViewConst.Embattle));
  await playUntil(() => !App.ViewManager.isOpen(ViewConst.Embattle));
  // The march lasts 5000 ms, so after these 3000 the army is still on its way, and `march` has
  // taken the finger off the post.
  await client.wait(3000);
  expect(App.NewGuideManager?.getFingerId()).toBe(GuideConst.fight_close_btn);
}, 30_000);

test('a reward whose claim is on its way is not offered again', async () => {
  client = await startClient({ account, tutorial: true });
  await playUntil(() => hasWon(10001));
  await playUntil(() => App.ViewManager.isOpen(ViewConst.MissionFinish));
  client.server.fault('delay', 'MISSION_FINISH_REQ', 9000);
  await client.tap('sureBtn');
  // The reply is held back for 9000 ms, so at 7000 the claim is still pending.
  await client.wait(7000);
  expect(App.ViewManager.isOpen(ViewConst.MissionFinish)).toBe(false);
}, 30_000);

test('a load that comes late draws the map anew, and with all posts taken offers the city', async () => {
  // The client does not enter yet, so that the answer and its delay are in place before the
  // campaign is asked for.
  client = await startClient({ account, enters: false });
  const os = [10001, 10002, 10003].map((i) => ({ i, p: 1 }));
  client.server.answer('DRAGON_LOAD_REQ', { body: { cs: [{ i: 100, p: 1, os }] } });
  client.server.fault('delay', 'DRAGON_LOAD_REQ', 5000);
  await client.enter();
  App.ViewManager.close(ViewConst.MissionFinish);
  expect(map().scenes.posts.map(({ killedImg }) => killedImg.visible)).toEqual([false, false, false]);
  // The load comes after 5000 ms and the city button needs another 1250 to flash in. Before that
  // `onEnterCityBtn` would return without doing anything.
  await client.wait(7000);
  expect(map().scenes.posts.map(({ killedImg }) => killedImg.visible)).toEqual([true, true, true]);
  map().onEnterCityBtn();
  await client.wait(2000);
  expect(isHome()).toBe(true);
});

const { GuideAnimationView, DialogueView, MissionFinish } = ViewConst;

test.each([
  [true, [GuideAnimationView, DialogueView, MissionFinish]],
  [false, [DialogueView, MissionFinish]],
])(
  'a new lord is greeted before his first reward, after the picture show if there is one (%s)',
  async (isOn, order) => {
    client = await startClient({ account, enters: false });
    vi.spyOn(platform, 'enableFunc').mockReturnValue(isOn);
    await client.enter();
    // A set keeps the order in which its values were first added, so it can be compared with the
    // expected order of the views.
    const seen = new Set<number>();
    // Each line of talk stands for a minute if nobody taps.
    for (let second = 0; second < 300 && seen.size < order.length; second++) {
      for (const view of order) if (App.ViewManager.isOpen(view)) seen.add(view);
      await client.wait(1000);
    }
    expect([...seen]).toEqual(order);
  },
);

test('the picture show changes its picture after ten seconds, and ends after twenty', async () => {
  client = await startClient();
  const show = App.ViewManager.open(ViewConst.GuideAnimationView);
  // The picture changes at 10,000 ms, and the second wait ends at 20,100, just after the view has
  // closed itself.
  await client.wait(10_100);
  expect([show?.mapImg.source, show?.gp1.children.every(({ alpha }) => alpha === 1)]).toEqual(['v1_bg_gc02_jpg', true]);
  await client.wait(10_000);
  expect(App.ViewManager.isOpen(ViewConst.GuideAnimationView)).toBe(false);
});
