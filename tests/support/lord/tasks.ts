/** The buttons of tasks and of the story's targets. */
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { MissionItemRender } from '#modules/mission/mission/list/MissionItemRender.ts';
import { MissionUtil } from '#modules/mission/mission/MissionUtil.ts';
import { PlotTagRenderer } from '#modules/mission/plot/chapter/PlotTagRenderer.ts';
import type { Client } from '../client.ts';
import { partsOf } from '../screen.ts';
import { tapWhatIsShown } from '../tutorial.ts';
import { isUppermost } from '../whatIsShown.ts';

/** Taps a button as soon as nothing lies above it, unless there is no need for it any more. */
async function tapWhenFree(client: Client, find: () => Part | undefined, isWanted = () => true): Promise<void> {
  for (let tries = 0; tries < 50; tries++) {
    if (!isWanted()) return;
    const part = find();
    if (part && isUppermost(part)) return client.tap(part);
    await tapWhatIsShown(client, 100);
    if (tries % 10 === 9) App.ViewManager.closeScenceUi();
  }
  throw new Error(`Nobody can tap the button of the main task ${MissionUtil.getCurAgencyTask()?.id}, or of a target`);
}

const shown = (view: typeof ViewConst.PlotView | typeof ViewConst.MissionMain) =>
  partsOf(App.ViewManager.getOpenView(view) ?? App.ViewManager.open(view) ?? stage);

/** The target's place in its chapter counts from 0. */
export const tapTarget = (client: Client, index: number) =>
  tapWhenFree(client, () => {
    const rows = shown(ViewConst.PlotView).filter((part) => part instanceof PlotTagRenderer);
    App.ViewManager.getOpenView(ViewConst.PlotView)?.tagList.itemList.scrollToIndex(index);
    return rows.find((row) => row.index === index)?.goBtn;
  });

/** The window that tells of a finished task may claim it before, and there is none after the last. */
export const tapMainTask = (client: Client) =>
  tapWhenFree(
    client,
    () => {
      const rows = shown(ViewConst.MissionMain).filter((part) => part instanceof MissionItemRender);
      const main = MissionUtil.getCurAgencyTask()?.id;
      return rows.find(({ data }) => 'task' in data && data.task.id === main)?.taskBtn;
    },
    () => MissionUtil.getCurAgencyTask() !== undefined,
  );
