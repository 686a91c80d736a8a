/** The game: all that the player needs once he has chosen his server. */
// Already loaded by then. Named here so that what both need lies in its script only.
import { assign } from '#engine/assign.ts';
import '#boot/main.ts';
import '#common/register.ts';
import '#engine/controls/register.ts';
import '#engine/layout/register.ts';
import '#engine/scroll/register.ts';
import '#framework/start/Main.ts';
import { LoginUtil } from '#boot/LoginUtil.ts';
import { Log } from '#engine/Log.ts';
import { content } from '#framework/start/content.ts';
import { fetchAhead } from '#framework/start/fetchAhead.ts';
import { unpackAhead } from '#framework/start/initConfig.ts';
import '#modules/mission/guide/NewGuideManager.ts';
import { configs } from '#modules/configs.ts';
import { loads } from '#modules/loads.ts';
import { modules, spaceModules } from '#modules/modules.ts';

assign(content, { configs, loads, modules, spaceModules });
// Not in tests, which load the game before its start.
if (LoginUtil.LoginMain) {
  unpackAhead();
  fetchAhead().catch((error) => Log.warn('Nothing is fetched ahead:', error));
}
