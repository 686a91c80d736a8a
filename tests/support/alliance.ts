import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import { LeagueVo } from '#modules/league/league/records/LeagueVo.ts';
import type { LeagueRecord } from '#modules/league/league/records/wire.ts';
import type { Client } from './client.ts';
import { loadedModel } from './models.ts';

/**
 * Makes the client hold the player for a member of that alliance, its leader if no other job is told, until the given
 * function is called. The server knows nothing of it.
 */
export function joinAlliance(id: number, more: LeagueRecord = {}): () => void {
  const model = loadedModel(ControllerConst.League);
  const { league } = model;
  model.league = new LeagueVo({ id, of: LeagueJobId.level4, ...more });
  return () => {
    model.league = league;
  };
}

/** A large alliance that anybody may join. */
export const openAlliance = 1;

/** Has the player join an alliance, as a member for client and server alike. */
export async function enterAlliance(client: Pick<Client, 'wait'>, alliance = openAlliance): Promise<void> {
  App.ControllerManager.applyFunc(ControllerConst.League, LeagueConst.LEAGUE_JOIN_APPLY_REQ, alliance);
  await client.wait(500);
  App.ViewManager.close(ViewConst.LeagueView);
}

const members = new WeakSet<object>();

/**
 * For pictures of the alliance's screens: the server has the player as a simple member, so that it answers them, and the
 * client as whatever the record says. No screen opens by itself.
 */
export function showAsMember(record: LeagueRecord): void {
  const model = loadedModel(ControllerConst.League);
  if (!members.has(model)) {
    members.add(model);
    Reflect.set(model, 'hasEntered', true);
    App.ControllerManager.applyFunc(ControllerConst.League, LeagueConst.LEAGUE_QUICK_JOIN_REQ);
  }
  model.league = undefined;
  model.loadUnionInfo(record);
}
