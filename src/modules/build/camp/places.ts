/*
 * Makes the entries that fill a barracks' list beside its real teams, and sorts them all together.
 * Free places come from the VIP level's teams less those in use.
 */
import { assign } from '#engine/assign.ts';
import { lord } from '#modules/avatar/profile/config/tables.ts';
import { getMaxVip } from '#modules/avatar/profile/config/vip.ts';
import { CampRecruitTeamVo } from './CampRecruitTeamVo.ts';
import { CampUtil } from './CampUtil.ts';
import type { CampVo } from './CampVo.ts';
import { e_camp_item } from './e_camp_item.ts';

/** Places of a barracks where no team is. They are made for each list anew. */

function place(of: Partial<CampRecruitTeamVo>): CampRecruitTeamVo {
  return assign(new CampRecruitTeamVo(), of);
}

export function freeTeams(camp: CampVo, mode: 1 | 2): CampRecruitTeamVo[] | undefined {
  const { recruitTeams } = camp;
  // Until the server has told of the teams, no place counts as free.
  const free = recruitTeams ? CampUtil.getCampRecruitTeamNum() - recruitTeams.length : 0;
  if (free <= 0) return [];
  // `getTotalCpy` also stores the room in `camp.cpy` anew.
  if (mode === 2 && camp.getTotalCpy() <= CampUtil.getBingNumByBuildId(camp.id)) return undefined;
  return Array.from({ length: free }, () => place({ type: e_camp_item.free, loc: camp.location }));
}

/** Teams that no VIP level allows are left out. */
export function moreTeams(): CampRecruitTeamVo[] {
  const most = CampUtil.getMaxCountCampTeam();
  // Looks for the lowest level that gives exactly `limitNum` teams. If levels jump from 2 teams to
  // 4, none gives 3, and the search goes on with 4.
  for (let limitNum = CampUtil.getCampRecruitTeamNum() + 1; limitNum <= most; limitNum++) {
    for (let openLimit = (lord()?.v ?? 0) + 1; openLimit <= getMaxVip(); openLimit++) {
      if (CampUtil.getCampRecruitTeamNum(openLimit) === limitNum)
        return [place({ type: e_camp_item.more, openLimit, limitNum })];
    }
  }
  return [];
}

export const sorted = (teams: readonly CampRecruitTeamVo[]): CampRecruitTeamVo[] =>
  teams.toSorted((a, b) => {
    const byKind = (a.type ?? 0) - (b.type ?? 0);
    if (byKind !== 0) return byKind;
    // Waiting teams stand by ascending id; other equals go by `openLimit`.
    if (a.type === e_camp_item.wait) return (a.id ?? 0) - (b.id ?? 0);
    return a.openLimit - b.openLimit;
  });
