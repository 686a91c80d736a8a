import { askFirst } from '#common/alerts/askFirst.ts';
import { IconViewType } from '#common/heads/IconViewType.ts';
import { formatStock } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { CityWallConst } from '#modules/city/wall/CityWallConst.ts';
import { askWorld } from '#modules/world/world/askWorld.ts';
import { isMe, worldModel } from '#modules/world/world/neighbours.ts';
import type { CityWarMsg, WareMsg } from '#modules/world/world/records/CityWarMsg.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { LeagueFortGrassionItemSkin, showFree } from '../territory/LeagueFortGrassionItemSkin.ts';

/** An army of a side, or how many more have room there. */
interface WarArmyPlace {
  readonly war: CityWarMsg;
  readonly army?: WareMsg;
  readonly free?: number;
  /** Who leads the side, and whether it is the one that attacks. */
  readonly lid: number | undefined;
  readonly isAck: boolean;
}

const waits = ({ state }: WareMsg): boolean => state === undefined || state === TaskState.waitbattle;

/** An army in a rally, or in a defence. Its leader can send the others home. */
export class WarMoreItemRender extends rowOf(LeagueFortGrassionItemSkin)<WarArmyPlace> {
  private readonly tick = new SecondTick(this, () => this.showState());

  protected override childrenCreated(): void {
    this.doBtn.on('tap', this.act, this);
    this.touchGroup.on('tap', () => {
      const { army, war } = this.data;
      if (army) askWorld(WorldConst.WORLD_LOADARMY_REQ, army.taskId, army.aid, war.tt);
    });
  }

  protected override dataChanged(): void {
    const { army, lid, free = 0 } = this.data;
    this.tick.stop();
    this.playerGp.visible = !!army;
    this.emptyGp.visible = !army;
    if (!army) {
      showFree(this, App.tr(5141, free), free);
      return;
    }
    this.name = `army${army.taskId}`;
    this.leaderImg.visible = army.aid === lid;
    if (army.npcId) this.head.setNpcIconByNpcID(army.npcId);
    else this.head.update(army.ic, army.wid, IconViewType.ROLE);
    this.nameLb.text = App.tr(5129, army.name, army.lv);
    this.scoreLb.text = App.tr(5142, formatStock(Math.floor(army.tsc ?? 0)));
    this.tick.start();
  }

  private get canSendHome(): boolean {
    return isMe(this.data.lid) && !isMe(this.data.army?.aid);
  }

  private showState(): void {
    const { army } = this.data;
    if (!army) return;
    const left = waits(army) ? 0 : army.getCd();
    const canSpeedUp = left > 0 && isMe(army.aid);
    const hasButton = this.canSendHome || canSpeedUp;
    this.doBtn.visible = hasButton;
    this.doBtn.label = App.tr(canSpeedUp ? 5144 : 5143);
    this.doBtn.colour = canSpeedUp ? 'blue' : 'red';
    this.doBtn.centerY = left > 0 ? 11 : 0;
    this.cdLb.text = left > 0 ? App.tr(5326, DateUtils.formatByType(left, 1)) : '';
    this.cdLb.centerY = hasButton ? -30 : 0;
    this.standbyLb.text = left > 0 || hasButton ? '' : App.tr(5325);
    if (left <= 0) this.tick.stop();
  }

  private act(): void {
    const { army, war, isAck } = this.data;
    if (!army) return;
    const { aid, taskId } = army;
    if (isMe(aid)) {
      const task = worldModel().getTaskMsg(taskId);
      if (task) App.ViewManager.open(ViewConst.ArmyAddSpeed, task, army);
    } else if (isAck) {
      const { did = 0, wid, tt } = war;
      askFirst(App.tr(5145), () => askWorld(WorldConst.WORLD_MOREREPATRIATE_REQ, did, wid, aid, tt));
    } else {
      const { BUILD_GARRISON_REPATRIATE_REQ } = CityWallConst;
      App.ControllerManager.applyFunc(ControllerConst.CityWall, BUILD_GARRISON_REPATRIATE_REQ, taskId);
    }
  }
}
