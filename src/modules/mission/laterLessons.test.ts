import { expect, test, vi } from 'vitest';
import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { HomeConst } from '#modules/home/home/HomeConst.ts';
import type { Row } from '#resource/tables/load.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { Mode } from '#resource/tables/src/ids/goals.ts';
import { heroId } from '#resource/tables/src/ids/heroes.ts';
import { levelOf } from '#server/modules/build/city.ts';
import { worldOf } from '#server/modules/world/surroundings.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { reachPlace } from '#tests/support/lord/places.ts';
import { tapMainTask, tapTarget } from '#tests/support/lord/tasks.ts';
import { bringHome } from '#tests/support/lord/world.ts';
import { loadedModel, lordRecord } from '#tests/support/models.ts';
import { doByHimself } from '#tests/support/ownWork.ts';
import { tapWhatIsShown } from '#tests/support/tutorial.ts';
import { isUppermost } from '#tests/support/whatIsShown.ts';
import { GuideConfig } from './guide/GuideConfig.ts';
import { PlotConfig } from './plot/PlotConfig.ts';

/** Turns after which a lord who has claimed nothing is stuck. */
const patience = 250;
/** Seconds for which he waits to be shown something while he is taught. */
const boredAfter = 4;
/** The first chapters have lessons of their own. */
const lastTaught = 3;
/** What a player does not know may lie above what he taps: then he closes it. */
const mostTaps = 4;

const story = () => loadedModel(ControllerConst.Plot).getPlotVo();
const quest = () => loadedModel(ControllerConst.Mission).getCurAgencyTask();
const steps = () => [...GuideConfig.getAllGuideData().values()];

const isTaught = () => {
  const next = quest()?.id ?? Number.POSITIVE_INFINITY;
  return story().chapId <= lastTaught || steps().some(({ missionId = 0 }) => missionId >= next);
};
/** The city's line tells of it. */
const hasStoryLeft = () => loadedModel(ControllerConst.Plot).getHomeShowPlotTag() !== undefined;

/** What he has set out to do, and where "Go" has led nowhere or elsewhere. */
interface Way {
  readonly begun: Set<unknown>;
  readonly wrong: string[];
}

/** Follows a task's "Go" when he begins with it, and comes back. */
async function begin(
  client: Client,
  { begun, wrong }: Way,
  row: Partial<Row<string>>,
  go: () => Promise<void>,
): Promise<void> {
  if (begun.has(row.id)) return;
  // Without the hall, a message says that it is to be built.
  if (row.mode === Mode.wings && levelOf(client.server.lord, Buildings.featherHall) === 0) return;
  // The first time an offer may come up above it, or the building hands over the troops that wait there.
  for (let times = 0; times < 3 && !reachPlace(row); times++) {
    App.ViewManager.closeScenceUi();
    await go();
    for (let looks = 0; looks < 10 && !reachPlace(row); looks++) await client.wait(100);
  }
  // A battle that has waited for other popups comes first.
  if (App.ViewManager.isOpen(ViewConst.Fight)) return;
  begun.add(row.id);
  if (!reachPlace(row)) wrong.push(`${row.id}: ${row.describe}`);
  const { Home } = ControllerConst;
  if (!App.ViewManager.isOpen(ViewConst.HomeBase))
    App.ControllerManager.applyFunc(Home, HomeConst.changeCityOrWorld, 0);
  await client.wait(300);
  App.ViewManager.closeScenceUi();
}

