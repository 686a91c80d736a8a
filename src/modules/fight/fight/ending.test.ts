/*
 * Runs whole battles in a started client and checks how they end: that the completion runs once,
 * that waiting reports and result popups follow in order, and that spoken lines hold the battle
 * up. `play` starts a battle and `listen` taps through its dialogue; both write to `happened`, so
 * its order is what most tests compare. Each test gets a new client and an empty list.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { ShowSeqType } from '#common/popups/ShowSeqType.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { GuideConfig } from '#modules/mission/guide/GuideConfig.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { FightConfig } from './FightConfig.ts';
import { FightConst } from './FightConst.ts';
import type { FightPost } from './FightViewData.ts';
import type { BattleReport } from './messages.ts';
import { effectAct, Heroes, sampleReport, troops } from './samples.ts';

let client: Client;
let happened: string[];
beforeEach(async () => {
  client = await startClient({ account: 'mid' });
  happened = [];
});

/**
 * Undefined as soon as the battle's view is closed, which the tests take as the sign that it is
 * over.
 */
const scene = () => App.ViewManager.getOpenView(ViewConst.Fight);
const long = sampleReport({ acts: [effectAct(60_000, 1, {})] });

function play(name: string, report: BattleReport = long, post?: FightPost) {
  const complete = () => {
    // Notes the scene at the moment of completion, so a completion that runs before the change of
    // scene would show the wrong one.
    happened.push(`${name} ends in ${App.SceneManager.getCurrScene()}`);
    SequeneceUtils.showSequenceFunc(ShowSeqType.FightResult, () => happened.push(`result of ${name}`));
  };
  App.ControllerManager.applyFunc(
    ControllerConst.Fight,
    FightConst.playReport,
    report,
    0,
    complete,
    false,
    false,
    post,
  );
}

/**
 * Asks before it waits, then every 50 ms. Past 120,000 ms it throws, so a condition that is never
 * met fails the test instead of looping on.
 */
async function until(isDone: () => unknown) {
  for (let waited = 0; !isDone(); waited += 50) {
    if (waited > 120_000) throw new Error('That never happens');
    await client.wait(50);
  }
}

describe('the completion runs once, and the popups go on', () => {
  const { HOME, WORLD } = SceneConsts;
  test.each([
    ['at the natural end', sampleReport(), () => {}, HOME],
    ['after a skip', long, () => client.tap('jumpBtn'), HOME],
    ['after a way home', long, () => App.ViewManager.goHome(), HOME],
    ['after a change of scene', long, () => App.SceneManager.runScene(WORLD), WORLD],
    ['after a jump to the world', long, () => [App.ViewManager.goWorld(), App.SceneManager.runScene(WORLD)], WORLD],
    ['when the report can’t be laid out', { ous: [{ pos: 99, hid: 1, trp: 1 }] }, () => {}, HOME],
    ['when the report can’t be read', { acts: 5 as never }, () => {}, HOME],
  ])('%s', async (_when, report, end, where) => {
    // The fight takes its place in the popup sequence first. The result of A can then only turn up
    // in `happened` if the end of the battle lets the sequence go on.
    SequeneceUtils.showSequenceFunc(ShowSeqType.Fight);
    play('A', report);
    await end();
    // Long enough for the short sample to end by itself, and for a second completion to show up in
    // the exact list below.
    await client.wait(6000);
    expect(happened).toEqual([`A ends in ${where}`, 'result of A']);
    expect([scene(), App.ViewManager.getHasFullDlg()]).toEqual([undefined, false]);
  });
});

test('a report that comes during a battle plays next, and no result is shown before the last', async () => {
  play('A');
  // The other name on the left tells the two battles apart, since the reports are otherwise the
  // same.
  play('B', { ...long, on: 'Second' });
  expect(scene()?.leftNameLb.text).toBe('Wenzhao');
  await client.tap('jumpBtn');
  // One entry only: A has ended and B is on, but A's result, queued by its completion, is still
  // held back.
  expect([scene()?.leftNameLb.text, happened.length]).toEqual(['Second', 1]);
  await client.tap('jumpBtn');
  SequeneceUtils.showNextSequenceFunc();
  // The first two entries are the ends of A and B, so both results come after the last battle, in
  // the order they were queued.
  expect(happened.slice(2)).toEqual(['result of A', 'result of B']);
});

test('a return to the choice of servers drops all battles', async () => {
  play('A');
  play('B');
  App.SceneManager.runScene(SceneConsts.SELECTSERVER);
  await client.wait(500);
  App.readyNotify = false;
  await client.enter();
  // Neither completion ran, not even on entering again, and B did not start from the queue.
  expect([happened, scene()]).toEqual([[], undefined]);
  play('C');
  await client.tap('jumpBtn');
  // Anything left over from A or B would stand before this entry.
  expect(happened[0]).toMatch(/^C ends/);
});

