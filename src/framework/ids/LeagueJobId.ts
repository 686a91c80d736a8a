/** Jobs in an alliance, from member to leader. A smaller number is a higher job. */
export const LeagueJobId = {
  level1: 4,
  level2: 3,
  level3: 2,
  level4: 1,
} as const;

export type LeagueJobId = (typeof LeagueJobId)[keyof typeof LeagueJobId];
