/** A lord in the campaign: how he wins its stages, and rises by them. */
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { MissionUtil } from '#modules/mission/mission/MissionUtil.ts';
import { BattleConst, mostSweeps } from '#modules/modes/campaign/BattleConst.ts';
import type { Row } from '#resource/tables/load.ts';
import { Mode } from '#resource/tables/src/ids/goals.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { campaign } from '#server/modules/modes/campaign/campaign.ts';
import type { Client } from '../client.ts';
import { careForHeroes, lineUp } from './heroes.ts';
import { afford, ask } from './purse.ts';

const { Battle } = ControllerConst;

/** Fights on where he has won, until he has the level or the highest one. */
export async function rise(client: Client, wanted: number): Promise<void> {
  const { lord } = client.server;
  const level = Math.min(wanted, lord.tables.setting('avatar_init', 'teamlvMax'));
  const posts = [...lord.of(campaign).passed.keys()];
  const latest = posts.findLast((post) => lord.tables.number('dragon_base', post, 'type') === 1) ?? 0;
  while (lord.record.lv < level) {
    await afford(client, [[Resources.stamina, 10 * mostSweeps]]);
    await ask(client, Battle, BattleConst.DRAGON_SWEEP_REQ, latest, mostSweeps);
  }
}

/** The next stage on the way to that one. After a defeat he comes back stronger. */
export async function fight(client: Client, goal: number): Promise<void> {
  const { lord } = client.server;
  const { passed } = lord.of(campaign);
  // The post map takes no taps while the main task teaches something else.
  if (App.NewGuideManager?.getCurrTaskId() && MissionUtil.getCurAgencyTask()?.mode !== Mode.stage) return;
  const { id, chapterid } =
    lord.tables.rows('dragon_base').find((post) => post.id <= goal && !passed.has(post.id)) ?? {};
  const latest = client.server.requests('DRAGON_FIGHT_REQ').at(-1) as Row<string> | undefined;
  const opens = lord.tables.number('dragon_chapter', Number(chapterid), 'openlv');
  await rise(client, Math.max(opens, lord.record.lv + Number(latest?.oid === id)));
  await careForHeroes(client);
  await ask(client, Battle, BattleConst.DRAGON_FIGHT_REQ, Number(id), lineUp(client));
}
