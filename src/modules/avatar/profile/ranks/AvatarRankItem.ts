import { Component, withSkin } from '#engine/layout/Component.ts';
import type { RankRow } from '../config/rows.ts';
import { AvatarRankItemSkin } from './AvatarRankItemSkin.ts';

/** A military rank, or a line that there is none. */
export class AvatarRankItem extends withSkin(Component, AvatarRankItemSkin) {
  setRankInfo(rank: Partial<RankRow> | undefined): void {
    this.make();
    this.badgeImg.source = rank?.icon ?? '';
    this.nameLb.text = rank?.name ?? '';
    this.badgeImg.visible = rank !== undefined;
    this.nameLb.visible = rank !== undefined;
    this.hintLb.visible = rank === undefined;
  }
}
