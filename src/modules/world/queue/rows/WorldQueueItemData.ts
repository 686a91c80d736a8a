import { App } from '#framework/App.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { askWorld } from '../../world/askWorld.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { WorldQueueItemBtnType } from '../../world/WorldEnums.ts';
import type { QueueRecord } from '../progressOf.ts';
import { progressOf } from '../progressOf.ts';

export const queueIcons = {
  march: 'v1_img_bd_xj_png',
  back: 'v1_img_bd_fh_png',
  stay: 'v1_img_bd_cj_png',
  enemy: 'v1_img_zxz_di_png',
} as const;

/** A button of a row: its action, the text id of its label, and what a tap does. Red is for a loss. */
export interface RowButton {
  readonly type: WorldQueueItemBtnType;
  readonly label: number;
  tap(): unknown;
  readonly colour?: 'blue' | 'red' | undefined;
}

export const queueButton = (
  type: keyof typeof WorldQueueItemBtnType,
  label: number,
  tap: () => unknown,
  colour?: RowButton['colour'],
): RowButton => ({
  type: WorldQueueItemBtnType[type],
  label,
  tap,
  colour,
});

export function followMarch(march: number | undefined): void {
  if (march !== undefined) askWorld(WorldConst.WORLD_LOADMARCH_REQ, march);
}

/** What a row of the list of armies shows and does. It keeps the model's own record, and reads it at every tick. */
export class WorldQueueItemData {
  nameStr = '';
  posStr = '';
  iconImg = '';
  checkBtn: RowButton | undefined;
  doBtn: RowButton | undefined;
  isNoCd = true;
  /** From 0 to 100. */
  cdBarValue = 0;
  cdBarStr = '';
  /** With one of these the row is a slot: locked, or free. */
  lockStr: string | undefined;
  idleStr: string | undefined;

  constructor(readonly record?: QueueRecord) {
    this.updateCd();
  }

  protected describe(name: string, level: number | undefined, { x, y }: Point, icon = ''): void {
    this.nameStr = level ? App.tr(3815, name, level) : name;
    this.posStr = App.tr(3826, x, y);
    this.iconImg = icon;
  }

  updateCd(): void {
    if (!this.record) return;
    const { share, long, isFixed = false } = progressOf(this.record);
    [this.cdBarValue, this.cdBarStr, this.isNoCd] = [100 * share, long, isFixed];
  }

  clickCheckBtn(): void {
    this.checkBtn?.tap();
  }

  clickDoBtn(): void {
    this.doBtn?.tap();
  }

  clickJumpGroup(): void {
    followMarch(this.record && 'mid' in this.record ? this.record.mid : undefined);
  }

  clickLockGroup(): void {}
}
