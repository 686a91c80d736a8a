import type { AnyModule } from './core/GameModule.ts';
import { activityModules } from './modules/activity/modules.ts';
import { buff } from './modules/avatar/buff.ts';
import { growth } from './modules/avatar/growth.ts';
import { avatarModules } from './modules/avatar/modules.ts';
import { city } from './modules/build/city.ts';
import { buildModules } from './modules/build/modules.ts';
import { chatModules } from './modules/chat/modules.ts';
import { cityModules } from './modules/city/modules.ts';
import { warehouse } from './modules/city/warehouse.ts';
import { equipModules } from './modules/equip/modules.ts';
import { fightModules } from './modules/fight/modules.ts';
import { heroes } from './modules/hero/heroes.ts';
import { heroModules } from './modules/hero/modules.ts';
import { homeModules } from './modules/home/modules.ts';
import { itemsModules } from './modules/items/modules.ts';
import { leagueModules } from './modules/league/modules.ts';
import { mailModules } from './modules/mail/modules.ts';
import { missionModules } from './modules/mission/modules.ts';
import { modesModules } from './modules/modes/modules.ts';
import { pvpModules } from './modules/pvp/modules.ts';
import { gatherings } from './modules/world/armies/Gathering.ts';
import { worldModules } from './modules/world/modules.ts';
import { surroundings } from './modules/world/surroundings.ts';

/** All modules of the game, in the order in which they are settled. A new one needs a line in its group's `modules.ts`. */
export const modules: readonly AnyModule[] = [
  // What has happened while he was away, before his city yields for the time since.
  surroundings,
  // Before their groups: all others ask for the levels of the lord and of his buildings.
  growth,
  city,
  ...avatarModules,
  ...itemsModules,
  // Before works end: fragments have grown at the old level so far.
  ...equipModules,
  ...buildModules,
  ...homeModules,
  ...heroModules,
  ...cityModules,
  ...fightModules,
  ...worldModules,
  ...mailModules,
  ...leagueModules,
  ...modesModules,
  ...pvpModules,
  ...chatModules,
  // After all that strengthens a lord; and he, his heroes, city and armies.
  buff,
  heroes,
  warehouse,
  gatherings,
  ...missionModules,
  ...activityModules,
];
