import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { type TouchEvent, toLocal, toStage } from '#engine/input/touch.ts';
import { Tween } from '#engine/tween/Tween.ts';
import type { ArmorHeroPos } from './ArmorHeroPos.ts';
import { homes } from './ArmorViewSkin.ts';

interface Handlers {
  touched(position: number): void;
  /** The dragged button is back at home. Without a target it was let go beside all others. */
  dropped(position: number, target: number | undefined): void;
}

/** A finger that trembles less than this is no drag. */
const slack = 8;

/** Lets the player drag the button of one position onto another. */
export class PositionDrag {
  private held: { button: ArmorHeroPos; x: number; y: number; hasMoved: boolean } | undefined;
  private target: ArmorHeroPos | undefined;

  constructor(
    private readonly board: Group,
    private readonly buttons: readonly ArmorHeroPos[],
    private readonly handlers: Handlers,
  ) {
    for (const each of buttons) {
      each.on('touchBegin', (event) => this.begin(each, event));
      each.on('touchMove', (event) => this.move(each, event));
      each.on('touchEnd', () => this.end(each));
      each.on('touchReleaseOutside', () => this.end(each));
    }
  }

  private begin(button: ArmorHeroPos, event: TouchEvent): void {
    if (this.held) return;
    event.capture(button);
    const { x, y } = toLocal(this.board, event.stageX, event.stageY);
    this.held = { button, x, y, hasMoved: false };
    this.handlers.touched(button.pos);
  }

  private move(button: ArmorHeroPos, event: TouchEvent): void {
    const { held, board } = this;
    if (held?.button !== button) return;
    const finger = toLocal(board, event.stageX, event.stageY);
    const [dx, dy] = [finger.x - held.x, finger.y - held.y];
    if (!held.hasMoved) {
      if (Math.hypot(dx, dy) < slack) return;
      held.hasMoved = true;
      board.add(button).isLifted = true;
    }
    const [x = 0, y = 0] = homes[button.pos - 1] ?? [];
    assign(button, cornerAt(button, x + dx, y + dy));
    const middle = toStage(board, x + dx, y + dy);
    this.aimAt(this.buttons.find((other) => other !== button && other.getIsUnLock() && other.getIsHitGroup(middle)));
  }

  private aimAt(target: ArmorHeroPos | undefined): void {
    if (this.target) assign(this.target, { isLifted: false, isLit: false });
    if (target) assign(target, { isLifted: true, isLit: true });
    this.target = target;
  }

  private end(button: ArmorHeroPos): void {
    const { held } = this;
    if (held?.button !== button) return;
    this.held = undefined;
    if (!held.hasMoved) {
      button.tapped();
      return;
    }
    this.board.touchChildren = false;
    button.alpha = 1;
    Tween.get(button)
      .to({ ...homeOf(button), scale: 1 }, 250)
      .call(() => {
        const target = this.target?.pos;
        this.reset();
        this.handlers.dropped(button.pos, target);
      });
  }

  /** Ends a drag without a result. */
  reset(): void {
    this.held = undefined;
    this.aimAt(undefined);
    this.board.touchChildren = true;
    for (const each of this.buttons) {
      Tween.remove(each);
      assign(each, homeOf(each), { isLifted: false });
    }
  }
}

const cornerAt = ({ width, height }: ArmorHeroPos, x: number, y: number) => ({
  left: x - width / 2,
  top: y - height / 2,
});

function homeOf(button: ArmorHeroPos) {
  const [x = 0, y = 0] = homes[button.pos - 1] ?? [];
  return cornerAt(button, x, y);
}
