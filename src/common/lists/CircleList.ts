import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import { Group } from '#engine/display/Group.ts';
import type { Part, Size } from '#engine/display/Part.ts';
import type { TouchEvent } from '#engine/input/touch.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { CircleListSkin } from './CircleListSkin.ts';

/** What an owner puts into a slot, and keeps in its `item`. */
export interface CircleItem extends Part {
  /** Shows whether it is the current one. */
  onSelect?(): void;
  /** The current item as the owner sees it. */
  getCurIndex?(): number;
}

export class CircleSlot extends Group {
  item: CircleItem | undefined;
}

/** Where a slot stands: the place in `itemsList`. */
type Role = 0 | 1 | 2;
const [centre, right, left]: readonly [Role, Role, Role] = [0, 1, 2];

/** Directions of a move, as the owner is told. */
const Moved = { next: 1, previous: 2 } as const;
type Moved = (typeof Moved)[keyof typeof Moved];

/** A finger that goes no farther has tapped. */
const slip = 5;

/**
 * Three large cards side by side, the current one in front. A swipe brings on the next one; the card that leaves on one side
 * comes back on the other. Items count from 1, as `fill` is told them from 0.
 *
 *     const cards = new CircleList({ width: 640, height: 152 }, { width: 242, height: 142 }, 200);
 *     cards.setItemCallback((slot, index) => this.fill(slot, index));
 *     cards.setItemCount(5);
 *     cards.setDefaultIndex(1);
 */
export class CircleList extends withSkin(Component, CircleListSkin) {
  readonly subItem = 3;
  readonly centerScale = 1;
  readonly otherScale = 0.8;
  /** Milliseconds of a move. */
  readonly actionT = 200;
  /** The slots by their roles: in the centre, right, left. */
  itemsList: CircleSlot[] = [];
  currIndex = 0;
  dataNum = 0;
  /** Slots that still move. */
  private move = 0;
  private startX: number | undefined;
  private sides: { readonly slot: Size; readonly distance: number } = { slot: { width: 0, height: 0 }, distance: 0 };
  private itemCallBack: ((slot: CircleSlot, index: number) => unknown) | undefined;
  private movedCallBack: ((index?: number, direction?: Moved) => unknown) | undefined;
  private isCanMoveCallBack: ((index: number) => boolean) | undefined;

  constructor(size?: Size, slot?: Size, distance?: number) {
    super();
    if (size) {
      this.width = size.width;
      this.height = size.height;
    }
    if (slot) this.options = { slot, distance: distance ?? 0 };
  }

  /** For layouts: the size of a card, and how far from the middle the others stand. */
  set options(options: { readonly slot: Size; readonly distance: number }) {
    this.sides = options;
    this.make();
  }

  protected override childrenCreated(): void {
    const { width, height } = this.sides.slot;
    const looks = { width, height, anchorX: '50%', anchorY: '50%', inLayout: false, visible: false } as const;
    for (let role = 0; role < this.subItem; role++)
      this.itemsList.push(this.baseGroup.add(assign(new CircleSlot(), looks)));
    this.on('resize', this.rest, this);
    this.baseGroup.on('touchBegin', this.touchBegan, this);
    this.baseGroup.on('touchMove', this.touchMoved, this);
    this.baseGroup.on('touchEnd', this.touchEnded, this);
    this.baseGroup.on('touchReleaseOutside', this.touchEnded, this);
  }

  setItemCount(count: number): void {
    this.dataNum = count;
  }

  /** Puts an item into a slot, whose `item` may hold one already. */
  setItemCallback(fill: (slot: CircleSlot, index: number) => unknown): void {
    this.itemCallBack = fill;
  }

  /** Called when a move has ended, with the current item and 1 for the next one, 2 for the one before. */
  setMovedCallback(moved: (index?: number, direction?: Moved) => unknown): void {
    this.movedCallBack = moved;
  }

  /** Asked before a move to an item. */
  setIsCanMoveCallback(mayMove: (index: number) => boolean): void {
    this.isCanMoveCallBack = mayMove;
  }

  // ---- jumps ----

  setDefaultIndex(index: number): void {
    if (this.dataNum <= 0 || !this.itemCallBack || index === 0) return;
    this.changeViewByIndex(index);
    this.movedCallBack?.();
  }

  changeViewByIndex(index: number): void {
    for (const slot of this.itemsList) Tween.remove(slot);
    this.move = 0;
    this.currIndex = index;
    this.rest();
    this.fill(centre, index);
    this.fill(right, index + 1);
    this.fill(left, index < 1 ? index + 2 : index - 1);
    this.stack(centre, right, left);
  }

