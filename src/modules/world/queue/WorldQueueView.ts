import { WxUtils } from '#common/notifications/WxUtils.ts';
import { clock } from '#engine/clock.ts';
import { stage } from '#engine/display/Stage.ts';
import { touchAt } from '#engine/input/keys.ts';
import { letRest } from '#engine/input/rest.ts';
import { isFree } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldQueueTabType } from '#framework/ids/WorldQueueTabType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { WorldController } from '../main/WorldController.ts';
import type { WorldModel } from '../main/WorldModel.ts';
import { WorldUtils } from '../world/WorldUtils.ts';
import { WorldQueueItemDEmpty, WorldQueueItemDTaskMsg } from './rows/ownRows.ts';
import {
  WorldQueueItemDCityWar,
  WorldQueueItemDCompensate,
  WorldQueueItemDHelpMsg,
  WorldQueueItemDInvadeW,
  WorldQueueItemDLDepotMsg,
  WorldQueueItemDLRsbMsg,
} from './rows/visitorRows.ts';
import { queueRow } from './rows/WorldQueueItem.ts';
import type { WorldQueueItemData } from './rows/WorldQueueItemData.ts';
import { studyOfSlot } from './studies.ts';
import { WorldQueueViewSkin } from './WorldQueueViewSkin.ts';

const { MINE, ALLIANCE, EMENY } = WorldQueueTabType;

/** The most slots that a lord can have: then none is left to open. */
const mostSlots = 5;

const loads = [ProtoType.CITY_LOAD_RES, ProtoType.WORLD_CASTLE_PUSH];

/** The notices that change a tab. */
const changes: Readonly<Record<WorldQueueTabType, readonly (Notice | undefined)[]>> = {
  [MINE]: [...loads, ProtoType.SWICHSTATE_PUSH, ProtoType.REMOVETASK_PUSH],
  [ALLIANCE]: [
    ...loads,
    ProtoType.GARRISON_REFRESH_PUSH,
    ProtoType.WORLD_LEAGUE_DEPOT_PUSH,
    ProtoType.WORLD_COMPENSATE_PUSH,
  ],
  [EMENY]: [
    ...loads,
    ProtoType.CASTLEWAR_PUSH,
    ProtoType.INVADE_GIVEUP_RES,
    ProtoType.INVADEWAR_PUSH,
    ProtoType.WORLD_REBELSRIBES_PUSH,
  ],
};

function ownRows(world: WorldModel): WorldQueueItemData[] {
  const limit = WorldUtils.getWorldQueueLimit();
  const rows: WorldQueueItemData[] = world.getTaskMsgList().map((task) => new WorldQueueItemDTaskMsg(task));
  while (rows.length < limit) rows.push(new WorldQueueItemDEmpty());
  return limit < mostSlots ? [...rows, new WorldQueueItemDEmpty({ research: studyOfSlot(limit + 1) })] : rows;
}

const alliedRows = (world: WorldModel): WorldQueueItemData[] => [
  ...world.getHelpMsgList().map((help) => new WorldQueueItemDHelpMsg(help)),
  ...world.getLeagueDepotMsgs().map((convoy) => new WorldQueueItemDLDepotMsg(convoy)),
  ...world.getCompenstateMsgs().map((convoy) => new WorldQueueItemDCompensate(convoy)),
];

const enemyRows = (world: WorldModel, wave = world.getInvadeWarVo()): WorldQueueItemData[] => [
  ...world.getEnemyToMeList().map((war) => new WorldQueueItemDCityWar(war)),
  ...(wave ? [new WorldQueueItemDInvadeW(wave)] : []),
  ...world.getRsbMsgs().map((strike) => new WorldQueueItemDLRsbMsg(strike)),
];

/** Whether a tap on the place of a row does something else now. */
const doesElse = ({ record, doBtn }: WorldQueueItemData, now: WorldQueueItemData | undefined): boolean =>
  record !== now?.record || doBtn?.type !== now?.doBtn?.type;

const rowsOfTab = { [MINE]: ownRows, [ALLIANCE]: alliedRows, [EMENY]: enemyRows };

/** All that is on its way for the player: his armies, his friends, his enemies. */
export class WorldQueueView extends viewOf(WorldQueueViewSkin)<WorldController> {
  protected override _resGroup = 'release_worldqueue';
  private tab: WorldQueueTabType = MINE;

  protected override childrenCreated(): void {
    this.tabList.onSelectHandler = (tab) => this.changeTab(tab as WorldQueueTabType);
    this.backBtn.on('tap', () => App.ViewManager.closeView(this));
    this.bgGroup.on('tap', ({ stageX, stageY }) => {
      App.ViewManager.closeView(this);
      clock.after(0, () => {
        // The bar below can be seen all the time: a tap on it does what it says.
        const bar = App.ViewManager.getOpenView(ViewConst.HomeBottom)?.bottomGrp;
        if (bar && isFree(stage, bar, stageX, stageY)) touchAt(stageX, stageY);
      });
    });
  }

  override open(tab: WorldQueueTabType = MINE): void {
    super.open();
    const limit = WorldUtils.getWorldQueueLimit();
    this.itemGroup.height = queueRow.height * (limit < mostSlots ? limit + 1 : limit);
    WxUtils.createWxSubscribe(this.wxNoticeGp1, 3);
    WxUtils.createWxSubscribe(this.wxNoticeGp2, 15);
    for (const notice of [this.wxNoticeGp1, this.wxNoticeGp2]) notice.visible = notice.children.length > 0;
    this.updateTabTexts();
    this.changeTab(tab);
    this.coverPlates(true);
  }

  /** The plates of the home screen and the tools of the world stand where the list opens. */
  private coverPlates(covered: boolean): void {
    const { ViewManager } = App;
    const plates = [
      ViewManager.getOpenView(ViewConst.HomeHead)?.plateGrp,
      ViewManager.getOpenView(ViewConst.WorldBase)?.toolGrp,
    ];
    for (const row of plates) if (row) row.covered = covered;
  }

  override close(): void {
    super.close();
    this.coverPlates(false);
    for (const notice of [this.wxNoticeGp1, this.wxNoticeGp2]) WxUtils.removeWxSubscribe(notice);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (Object.values(changes).some((notices) => notices.includes(notice))) this.updateTabTexts();
    if (!changes[this.tab].includes(notice)) return;
    const { list } = this;
    const before = list.listData;
    this.changeTab(this.tab);
    // A finger on its way to speed up an army would call one home, if that has arrived or made room for the next.
    for (const [at, row] of before.entries()) {
      const part = doesElse(row, list.listData[at]) ? list.itemList.rowAt(at) : undefined;
      if (part) letRest(part);
    }
  }

  changeTab(tab: WorldQueueTabType): void {
    const rows = rowsOfTab[tab](this.controller.model);
    this.tab = tab;
    this.tabList.openSeclect(tab);
    this.list.refreshList(rows);
    this.emptyLb.visible = rows.length === 0;
  }

  private updateTabTexts(): void {
    const world = this.controller.model;
    this.tabList.updateBtnName(MINE, `${App.tr(3823)}${world.getTaskMsgs().size}/${WorldUtils.getWorldQueueLimit()}`);
    this.tabList.updateBtnName(ALLIANCE, App.tr(3824) + alliedRows(world).length);
    this.tabList.updateBtnName(EMENY, App.tr(3825) + enemyRows(world).length);
  }
}
