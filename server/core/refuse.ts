/** State codes with which the server refuses. Each has its words in the table `tips_base`. */
export const Reason = {
  failed: 201,
  notOpen: 202,
  alreadyDone: 203,
  tooLate: 204,
  unknown: 205,
  lordLevel: 206,
  vipLevel: 207,
  palaceLevel: 208,
  tooEarly: 209,
  noTriesLeft: 210,
  alreadyClaimed: 211,
  notReached: 212,
  coins: 213,
  gold: 214,
  resources: 215,
  items: 216,
  stamina: 217,
  orders: 218,
  bagFull: 219,
  highestLevel: 220,
  nameTaken: 222,
  nameForbidden: 223,
  nameTooLong: 224,
  nameTooShort: 225,
  talentPoints: 227,
  talentLocked: 228,
  skillRests: 229,
  soldOut: 230,
  chestRests: 232,
  bonusFirst: 233,
  /** Asked to grant a wish for nothing. */
  nothingChosen: 234,
  buildersBusy: 240,
  otherBuildingsFirst: 241,
  placeTaken: 242,
  teamsBusy: 243,
  barracksFull: 244,
  scholarsBusy: 246,
  otherStudiesFirst: 247,
  underWork: 248,
  heroNotOwned: 250,
  heroOut: 251,
  heroDead: 252,
  heroCaptive: 253,
  heroAtLordLevel: 254,
  shards: 255,
  troops: 256,
  armyHome: 260,
  armiesOut: 261,
  shielded: 262,
  nothingThere: 264,
  ally: 266,
  /** Asked to move a city whose armies are out. */
  cityBusy: 267,
  /** Asked to send an army that comes between two wars: after the end of the one, or before the next one begins. */
  noCityWar: 268,
  beforeCityWar: 284,
  noArmyOut: 269,
  noAlliance: 270,
  hasAlliance: 271,
  allianceFull: 272,
  noRight: 273,
  /** Asked to end a building that still needs time. */
  stillBuilding: 274,
  notAMember: 275,
  noSeat: 277,
  newMember: 278,
  /** Asked where a lord is who lives on no place of this map. */
  noCityHere: 279,
  emblemLocked: 280,
  /** Asked to end a training that does not run. */
  noTraining: 281,
  fewWounded: 282,
  noneLeftInEvent: 283,
  blocked: 291,
  friendsFull: 292,
  /** The lord whom he asks can't have more friends. */
  theirFriendsFull: 296,
  noFestivalThere: 298,
  /** A login that the account server has not given, or has given anew since. */
  unknownLogin: 297,
  /** Asked to end a building that has ended. */
  builtAlready: 314,
  wrongCode: 315,
  /** Asked to row out when no boat can come home in time. */
  raceEndsSoon: 317,
  /** Asked to replace a leader who was online lately; who is replaced already. */
  leaderIsHere: 377,
  maintenance: 507,
  leaderIsReplaced: 595,
} as const;

export class Refusal extends Error {
  readonly state: number;

  constructor(state: number) {
    super(`Refused with ${state}`);
    this.state = state;
  }
}

/** Ends a request with a state that tells the player why. Refuse before you change anything. */
export function refuse(state: number): never {
  throw new Refusal(state);
}

/** Refuses everything but a whole number above 0: what a client sends as a count may be anything. */
export function checkCount(count: number): void {
  if (!Number.isSafeInteger(count) || count < 1) refuse(Reason.unknown);
}