  /** Moves the circle one step towards an item. */
  jumpToNearly(index: number): void {
    if (this.getIsMoving() || index === this.currIndex) return;
    if (!this.currIndex) this.changeViewByIndex(index);
    else if (index > this.currIndex) this.moveToNext();
    else this.moveToPrev();
  }

  getIsMoving(): boolean {
    return this.move > 0;
  }

  getCurrentIndex(): number {
    return this.currIndex;
  }

  /** All items show anew which of them is the current one. */
  onSelect(): void {
    for (const { item } of this.itemsList.toReversed()) item?.onSelect?.();
  }

  getCurIndex(): number | undefined {
    return this.itemsList.findLast(({ item }) => item?.onSelect)?.item?.getCurIndex?.();
  }

  // ---- moves ----

  moveToNext(): void {
    if (this.currIndex >= this.dataNum || !this.mayMoveTo(this.currIndex + 1)) return;
    this.currIndex += 1;
    this.stack(right, centre, left);
    this.turn([left, centre, right], Moved.next);
  }

  moveToPrev(): void {
    if (this.currIndex <= 1 || !this.mayMoveTo(this.currIndex - 1)) return;
    this.currIndex -= 1;
    this.stack(left, centre, right);
    this.turn([right, left, centre], Moved.previous);
  }

  /** Whether a move may begin. Not before the last one has ended, or the slots would lose their places. */
  private mayMoveTo(index: number): boolean {
    return !this.getIsMoving() && this.isCanMoveCallBack?.(index) !== false;
  }

  /** Every slot goes to another role; `to` names them in the order of the old ones. */
  private turn(to: readonly [Role, Role, Role], direction: Moved): void {
    const wraps = direction === Moved.next ? left : right;
    const next = direction === Moved.next ? this.currIndex + 1 : this.currIndex - 1;
    const end = () => {
      this.move -= 1;
      if (this.move > 0) return;
      const slots = [...this.itemsList];
      for (const [role, slot] of slots.entries()) this.itemsList[to[role] as Role] = slot;
      this.stack(centre, right, left);
      this.movedCallBack?.(this.currIndex, direction);
    };
    this.move = this.subItem;
    for (const [role, slot] of this.itemsList.entries()) {
      const target = to[role] as Role;
      const place = this.placeOf(target);
      const half = { x: (slot.x + place.x) / 2, y: place.y, scale: target === centre ? 0.9 : this.otherScale };
      Tween.get(slot)
        .to(half, this.actionT / 2)
        .call(() => role === wraps && this.fill(slot, next))
        .to({ ...place, scale: this.scaleOf(target) }, this.actionT / 2)
        .call(end);
    }
  }

  // ---- slots ----

  private placeOf(role: Role): { readonly x: number; readonly y: number } {
    const aside = { [centre]: 0, [right]: this.sides.distance, [left]: -this.sides.distance }[role] as number;
    return { x: this.width / 2 + aside, y: this.height / 2 };
  }

  private scaleOf(role: Role): number {
    return role === centre ? this.centerScale : this.otherScale;
  }

  /** Each slot stands where its role has its place. */
  private rest(): void {
    if (this.getIsMoving()) return;
    for (const [role, slot] of this.itemsList.entries())
      assign(slot, this.placeOf(role as Role), { scale: this.scaleOf(role as Role) });
  }

  private fill(which: Role | CircleSlot, index: number): void {
    const slot = typeof which === 'number' ? (this.itemsList[which] as CircleSlot) : which;
    slot.visible = index >= 1 && index <= this.dataNum;
    if (slot.visible) this.itemCallBack?.(slot, index - 1);
  }

  /** The first one lies on top. */
  private stack(...roles: readonly Role[]): void {
    for (const role of roles.toReversed()) this.baseGroup.add(this.itemsList[role] as CircleSlot);
  }

  // ---- fingers ----

  private touchBegan({ stageX }: TouchEvent): void {
    this.startX = stageX;
  }

  private touchMoved({ stageX, owner, capture }: TouchEvent): void {
    // A swipe does not tap the card on which it ends.
    if (this.startX !== undefined && !owner && Math.abs(stageX - this.startX) > slip) capture(this.baseGroup);
  }

  private touchEnded({ stageX }: TouchEvent): void {
    // The circle's own swipe begins, or the finger was taken away.
    if (Number.isNaN(stageX)) return;
    const way = stageX - (this.startX ?? stageX);
    this.startX = undefined;
    if (way > slip) this.moveToPrev();
    else if (way < -slip) this.moveToNext();
  }
}

registerClass('CircleList', CircleList);
