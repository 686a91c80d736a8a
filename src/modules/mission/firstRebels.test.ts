import { expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { equipment } from '#server/modules/equip/equipment.ts';
import { worldOf } from '#server/modules/world/surroundings.ts';
import { startClient } from '#tests/support/client.ts';
import { tapTarget } from '#tests/support/lord/tasks.ts';
import { loadedModel } from '#tests/support/models.ts';
import { tapWhatIsShown } from '#tests/support/tutorial.ts';
import { PlotConfig } from './plot/PlotConfig.ts';

/** Seconds of play; a lord who is not through by then is stuck. */
const patience = 600;
/** Seconds after which a player whom nothing is shown goes on by himself. */
const boredAfter = 5;
/** Stage 2-5, which the story has before the rebels. */
const leftOut = 209;

test('who goes out to the first rebels before the campaign, with hardly a rider and all his gear on his heroes, is shown one army that sets out and wins, however impatient he is', async () => {
  const client = await startClient({ account: 'wenzhao', tutorial: true });
  const { lord } = client.server;
  const { stock } = lord.of(equipment);
  const isWon = () => worldOf(lord).beaten > 0;
  for (let second = 0, idle = 0; second < patience && !isWon(); second++) {
    // No piece is left that would strengthen another one.
    const spare = stock.all.filter(({ w }) => !w).map(({ u }) => ({ u }));
    for (const { u } of spare) stock.remove(u);
    if (spare.length > 0) lord.change('rue', spare);
    const isShown = await tapWhatIsShown(client);
    const { chapId, targets } = loadedModel(ControllerConst.Plot).getPlotVo();
    idle = isShown || chapId < 2 || App.ViewManager.isOpen(ViewConst.Fight) ? 0 : idle + 1;
    if (idle < boredAfter) continue;
    idle = 0;
    // Two riders stand in the line-up of his campaign.
    lord.record.cav = Math.min(lord.record.cav, 71);
    const goals = PlotConfig.getChapTags(chapId);
    await tapTarget(
      client,
      goals.findIndex((id) => id !== leftOut && !targets.get(id)?.alrdyTake),
    );
  }
  expect([isWon(), client.server.requests('CITY_CREATETASK_REQ').length]).toEqual([true, 1]);
}, 120_000);
