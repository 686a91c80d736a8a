/** Chat channels. 11 to 14 are shown in several tabs at once, 15 to 17 reach players of other servers. */
export const ChatChannel = {
  WORLD: 1,
  LEAGUE: 2,
  PRIVATE: 3,
  SYSTEM: 4,
  WORLDLEAGUE: 11,
  PUBLIC: 12,
  WORLDSYSTEM: 13,
  LEAGUESYSTEM: 14,
  CentralPlains: 15,
  BOAT: 16,
  AnswerChatPd: 17,
} as const;

export type ChatChannel = (typeof ChatChannel)[keyof typeof ChatChannel];
