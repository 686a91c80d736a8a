import { fingerTapped } from '#common/guide.ts';
import { getItemCount } from '#common/items/held.ts';
import { Ticker } from '#common/time/Countdown.ts';
import { formatTime } from '#common/time/format.ts';
import { clock } from '#engine/clock.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import type { Messages } from '#framework/net/Messages.ts';
import { recallOnTheWay, speedUp } from '../../world/armyOrders.ts';
import { askWorld, jumpToTile } from '../../world/askWorld.ts';
import type { TaskMovePush } from '../../world/records/TaskMovePush.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { WorldActionType } from '../../world/WorldEnums.ts';
import { actionArc } from '../arc/ActionArc.ts';
import { belowMiddle, levelBadge, menuGround, plate } from '../arc/nodes.ts';
import { itemOfAction } from '../arc/WorldDotMenuBtn.ts';
import { checkMarch, marchActionsOf } from './marchActions.ts';

type Leader = Messages['WORLD_LOOK_MARCHLINE_RES'];

/** Milliseconds within which a second tap on a speed-up is taken for a slip. */
const doubleTap = 500;

const WarLineHeroMenuSkin = skin(
  { width: '100%', height: '100%' },
  menuGround(),
  actionArc('btnGroup', {}),
  belowMiddle(
    124,
    plate('nameGroup', 42, levelBadge(), label('nameLb', { look: 'night b' })),
    plate('allianceGroup', 30, label('allianceNameLb', { look: 's night link' })),
    plate('cdGroup', 34, image({ source: 'icon/hourglass', width: 24 }), label('cdLb', { look: 'night gilt' })),
  ),
);

/** The ring of actions round the march that the map follows, with its leader and the time that is left. */
export class WarLineHeroMenu extends withSkin(Component, WarLineHeroMenuSkin) {
  taskMovePush: TaskMovePush | undefined;
  private closeCallback: (() => unknown) | undefined;
  /** Who has sent the goods from the depot: their march does not name him. */
  private leader: Leader | undefined;
  private readonly lastTaps = new Map<WorldActionType, number>();
  private readonly clock = new Ticker(this, (left) => {
    this.cdLb.text = formatTime(left);
  });

  protected override childrenCreated(): void {
    this.bgGroup.on('tap', this.clickBgFunc, this);
    this.btnGroup.onAction = (action) => this.onActionItemClicked(action);
  }

  initData(march: TaskMovePush, closeCallback?: () => unknown): void {
    this.make();
    this.taskMovePush = march;
    this.closeCallback = closeCallback;
    this.leader = undefined;
    this.visible = true;
    if (march.getIsLeagueDepotBack()) askWorld(WorldConst.WORLD_LOOK_MARCHLINE_REQ, march.id);
    this.updateView();
  }

  updateTaskMovPush(march: TaskMovePush): void {
    if (march.id !== this.taskMovePush?.id) return;
    this.taskMovePush = march;
    this.updateView();
  }

  /** With the march that was asked for: the menu may show another by now. */
  updateViewBy4746(leader: Leader, march: number): void {
    if (march !== this.taskMovePush?.id) return;
    this.leader = leader;
    this.updateView();
  }

  updateView(): void {
    const { taskMovePush: march, leader } = this;
    if (!march) return;
    const [level, alliance] = [leader?.tlv ?? march.lv, leader?.tln ?? march.ln];
    this.btnGroup.show(marchActionsOf(march));
    this.nameLb.text = leader?.tn ?? march.n ?? '';
    this.lvGroup.visible = !!level && !march.getIsCompenSate();
    this.lvLb.text = level ?? '';
    this.allianceGroup.visible = !!alliance;
    this.allianceNameLb.text = alliance ?? '';
    this.cdGroup.visible = march.getIsMeJoin();
    this.clock.start(march.getIsMeJoin() ? march.countdown : undefined);
  }

  onActionItemClicked(action: WorldActionType): void {
    const march = this.taskMovePush;
    if (!march) return;
    const [item, army] = [itemOfAction[action], march.getMyUuid()];
    if (action === WorldActionType.check) checkMarch(march);
    else if (action === WorldActionType.target) jumpToTile(march.ex, march.ey, march.et);
    else if (army === undefined) return;
    else if (item) this.doUseSpeedItem(action, army, item);
    else recallOnTheWay(army, () => this.taskMovePush?.id === march.id && this.clickBgFunc());
  }

  private doUseSpeedItem(action: WorldActionType, army: number, item: number): void {
    if (clock.now() - (this.lastTaps.get(action) ?? -doubleTap) < doubleTap) return;
    this.lastTaps.set(action, clock.now());
    speedUp(army, item, getItemCount(item) < 1);
    if (action === WorldActionType.addSpeedPer50) fingerTapped('worldmenu_addspeed50_btn');
  }

  clickBgFunc(): void {
    const { closeCallback } = this;
    this.close();
    closeCallback?.();
  }

  close(): void {
    this.clock.stop();
    this.btnGroup.show([]);
    this.visible = false;
    this.taskMovePush = this.closeCallback = undefined;
  }
}
