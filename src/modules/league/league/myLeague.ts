import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { LeagueVo } from './records/LeagueVo.ts';

/** What both the tables and the rules ask about the player's alliance. */

export const getLeague = (): LeagueVo | undefined => modelOf(ControllerConst.League)?.getLeague();
export const getLeagueMj = (): LeagueJobId | undefined => getLeague()?.mj;

const jobTexts: Readonly<Record<number, number>> = {
  [LeagueJobId.level4]: 5003,
  [LeagueJobId.level3]: 5004,
  [LeagueJobId.level2]: 5005,
  [LeagueJobId.level1]: 5006,
};

export const getJobName = (job: number): string => (jobTexts[job] ? App.tr(jobTexts[job]) : '');
