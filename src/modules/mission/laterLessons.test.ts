import { expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { worldOf } from '#server/modules/world/surroundings.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { doByHimself } from '#tests/support/ownWork.ts';
import { partsOf } from '#tests/support/screen.ts';
import { tapWhatIsShown } from '#tests/support/tutorial.ts';
import { GuideConfig } from './guide/GuideConfig.ts';
import { PlotTagRenderer } from './plot/chapter/PlotTagRenderer.ts';
import { PlotConfig } from './plot/PlotConfig.ts';

/** A lord who claims nothing within so many of his turns is stuck. */
const patience = 250;
/** Seconds for which he waits to be shown something. */
const boredAfter = 4;
/** The story's fourth chapter waits for a level that the lessons don't bring. */
const lastChapter = 3;

const story = () => loadedModel(ControllerConst.Plot).getPlotVo();
const quest = () => loadedModel(ControllerConst.Mission).getCurAgencyTask();
const steps = () => [...GuideConfig.getAllGuideData().values()];

/** Some lessons only tell what to do, and have no finger for it. */
function isShown(target: number): boolean {
  let step = steps().find(({ plotid }) => plotid === target);
  while (step && !step.fingerId) step = GuideConfig.getGuideData(step.nextStep);
  return step !== undefined;
}

const hasLessonsLeft = () => steps().some(({ missionId = 0 }) => missionId >= (quest()?.id ?? 0));
const hasStoryLeft = () => story().chapId < lastChapter || (story().chapId === lastChapter && !story().isTake);

/** Taps the button of a target in the story's screen. */
async function tapTarget(client: Client, index: number): Promise<void> {
  const view = App.ViewManager.open(ViewConst.PlotView, false);
  await client.wait(600);
  const rows = view ? partsOf(view).filter((part) => part instanceof PlotTagRenderer) : [];
  await client.tap(rows.find((row) => row.index === index)?.goBtn ?? 'the target’s button');
}

/** Nothing is shown: he turns to the story's next target, or to his main task. Gives what he has chosen. */
async function goOn(client: Client, prefersStory: boolean): Promise<string> {
  const { tables } = client.server.lord;
  App.ViewManager.closeScenceUi();
  // His armies are on their way.
  if (worldOf(client.server.lord).armies.size > 0) {
    await client.wait(120_000);
    return 'waits';
  }
  const targets = hasStoryLeft() && !story().isTake ? (PlotConfig.getChapTags(story().chapId) ?? []) : [];
  const open = targets.filter((id) => !story().targets.get(id)?.alrdyTake);
  const reached = open.find((id) => story().targets.get(id)?.canTake);
  const task = quest();
  if (targets.length > 0 && open.length === 0) App.ViewManager.open(ViewConst.PlotView, false);
  else if (reached) await tapTarget(client, targets.indexOf(reached));
  else if (prefersStory && open[0]) {
    const [id] = open;
    const { type, ...row } = tables.row('plot_base', id) ?? {};
    if (isShown(id)) await tapTarget(client, targets.indexOf(id));
    else await doByHimself(client, { ...row, mode: type });
    return `target ${id}`;
  } else if (task && (task.isFinished || !(await doByHimself(client, tables.row('mission_base', task.id) ?? {})))) {
    // The task bar starts the lesson again, and the task's row leads to its screen.
    App.ViewManager.getOpenView(ViewConst.HomeHead)?.onTaskHandler();
    App.ViewManager.open(ViewConst.MissionMain);
    await client.wait(600);
    const list = App.ViewManager.getOpenView(ViewConst.MissionBase);
    await client.tap((list && partsOf(list).find(({ name }) => name === 'taskBtn')) ?? 'the task’s button');
  }
  return 'own move';
}

test('a lord who follows every lesson gets through all of them, and through three chapters of the story', async () => {
  const client = await startClient({ account: 'wenzhao', tutorial: true });
  const moves: string[] = [];
  const claims = () =>
    ['MISSION_FINISH_REQ', 'PLOT_TAKE_TARGET_AWARD_REQ'].flatMap((name) => client.server.requests(name)).length;
  for (let waited = 0, idle = 0, turn = 0; waited < patience && (hasLessonsLeft() || hasStoryLeft()); waited++) {
    const claimed = claims();
    const where = `level ${client.server.lord.record.lv}, task ${quest()?.id}, step ${App.NewGuideManager?.getCurrStepId()}`;
    let move = await tapWhatIsShown(client);
    idle = move || story().chapId < 2 || App.ViewManager.isOpen(ViewConst.Fight) ? 0 : idle + 1;
    if (idle >= boredAfter) [move, idle] = [await goOn(client, turn++ % 2 === 0), 0];
    if (claims() > claimed) waited = 0;
    if (move) moves.push(`${where}: ${move}`);
  }
  expect([hasLessonsLeft(), hasStoryLeft()], `The last moves:\n${moves.slice(-12).join('\n')}`).toEqual([false, false]);
  expect(client.logged).toEqual([]);
}, 240_000);

test.each(['Level Up', 'Skills', 'Gear', 'Bonds', 'Gather', 'Campaign', 'Rebels', 'Daily Quests', 'Friends'])(
  'the lesson "%s" of how to play leads a middling lord to its end',
  async (label) => {
    const client = await startClient({ account: 'mid' });
    const entry = client.server.lord.tables.rows('guide_helpmenu').find(({ menu2 }) => menu2 === label);
    App.ViewManager.closeScenceUi();
    expect(App.NewGuideManager?.showNewGuideByGuideYouPlayId(Number(entry?.step), true)).toBe(true);
    for (let second = 0; second < 12; second++) await tapWhatIsShown(client);
    expect(App.NewGuideManager?.currStep).toBeUndefined();
  },
);