/** Nothing is shown: he turns to the story's next target, or to his main task. Gives what he has chosen. */
async function goOn(client: Client, way: Way, prefersStory: boolean): Promise<string> {
  const { tables } = client.server.lord;
  const chapter = App.ViewManager.getOpenView(ViewConst.PlotView);
  if (chapter && isUppermost(chapter.takeBtn) && PlotConfig.isForced(story().chapId))
    way.wrong.push(`The story shows no finger during "${quest()?.desc}"`);
  App.ViewManager.closeScenceUi();
  if (worldOf(client.server.lord).armies.size > 0) {
    await bringHome(client);
    return 'waits';
  }
  const targets = story().isTake ? [] : (PlotConfig.getChapTags(story().chapId) ?? []);
  const open = targets.filter((id) => !story().targets.get(id)?.alrdyTake);
  const reached = open.find((id) => story().targets.get(id)?.canTake);
  const task = quest();
  if (targets.length > 0 && open.length === 0) {
    App.ViewManager.open(ViewConst.PlotView, false);
    return `chapter ${story().chapId}`;
  }
  if (reached) await tapTarget(client, targets.indexOf(reached));
  else if ((prefersStory || !task) && open[0]) {
    const [id] = open;
    const { type, ...row }: Partial<Row<string>> = tables.row('plot_base', id) ?? {};
    const target = { ...row, mode: type };
    const go = () => tapTarget(client, targets.indexOf(id));
    const hasLesson = steps().some(({ plotid }) => plotid === id);
    if (!hasLesson) await begin(client, way, target, go);
    // A lesson may end before its goal is reached.
    if ((hasLesson && !way.begun.has(id)) || !(await doByHimself(client, target))) await go();
    way.begun.add(id);
    return `target ${id}`;
  } else if (task) {
    const row: Partial<Row<string>> = tables.row('mission_base', task.id) ?? {};
    if (!row.guide && !task.isFinished) await begin(client, way, row, () => tapMainTask(client));
    if (!task.isFinished && (await doByHimself(client, row))) return `task ${task.id}`;
    // The task bar starts the lesson again, and the task's row leads to its screen.
    App.ViewManager.getOpenView(ViewConst.HomeHead)?.onTaskHandler();
    await tapMainTask(client);
  }
  return 'own move';
}

test('a new lord gets through all lessons, and by himself to the end of the main tasks and the story', async () => {
  const client = await startClient({ account: 'wenzhao', tutorial: true });
  const way: Way = { begun: new Set(), wrong: [] };
  const moves: string[] = [];
  const claims = () =>
    ['MISSION_FINISH_REQ', 'PLOT_TAKE_TARGET_AWARD_REQ'].flatMap((name) => client.server.requests(name)).length;
  const isFighting = () => App.ViewManager.isOpen(ViewConst.Fight);
  for (let waited = 0, idle = 0, turn = 0; waited < patience && (quest() || hasStoryLeft()); waited++) {
    const claimed = claims();
    const where = `level ${client.server.lord.record.lv}, task ${quest()?.id}`;
    const needsTime = isTaught();
    let move = await tapWhatIsShown(client, needsTime ? 1000 : 200);
    idle = move || story().chapId < 2 || isFighting() ? 0 : idle + 1;
    if (idle >= (needsTime ? boredAfter : 1)) [move, idle] = [await goOn(client, way, turn++ % 2 === 0), 0];
    if (claims() > claimed) waited = 0;
    if (!move) continue;
    moves.push(`${where}: ${move}`);
    if (moves.slice(-mostTaps).every((each) => each === moves.at(-1))) App.ViewManager.closeScenceUi();
  }
  expect([quest(), hasStoryLeft()], `The last moves:\n${moves.slice(-12).join('\n')}`).toEqual([undefined, false]);
  // The city, its line and the list of tasks do without a main task.
  App.ViewManager.getOpenView(ViewConst.HomeHead)?.onTaskHandler();
  App.ViewManager.open(ViewConst.MissionMain);
  await client.wait(1000);
  expect(way.wrong).toEqual([]);
  expect(client.logged).toEqual([]);
}, 900_000);

const knowsAlliances = () => {
  lordRecord().jl = 1;
};

test.each<[lesson: string, before?: () => void, account?: string]>([
  ...['Gather', 'Campaign', 'Rebels', 'Daily Quests', 'Friends'].map((label): [string] => [label]),
  ['Alliance'],
  ['Alliance', knowsAlliances],
  ['Treasures', knowsAlliances],
  // No weak ones are left round his city.
  ['Rebels', undefined, 'rich'],
])('the lesson "%s" of how to play leads a lord to its end', async (label, before, account = 'mid') => {
  const client = await startClient({ account });
  before?.();
  const entry = client.server.lord.tables.rows('guide_helpmenu').find(({ menu2 }) => menu2 === label);
  App.ViewManager.closeScenceUi();
  expect(App.NewGuideManager?.showNewGuideByGuideYouPlayId(Number(entry?.step), true)).toBe(true);
  for (let second = 0; second < 12; second++) await tapWhatIsShown(client);
  expect(App.NewGuideManager?.currStep).toBeUndefined();
});