/** Taps every line away, and tells who spoke. */
async function listen(onLine = () => {}) {
  // The condition does the work: each poll notes and taps away one open line. The name is read
  // before the tap, which may already bring the next speaker.
  await until(() => {
    if (client.find('bigDialogGp')) {
      happened.push(client.find('nameLabel').text);
      client.find('bgGp').emit('tap');
      onLine();
    }
    return !scene();
  });
}

test('the tutorial’s battle: all speak, an anger skill begins as its line ends, and the city is entered once', async () => {
  // The spies let the calls through. They are set after the client has started, so its own entry
  // into a scene is not counted.
  const entered = vi.spyOn(App.SceneManager, 'runScene');
  const opened = vi.spyOn(App.ViewManager, 'open');
  const frozen: number[] = [];
  App.ControllerManager.applyFunc(ControllerConst.Avatar, AvatarConst.AVATAR_GUIDEFIGHT_REQ);
  await until(scene);
  expect(client.find('topGrp')).toBeUndefined();
  await listen(() =>
    frozen.push(scene()?.playback?.armies.all.filter(({ soldiers }) => soldiers.get(6)?.mc.paused).length ?? 0),
  );
  // This battle is not started by `play`, so the list holds nothing but names.
  const speakers = happened;
  expect([speakers[0], new Set(speakers).size]).toEqual(['Zhuge Liang', 6]);
  // Counted right after each tap: 11 units stand paused when the line leads into an anger skill,
  // and none after the lines of the two named here.
  expect(frozen).toEqual(speakers.map((name) => (name === 'Zhuge Liang' || name === 'Lü Bu' ? 0 : 11)));
  expect(opened.mock.calls.map(([view]) => view)).toContain(ViewConst.GuideStory);
  expect(entered.mock.calls).toEqual([[SceneConsts.HOME]]);
  expect(client.logged).toEqual([]);
});

test('a post reveals its hero and has its words said, only the first time', async () => {
  const post = { id: 900_000, opening: '1;2', ending: '3', dead: 2, heroShow: Heroes.guanYu };
  const report = sampleReport({ acts: [effectAct(4000, 8, { d: troops }), effectAct(5000, 7, { d: 1 })] });
  const names = [1, 2, 3].map((line) => FightConfig.getDialogue(line)?.name);
  play('A', report, post);
  await until(() => App.ViewManager.isOpen(ViewConst.RecruitShowHeroView));
  expect(scene()?.playback?.pauses.isPause).toBe(true);
  // The battle is paused while the hero is shown, so it must be closed before anybody can be
  // listened to.
  App.ViewManager.close(ViewConst.RecruitShowHeroView);
  await listen();
  // `splice(0)` also empties the list for the second battle. The last two entries, A's end and its
  // result, are cut off, which leaves the speakers.
  expect(happened.splice(0).slice(0, -2)).toEqual(names);
  play('B', report, post);
  await listen();
  // With the same post, a line said again would put a speaker's name first.
  expect(happened[0]).toMatch(/^B ends/);
});

test('who taps “Skip” just as somebody begins to speak has skipped', async () => {
  play('A', long, { id: 900_000, opening: '1;2' });
  await until(() => client.find('bigDialogGp'));
  await client.tap('jumpBtn');
  // The skip counts although a line is still open and was never tapped away.
  expect(happened[0]).toMatch(/^A ends/);
});

test('a line goes on by itself', async () => {
  play('A', long, { id: 900_000, opening: '1' });
  await until(() => client.find('bigDialogGp'));
  const { overTime } = scene()?.playback ?? {};
  await client.wait(GuideConfig.talkTime - 100);
  // Just short of the talk time the line is still open, and the battle's clock has not moved.
  expect(scene()?.playback?.overTime).toBe(overTime);
  // Together with the first wait this is 1200 ms past the talk time.
  await client.wait(1300);
  expect([client.find('bigDialogGp'), scene()?.playback?.pauses.isPause]).toEqual([undefined, false]);
});

test('the test mode plays two typed armies and the sample file, and stays open', async () => {
  App.ControllerManager.applyFunc(ControllerConst.Fight, FightConst.playReportTest);
  // Added to what the field already holds; the request below shows that only the two armies are
  // read from it.
  client.find('testField').text += ' 2:20005 vs 1:1151';
  await client.tap('getRptBtn');
  expect(client.server.requests('GET_RPT_REQ')).toEqual([{ as: '2:20005', ds: '1:1151' }]);
  await client.wait(50_000);
  // Would be undefined if the view had closed at the end of the battle.
  expect(scene()?.rightHpBar.value).toBe(0);
  await client.tap('playBtn');
  // Played again from the start: the right side has health once more, and there is one unit for
  // each typed army.
  expect([scene()?.rightHpBar.value === 0, scene()?.playback?.armies.all.length]).toEqual([false, 2]);
  await client.tap('testBtn');
  // Three units instead of two show that the sample file has replaced the typed armies.
  await until(() => scene()?.playback?.armies.all.length === 3);
  expect(client.logged).toEqual([]);
});
