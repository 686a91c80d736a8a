import { registerClass } from '#engine/classes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import type { IconRow } from '#modules/avatar/profile/config/rows.ts';
import { getHeroIconFrameByQuality } from '#modules/hero/hero/HeroLookRules.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { ItemUtils } from '../items/ItemUtils.ts';
import { UIUtils } from '../look/UIUtils.ts';
import { AvatarIconSkin } from './AvatarIconSkin.ts';
import { IconViewType } from './IconViewType.ts';

/** One side of a battle report. */
export interface ReportSide {
  getIsNpc(): boolean;
  /** Id of the player, or of the group of enemies. */
  getId(): number;
  /** A player's portrait, or the picture of enemies. */
  getIcon(): number | string;
  getWig(): number;
  readonly vipLv?: number;
}

const nobody = 'v1_img_touxiang_yinying_png';
const plainBorder = 'v1_img_touxiangkuangbai_png';
const cells = { plain: 'zg_img_t_fangkuang1_png', chosen: 'zg_img_t_fangkuang2_png' } as const;

/** The side for which glows are drawn. */
const usualSide = 96;

/** The head of a player, with his frame and in the colour of his VIP level, or that of an enemy. */
export class AvatarIconView extends withSkin(Component, AvatarIconSkin) {
  viewType: IconViewType | undefined;
  iconId: number | undefined;
  boxId: number | undefined;
  /** In a cell to choose from: its portrait or frame is the one in use. */
  selected = false;
  /** Quality of the frame, which follows from the VIP level; 0 for none. */
  qua = 0;
  iconData: IconRow | undefined;
  private glow: number | undefined;
  private tapped: (() => unknown) | undefined;

  constructor() {
    super();
    this.on('added', this.shine, this);
    this.on('removed', () => {
      this.selected = false;
      this.shine();
    });
  }

  // ---- what it shows ----

  update(
    iconId: number | undefined,
    boxId: number | undefined,
    viewType: IconViewType,
    selected = false,
    vip?: number,
    hidesGlow = false,
  ): void {
    this.make();
    this.viewType = viewType;
    this.selected = selected;
    this.iconId = iconId;
    this.boxId = boxId;
    this.qua = (vip !== undefined && AvatarConfig.getVipInfo(vip)?.quality) || 0;
    this.iconData = iconId === undefined ? undefined : AvatarConfig.getIconData(iconId);
    const quality = this.qua || this.iconData?.colour;
    this.show(this.iconData?.icon, this.iconData && ItemUtils.getFrameByQuality(quality));
    this.wigImg.source = boxId ? AvatarConfig.getBoxStr(boxId) : '';
    this.wigImg.centerY = `${((boxId ? AvatarConfig.getBoxUiY(boxId) : 0) / usualSide) * 100}%`;
    this.isHideEffect(hidesGlow);
  }

  /** Any record with a portrait, a frame and a VIP level. */
  setAvatarInfo(player: { readonly icon: number; readonly wig: number; readonly v: number }, hidesGlow = false): void {
    this.update(player.icon, player.wig, IconViewType.ROLE, false, player.v, hidesGlow);
  }

  /** Shows a player about whom no more is known. */
  setInfoData(iconId: number, boxId?: number): void {
    this.update(iconId, boxId, IconViewType.ROLE);
  }

  setAvaVo(side: ReportSide, hidesGlow = false): void {
    if (side.getIsNpc()) this.showEnemy(side.getId(), String(side.getIcon() ?? ''));
    else this.update(Number(side.getIcon()), side.getWig(), IconViewType.ROLE, false, side.vipLv, hidesGlow);
  }

  setNpcIconByNpcID(enemies: number): void {
    this.showEnemy(enemies, NpcConfig.getGroup(enemies)?.icon);
  }

  setNpcIcon(enemy: { readonly icon: string }, withoutBorder = false): void {
    this.showNpc(enemy.icon, withoutBorder ? '' : plainBorder);
  }

  /** A portrait to choose. */
  setIcon(icon: { readonly id: number }, selected = false): void {
    this.update(icon.id, undefined, IconViewType.ICON, selected);
    this.cellImg.source = selected ? cells.chosen : cells.plain;
  }

  /** A frame to choose. */
  setBox(box: { readonly id: number }, selected = false): void {
    this.update(undefined, box.id, IconViewType.BOX, selected);
    this.cellImg.source = selected ? cells.chosen : cells.plain;
  }

  getData() {
    const { viewType, iconId, boxId, selected } = this;
    return { viewType, iconId, boxId, selected };
  }

  private showEnemy(enemies: number, icon: string | undefined): void {
    const quality = NpcConfig.getGroup(enemies)?.npcquality;
    this.showNpc(icon, (quality && getHeroIconFrameByQuality(quality)) || plainBorder);
  }

  /** The widget may have shown a player before. */
  private showNpc(icon: string | undefined, border: string): void {
    this.make();
    this.iconData = undefined;
    this.wigImg.source = '';
    this.show(icon, border);
    this.isHideEffect(true);
  }

  private show(head: string | undefined, border = plainBorder): void {
    const source = head || nobody;
    this.headImg.face = source.startsWith('hero/');
    this.headImg.source = source;
    this.borderImg.source = border;
  }

  // ---- looks ----

  get iconStr(): string {
    return this.headImg.source;
  }
  get bgStr(): string {
    return this.borderImg.source;
  }
  get wigStr(): string {
    return this.wigImg.source;
  }

  setIconGray(on: boolean): void {
    for (const part of [this.borderImg, this.headImg, this.wigImg]) UIUtils.setGrayFilter(part, on);
  }

  /** False takes the frame out of sight. */
  set widgetVisible(visible: boolean | undefined) {
    this.make();
    this.wigImg.visible = visible ?? false;
  }

  setShowBg(visible: boolean): void {
    this.make();
    this.cellImg.visible = visible;
  }

  /** Heads of high quality glow. Nobody's does, whoever was shown here before. */
  isHideEffect(hides = false): void {
    this.glow = hides ? undefined : this.iconData && (this.qua || this.iconData.colour);
    this.shine();
  }

  private shine(): void {
    if (this.glowGrp) ItemUtils.refreshQuailtyEffect(this.glowGrp, this.onStage ? this.glow : undefined);
  }

  protected override arranged(width: number, height: number): void {
    super.arranged(width, height);
    this.glowGrp.scale = width / usualSide;
  }

  // ---- taps ----

  /** Without one the touch goes to what lies below. */
  setClickHandler(handler: () => unknown, owner?: unknown): void {
    if (this.tapped) this.off('tap', this.tapped);
    this.tapped = handler.bind(owner);
    this.on('tap', this.tapped);
  }
}

registerClass('AvatarIconView', AvatarIconView);
