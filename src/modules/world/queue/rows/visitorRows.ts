import { askFirst } from '#common/alerts/askFirst.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { CityWallConst } from '#modules/city/wall/CityWallConst.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { InvadeConfig } from '#modules/league/invade/InvadeConfig.ts';
import { LeagueConfig } from '#modules/league/league/LeagueConfig.ts';
import { askForHelp } from '../../world/askForHelp.ts';
import { askWorld, jumpToTile } from '../../world/askWorld.ts';
import type {
  CompensateMsg,
  HelpMsg,
  InvadeWarVO,
  LeagueDepotMsg,
  RebelStrikesMsg,
} from '../../world/records/arrivals.ts';
import type { CityWarMsg } from '../../world/records/CityWarMsg.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { TaskState } from '../../world/WorldEnums.ts';
import { followMarch, queueButton, queueIcons, WorldQueueItemData } from './WorldQueueItemData.ts';

/** The rows of all that comes to the player's city. */

const defendButton = () =>
  queueButton('checkWallDefCityWar', 3864, () => App.ViewManager.open(ViewConst.CityDefendView));

const depotRow = 401;

export class WorldQueueItemDCityWar extends WorldQueueItemData {
  constructor(private readonly war: CityWarMsg) {
    super(war);
    this.describe(war.sn ?? '', war.slv, { x: war.sx, y: war.sy }, queueIcons.enemy);
    this.checkBtn = defendButton();
    this.doBtn = queueButton('doAskHelpCityWar', 3123, () => askForHelp(79, war.sn ?? '', war.wid));
  }

  override clickJumpGroup(): void {
    const { ws = 0, mid, sx, sy } = this.war;
    if (ws === 0) followMarch(mid);
    else jumpToTile(sx, sy, ViewDotType.playerCity);
  }
}

export class WorldQueueItemDInvadeW extends WorldQueueItemData {
  constructor(wave: InvadeWarVO) {
    super(wave);
    const invaders = NpcConfig.getGroup(InvadeConfig.npc[wave.npc]?.groups ?? 0);
    const giveUp = () => askWorld(WorldConst.INVADE_GIVEUP_REQ);
    this.describe(invaders?.name ?? '', invaders?.level, { x: wave.tx, y: wave.ty }, queueIcons.enemy);
    this.doBtn = queueButton('doGiveUpInvideWar', 3122, () => askFirst(App.tr(3101), giveUp), 'red');
  }
}

export class WorldQueueItemDLRsbMsg extends WorldQueueItemData {
  constructor(strike: RebelStrikesMsg) {
    super(strike);
    const { name = '', level } = NpcConfig.getGroup(strike.npcId ?? 0) ?? {};
    this.describe(name, level, strike.point, queueIcons.march);
    this.checkBtn = defendButton();
    this.doBtn = queueButton('doAskHelpRStrikesMsg', 3123, () => askForHelp(79, name, strike.tid));
  }
}

export class WorldQueueItemDHelpMsg extends WorldQueueItemData {
  constructor(private readonly help: HelpMsg) {
    super(help);
    const { tid, st } = help;
    const { BUILD_GARRISON_REPATRIATE_REQ } = CityWallConst;
    const sendHome = () =>
      App.ControllerManager.applyFunc(ControllerConst.CityWall, BUILD_GARRISON_REPATRIATE_REQ, tid);
    this.describe(help.n, help.lv, help.p, st === TaskState.go ? queueIcons.march : '');
    this.checkBtn = queueButton('checkHelpMsg', 3121, () => App.ViewManager.open(ViewConst.ArmyDetail, help));
    if (st !== TaskState.garrison) return;
    this.iconImg = queueIcons.stay;
    this.doBtn = queueButton('doBackHelpMsg', 5143, () => askFirst(App.tr(3837), sendHome), 'red');
  }

  override clickJumpGroup(): void {
    const { st, tid, p } = this.help;
    if (st === TaskState.go) followMarch(tid);
    else jumpToTile(p.x, p.y, ViewDotType.playerCity);
  }
}

export class WorldQueueItemDLDepotMsg extends WorldQueueItemData {
  constructor(convoy: LeagueDepotMsg) {
    super(convoy);
    const goods = () => App.ViewManager.open(ViewConst.LeagueDepotResView, convoy);
    this.describe(LeagueConfig.depot[depotRow]?.name ?? '', 0, convoy.point, queueIcons.march);
    this.checkBtn = queueButton('checkLeagueDepotMsg', 3121, goods);
  }
}

export class WorldQueueItemDCompensate extends WorldQueueItemData {
  constructor(convoy: CompensateMsg) {
    super(convoy);
    this.describe(App.tr(3875), 0, convoy.point, queueIcons.march);
  }
}
