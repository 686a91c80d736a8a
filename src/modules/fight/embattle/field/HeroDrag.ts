/*
 * Moves a hero by touch and swaps him with whoever stands on the position where he is let go. A
 * touch on a figure starts the drag and puts listeners on the stage; moves carry the figure and
 * choose a target; the release glides the figures to their places and only then changes the side's
 * data. The held figure and the target are the shared state, and one clean-up serves both a
 * finished swap and an abandoned one.
 */
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import type { TouchEvent } from '#engine/input/touch.ts';
import { toLocal, toStage } from '#engine/input/touch.ts';
import { Tween } from '#engine/tween/Tween.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { positions, rowOfPosition } from '../data/lineUps.ts';
import type { EmbattleHeroPos } from './EmbattleHeroPos.ts';
import type { Side } from './Side.ts';
import type { Stand } from './Stand.ts';

/** What the screen does about a drag. */
interface DragEvents {
  /** A figure was touched and let go without any move. */
  tapped(position: number): void;
  moved(): void;
  /** A figure was let go beside all positions, and is on its way back. */
  missed(): void;
  /** The figures have arrived. Without `to` nothing has changed. */
  finished(from: number, to: number | undefined): void;
}

const lifted = { scale: 1.1, alpha: 0.5 } as const;
const plain = { scale: 1, alpha: 1 } as const;

/** Lets the player carry a hero to another position of his row. */
export class HeroDrag {
  private held: { readonly from: number; readonly finger: number; readonly grip: Point; hasMoved: boolean } | undefined;
  private target: number | undefined;

  constructor(
    private readonly side: Side,
    private readonly animGroup: Group,
    /** Takes all touches while figures change places. */
    private readonly shield: Part,
    private readonly events: DragEvents,
  ) {}

  watch(stand: Stand): void {
    stand.touchArea.on('touchBegin', (event) => this.mouseDown(stand, event));
    // The release may come here as well as from the stage. Whichever is first clears `held`, so
    // the other does nothing.
    stand.touchArea.on('touchReleaseOutside', this.mouseUp, this);
  }

  /** Ends a drag or a swap wherever it is, and changes nothing. */
  cancel(): void {
    stage.offAll(this);
    this.held = this.target = undefined;
    this.shield.visible = false;
    for (const position of positions) {
      const [panel, stand] = [this.side.panelAt(position), this.side.standAt(position)];
      // Running tweens go first, or they would write over the values that are reset below.
      Tween.remove(panel);
      if (stand) Tween.remove(stand);
      panel.scale = 1;
      panel.mark(false);
    }
    for (const position of positions) assign(this.side.standAt(position) ?? {}, this.side.pointAt(position));
    // `putBack` also restores scale, opacity and the order of drawing, which the drag had changed.
    for (const position of positions) this.side.putBack(position);
  }

  private mouseDown(stand: Stand, { stageX, stageY, finger }: TouchEvent): void {
    const from = this.side.positionOf(stand);
    // A second finger cannot take over while a figure is held.
    if (this.held || !from) return;
    const { x, y } = toLocal(this.animGroup, stageX, stageY);
    // The grip keeps the figure from jumping to the finger: touched at x = 210 while standing at
    // 200, it has a grip of 10, and a finger at 250 puts it at 240.
    this.held = { from, finger, grip: { x: x - stand.x, y: y - stand.y }, hasMoved: false };
    stage.on('touchMove', this.mouseMove, this).on('touchEnd', this.mouseUp, this);
  }

  private mouseMove({ stageX, stageY, finger }: TouchEvent): void {
    const { held, side } = this;
    const stand = held && side.standAt(held.from);
    if (!held || !stand || finger !== held.finger) return;
    // Adding it again on the first move draws it above the other figures.
    if (!held.hasMoved) this.animGroup.add(assign(stand, lifted));
    held.hasMoved = true;
    this.events.moved();
    const { x, y } = toLocal(this.animGroup, stageX, stageY);
    assign(stand, { x: x - held.grip.x, y: y - held.grip.y });
    const under = toStage(this.animGroup, stand.x, stand.y);
    const isUnder = (panel: EmbattleHeroPos) => panel.isUsable && panel.getIsHitGroup(under.x, under.y);
    // The figure's feet choose the target, not the finger. Only usable positions of the same row
    // count, and his own does not.
    this.aimAt(rowOfPosition(held.from).find((position) => position !== held.from && isUnder(side.panelAt(position))));
  }

  private aimAt(target: number | undefined): void {
    // Moves within one panel end here, so looks change only when the target does.
    if (target === this.target) return;
    for (const position of [this.target, target]) {
      if (!position) continue;
      this.side.panelAt(position).mark(position === target);
      assign(this.side.standAt(position) ?? {}, position === target ? lifted : plain);
    }
    this.target = target;
  }

  private mouseUp({ finger }: TouchEvent): void {
    const { held, target } = this;
    if (finger !== held?.finger) return;
    stage.offAll(this);
    // Clears `this.target`, which is why the target was copied to a local first.
    this.aimAt(undefined);
    this.held = undefined;
    if (!held.hasMoved) {
      this.events.tapped(held.from);
      return;
    }
    // Stays up until `cancel` hides it at the end of the glide, so no new drag starts in between.
    this.shield.visible = true;
    if (target) this.glide(target, held.from);
    else this.events.missed();
    this.glide(held.from, target ?? held.from).call(() => {
      // The swap must come before `cancel`, which sets each figure on the point of the position it
      // holds in the side's data.
      if (target) this.side.swap(held.from, target);
      this.cancel();
      this.events.finished(held.from, target);
    });
  }

  /** Gives the panel's tween, which ends last. */
  private glide(from: number, to: number): Tween {
    const stand = this.side.standAt(from);
    if (stand) {
      Tween.get(stand).set({ alpha: 1, scale: 1.1 }).to({ scale: 1 }, 100);
      Tween.get(stand).to({ ...this.side.pointAt(to) }, 250);
    }
    // Takes 130 + 260 = 390 ms against the figure's 250, so a call chained to it finds the figure
    // arrived.
    return Tween.get(this.side.panelAt(from)).set({ scale: 1.1 }).to({ scale: 0.98 }, 130).to({ scale: 1 }, 260);
  }
}
