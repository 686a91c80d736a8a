import { fingerTapped } from '#common/guide.ts';
import { getItemCount } from '#common/items/held.ts';
import { Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { clock } from '#engine/clock.ts';
import { pressedBy } from '#engine/input/keys.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { skin } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import type { Messages } from '#framework/net/Messages.ts';
import { recallOnTheWay, speedUp } from '../../world/armyOrders.ts';
import { askWorld, jumpToTile } from '../../world/askWorld.ts';
import type { TaskMovePush } from '../../world/records/TaskMovePush.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { LineType, TaskState, WorldActionType } from '../../world/WorldEnums.ts';
import { actionRing } from '../parts/ActionRing.ts';
import { itemOfAction } from '../parts/actionLooks.ts';
import { belowMiddle, menuGround } from '../parts/nodes.ts';
import { cardBelow, ringCard } from '../parts/RingCard.ts';
import { checkMarch, marchActionsOf } from './marchActions.ts';

type Leader = Messages['WORLD_LOOK_MARCHLINE_RES'];

/** Milliseconds within which a second tap on a speed-up is taken for a slip. */
const doubleTap = 500;

const colours = {
  [LineType.Green]: '#96e3ae',
  [LineType.BLUE]: '#a3dcf2',
  [LineType.RED]: '#ffb39e',
  [LineType.GRAY]: '#fbf1d8',
} as const;

const WarLineHeroMenuSkin = skin(
  { width: '100%', height: '100%' },
  menuGround(),
  actionRing('btnGroup', {}),
  belowMiddle(cardBelow, ringCard('card', {})),
);

/** The ring of actions round the march that the map follows, with its leader and the time that is left. */
export class WarLineHeroMenu extends withSkin(Component, WarLineHeroMenuSkin) {
  taskMovePush: TaskMovePush | undefined;
  private closeCallback: (() => unknown) | undefined;
  /** Who has sent the goods from the depot: their march does not name him. */
  private leader: Leader | undefined;
  private readonly lastTaps = new Map<WorldActionType, number>();
  private readonly clock = new Ticker(this, (left) => {
    const { s: state, tcd = 0 } = this.taskMovePush ?? {};
    const words = App.tr(state === TaskState.back ? 3828 : 3827) + DateUtils.formatByType(1000 * left, 1);
    this.card.setBar(words, tcd > 0 ? 1 - left / tcd : 0, 'lake');
  });

  protected override childrenCreated(): void {
    this.bgGroup.on('tap', this.clickBgFunc, this);
    pressedBy('Escape', this.bgGroup);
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
    this.card.show({
      level: march.getIsCompenSate() ? 0 : level,
      name: leader?.tn ?? march.n ?? '',
      colour: colours[march.getLineType()],
      more: alliance,
    });
    this.card.setBar();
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
