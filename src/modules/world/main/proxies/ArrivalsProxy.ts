import { say } from '#common/tips/say.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import type { WorldController } from '../WorldController.ts';

/** Hears of friends, goods and foes that come to the player's city. */
export class ArrivalsProxy extends BaseProxy<WorldController> {
  constructor(controller: WorldController) {
    super(controller);
    this.listen('CASTLEWAR_PUSH', (war, key) => {
      this.model.castleWarPush(war);
      this.model.notify(key);
    });
    this.listen('GARRISON_REFRESH_PUSH', (helpers, key) => {
      this.model.garrisonRefreshPush(helpers.gs);
      this.model.notify(key, helpers);
    });
    this.listenInAnyState('WORLD_LEAGUE_DEPOT_PUSH', ({ depotMsgs }, key) => {
      this.model.leagueDepotMsgsRefresh(depotMsgs);
      this.model.notify(key);
    });
    this.listenInAnyState('WORLD_COMPENSATE_PUSH', ({ cmtMsgs }, key) => {
      this.model.compensateMsgsRefresh(cmtMsgs);
      this.model.notify(key);
    });
    this.listenInAnyState('WORLD_REBELSRIBES_PUSH', ({ rsbMsgs }, key) => {
      this.model.worldRebelsribesPush(rsbMsgs);
      this.model.notify(key);
      // The end of the last strike comes as an empty list, which is nothing to warn of.
      if (rsbMsgs?.length) this.model.warn();
    });
    this.listen('INVADEWAR_PUSH', (wave, key) => {
      this.model.invadeWarPush(wave);
      this.model.notify(key);
    });
    this.listen('INVADE_GIVEUP_RES', (body, key) => {
      this.model.invadeGiveUpRes();
      this.model.notify(key, body);
      say(3102);
    });
  }

  invadeGiveUpReq = () => this.request('INVADE_GIVEUP_REQ', {});
}
