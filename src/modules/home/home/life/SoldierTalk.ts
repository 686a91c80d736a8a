import { XLBDialogView } from '#common/tips/XLBDialogView.ts';
import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { getInitValue } from '#modules/avatar/profile/config/tables.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { Follower } from './Follower.ts';
import type { Soldier } from './Soldier.ts';

/** A time of the settings, in milliseconds. */
const time = (key: Setting<'avatar_init'>): number => (Number.parseInt(getInitValue(key), 10) || 0) * 1000;

/** Now and then a squad says something, and any soldier does when he is tapped. */
export class SoldierTalk {
  private readonly bubble: XLBDialogView;
  private readonly follower: Follower;
  private tapped: Soldier | undefined;

  /** `mayTalk`: whether there is room for a bubble over a soldier. */
  constructor(
    private readonly layer: Group,
    private readonly squads: readonly Soldier[],
    private readonly mayTalk: (soldier: Soldier) => boolean,
  ) {
    this.bubble = layer.add(new XLBDialogView(1));
    this.follower = new Follower(this.bubble, () => this.bubble.keepOnScreen());
  }

  open(): void {
    App.TimerManager.doTimer(time('talkOpen'), 1, this.show, this);
  }

  close(): void {
    for (const step of [this.show, this.hide]) App.TimerManager.remove(step, this);
    this.silence();
  }

  /** Without a line, or without room, it is quiet until the next tap or the next opening. */
  private show(): void {
    const hasTip = this.bubble.updateTip();
    const soldier = this.tapped ?? App.MathUtils.randomArray(this.squads);
    this.follower.stop();
    if (!soldier || !this.mayTalk(soldier)) {
      this.bubble.visible = false;
      return;
    }
    if (!hasTip) return;
    // The signs over the roofs that came since then would hide his words.
    this.layer.add(this.bubble);
    this.follower.follow(soldier);
    App.TimerManager.doTimer(time('talkShow'), 1, this.hide, this);
  }

  private hide(): void {
    this.silence();
    App.TimerManager.doTimer(time('talkCD'), 1, this.show, this);
  }

  private silence(): void {
    this.follower.stop();
    this.bubble.visible = false;
    this.tapped = undefined;
  }

  /** Ends the talk if something else stands over the soldier by now. */
  giveWay(): void {
    const { soldier } = this.follower;
    if (!soldier || this.mayTalk(soldier)) return;
    this.follower.stop();
    this.bubble.visible = false;
  }

  /** Lets a soldier talk whom the player has tapped. */
  ask(soldier: Soldier): void {
    this.tapped = soldier;
    App.TimerManager.remove(this.show, this);
    this.show();
  }
}
