import { mergeRecord } from '#common/records/mergeRecord.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import type { DrillUpdate } from './messages.ts';

/** How far the lord is with the drill, and how often he may still fight. */
export class PrewarDrillVo {
  cbm: Readonly<Record<string, readonly number[]>> | undefined;
  pis: readonly number[] | undefined;
  rts = 0;
  pts = 0;
  ts = 0;
  w = 0;
  ob: readonly (readonly Reward[])[] | undefined;

  updateData = (update: DrillUpdate): void => void mergeRecord<DrillUpdate>(this as DrillUpdate, update);

  /** Tries that his VIP level still lets him buy today. */
  getSurBuyNum = (): number => (AvatarConfig.getVipInfoByVipLevel()?.buydrill ?? 0) - this.pts;

  getIsPassById = (stage: number): boolean => this.pis?.includes(stage) ?? false;
  getIsLockById = (chapter: number, stage: number): boolean => !this.cbm?.[chapter]?.includes(stage);
}