test.each([
  ['skills', Mode.skill, true],
  ['skills, while Huang Zhong is missing,', Mode.skill, false],
  ['gear', Mode.gear, true],
])('the story’s lesson about %s leads a lord to its end', async (_what, mode, hasHuangZhong) => {
  const client = await startClient({ account: 'mid' });
  const heroes = loadedModel(ControllerConst.Hero);
  const find = heroes.getHeroById;
  vi.spyOn(heroes, 'getHeroById').mockImplementation((id) =>
    id === heroId('huangZhong') && !hasHuangZhong ? undefined : find(id),
  );
  const goal = client.server.lord.tables.rows('plot_base').find(({ type }) => type === mode);
  App.ViewManager.closeScenceUi();
  App.NewGuideManager?.showNewGuideByPlotId(Number(goal?.id), true);
  for (let second = 0; second < 12; second++) await tapWhatIsShown(client);
  expect(App.NewGuideManager?.currStep).toBeUndefined();
});

test('the finger stays at "Use" until the prestige has risen as often as the quest asks', async () => {
  const client = await startClient({ account: 'mid' });
  const { lord } = client.server;
  const goal = lord.tables.rows('plot_base').find(({ type }) => type === Mode.prestige);
  const { pre } = lord.record;
  const [[edict = 0] = []] = lord.tables.pairs('avatar_prestige', pre, 'item');
  lord.gain([[edict, 99]]);
  const chance = vi.spyOn(lord.realm, 'chance').mockReturnValue(0);
  App.ViewManager.closeScenceUi();
  App.NewGuideManager?.showNewGuideByPlotId(Number(goal?.id), true);
  while (!App.ViewManager.isOpen(ViewConst.AvatarPrestigeView)) await tapWhatIsShown(client);
  // The first edict fails.
  chance.mockReturnValueOnce(1);
  for (let second = 0; second < 8; second++) await tapWhatIsShown(client);
  expect([lord.record.pre - pre, App.NewGuideManager?.currStep]).toEqual([goal?.num, undefined]);
});

test.each([['the quest'], ['the line in the city']])(
  'who has left his alliance and begins to donate with %s is shown how to join another',
  async (begins) => {
    const client = await startClient({ account: 'mid' });
    knowsAlliances();
    const { tables } = client.server.lord;
    App.ViewManager.closeScenceUi();
    if (begins === 'the quest') {
      const quest = tables.rows('mission_base').find(({ mode }) => mode === Mode.donate);
      App.NewGuideManager?.showNewGuide(Number(quest?.guide));
      ShowUtils.jump(`${quest?.linked}`.split(':'));
    } else {
      const goal = tables.rows('plot_base').find(({ type }) => type === Mode.donate);
      App.NewGuideManager?.showNewGuideByPlotId(Number(goal?.id), true);
    }
    for (let second = 0; second < 8; second++) await tapWhatIsShown(client);
    expect(client.server.requests('LEAGUE_QUICK_JOIN_REQ')).toHaveLength(1);
  },
);

test('a quest to rebels whom the lord may not fight yet leads him to the next that he may', async () => {
  const client = await startClient({ account: 'mid' });
  const { tables } = client.server.lord;
  const next = worldOf(client.server.lord).beaten + 1;
  const goal = tables.rows('plot_base').findLast(({ type }) => type === Mode.rebels);
  App.ViewManager.closeScenceUi();
  App.NewGuideManager?.showNewGuideByPlotId(Number(goal?.id), true);
  for (let second = 0; second < 8; second++) await tapWhatIsShown(client);
  expect(client.server.requests('WORLD_FIND_REQ')).toMatchObject([{ min: next, max: next }]);
  expect(client.server.requests('CITY_CREATETASK_REQ')).toHaveLength(1);
});
