/*
 * Lets a random enemy speak in a bubble, over and over. One shared bubble is shown and hidden by
 * timers that call each other: a wait after opening, the time of show, then a pause before the
 * next talker. Closing stops the chain at whichever step it has reached.
 */
import { XLBDialogView } from '#common/tips/XLBDialogView.ts';
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import type { Side } from './Side.ts';

const soldierType = 2;
const milliseconds = (key: Setting<'avatar_init'>): number => Number(AvatarConfig.getInitValue(key)) * 1000;

/** Where the lines end that tell who the enemy is, and how strong. */
const linesEnd = 72;

/** Now and then one of the enemies says something. */
export class EnemyTalk {
  private bubble: XLBDialogView | undefined;

  constructor(
    private readonly enemy: Side,
    private readonly layer: Group,
  ) {}

  open(): void {
    App.TimerManager.doTimer(milliseconds('talkOpen'), 1, this.updateTalkShow, this);
  }

  close(): void {
    if (this.bubble) this.bubble.visible = false;
    // Without this a pending timer would bring the bubble back after closing.
    App.TimerManager.removeAll(this);
  }

  private updateTalkShow(): void {
    const talkers = this.enemy.shown.filter(({ unit }) => !unit?.isSilent);
    // Leaving early sets no new timer, so the talk then rests until `open` is called again.
    if (talkers.length === 0) return;
    this.bubble ??= this.layer.add(assign(new XLBDialogView(soldierType), { visible: false }));
    if (!this.bubble.updateTip()) return;
    const { height } = this.bubble;
    // The bubble must fit between the lines and the head: with a height of 60, only heads at y =
    // 132 or lower down qualify.
    const heard = talkers.filter(({ headY }) => headY >= linesEnd + height);
    const talker = App.MathUtils.randomArray(heard);
    if (!talker) return;
    const { x, headY } = talker;
    assign(this.bubble, { x, y: headY, visible: true });
    // To its right there is room for two columns.
    this.bubble.opensLeft = x > 380;
    App.TimerManager.doTimer(milliseconds('talkShow'), 1, this.updateTalkShowOver, this);
  }

  private updateTalkShowOver(): void {
    if (this.bubble) this.bubble.visible = false;
    App.TimerManager.doTimer(milliseconds('talkCD'), 1, this.updateTalkShow, this);
  }
}
