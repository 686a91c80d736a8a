import { ActivityVo } from '../activity/ActivityVo.ts';
import type { SlotBody, SlotPrize } from './messages.ts';
import type { SignPictures } from './Reel.ts';
import type { SlotKind } from './SlotConst.ts';
import { SlotUtil } from './SlotUtil.ts';

/** A line of the list of prizes. */
export interface SlotRow extends SlotPrize {
  readonly order: number;
  readonly type: SlotKind;
}

/** The record of an event with reels. */
export abstract class SlotVo extends ActivityVo {
  protected abstract readonly kind: SlotKind;
  reward: readonly SlotPrize[] = [];
  /** Ids of the best prizes. */
  show: readonly number[] = [];
  slotVoList: readonly SlotRow[] = [];
  /** Pictures of the signs, and how they look as they rush by. */
  map: SignPictures = {};
  qmap: SignPictures = {};

  override updateData(body: SlotBody): void {
    super.updateData(body);
    this.reward = body.reward ?? this.reward;
    this.show = body.show ?? this.show;
    if (body.slotVoList) this.setSlotVoList(body.slotVoList);
    this.readSigns();
  }

  private setSlotVoList(tiers: NonNullable<SlotBody['slotVoList']>): void {
    this.slotVoList = tiers.flatMap(({ order, rewards }) =>
      rewards.map((prize) => ({ ...prize, order, type: this.kind })),
    );
  }

  private readSigns(): void {
    if (!this.otherParam) return;
    const signs = String(this.otherParam)
      .split(';')
      .map((entry) => entry.split(','));
    this.map = { ...this.map, ...Object.fromEntries(signs.map(([id = '', picture = '']) => [id, picture])) };
    this.qmap = { ...this.qmap, ...Object.fromEntries(signs.map(([id = '', , blurred = '']) => [id, blurred])) };
  }

  /** The picture of the sign that a prize takes. */
  getSlotImgMap(suit: number): string | undefined {
    return this.map[Number(SlotUtil.getThreeSlotImgMap(suit)[0])];
  }
}
