import { IconViewType } from '#common/heads/IconViewType.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import { leaf } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import type { DotMsgTwoRes } from '../../world/records/DotMsgTwoRes.ts';
import { LordCardSkin } from './LordCardSkin.ts';

/** What the cards of all lords show: his city, and who he is. */
class LordCard extends withSkin(Component, LordCardSkin) {
  show(card: DotMsgTwoRes, likes = card.zed ?? 0): void {
    const { pro = 0, pl = 0, vlv = 0 } = card;
    const none = App.tr(10322);
    this.make();
    this.avatarIcon.update(card.ic, card.wig, IconViewType.ROLE, false, vlv);
    this.levelLb.text = App.tr(10323, card.al);
    this.vipImg.source = AvatarConfig.getVipIcon(vlv);
    this.zanLb.text = likes;
    this.powerLb.text = formatCount(card.sc);
    this.allianceLb.text = card.ln || none;
    this.rankLb.text = AvatarConfig.getRankByLv(card.mlv ?? 0)?.name ?? none;
    this.cityLvLb.text = App.tr(10323, card.lv);
    this.cityImg.source = AvatarConfig.getProsperityByLv(card.plv ?? 1)?.cityicon ?? '';
    assign(this.prosperityBar, { maximum: pl, value: pro, label: App.tr(3195, formatCount(pro), formatCount(pl)) });
  }

  /** For a lord of another server: its name. */
  set server(name: string | undefined) {
    this.serverGp.visible = name !== undefined;
    this.serverLb.text = name ?? '';
  }
}

export const lordCard = preset(leaf<LordCard>(LordCard), { at: [34, 62, 524, 572] });
