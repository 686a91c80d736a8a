import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { iconLabel, progressBar } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame, preset } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import type { DotMsgTwoRes } from '../../world/records/DotMsgTwoRes.ts';

const fact = <const Name extends string>(name: Name, icon: string, y: number) =>
  group({ at: [212, y, 300, 32] }, image({ source: icon, at: [0, 2, 28] }), label(name, { at: [38, 0, 262, 32] }));

const LordCardSkin = skin(
  { width: 524, height: 312 },
  avatarIcon('avatarIcon', { at: [0, 0, 96] }),
  label('nameLb', { at: [112, 0, 412, 34], look: 'h' }),
  label('vipLb', { at: [112, 34, 200, 28], look: 's muted' }),
  label('powerLb', { at: [112, 62, 290, 32], look: 'b' }),
  iconLabel('zanLb', { at: [404, 62, 120, 32], icon: 'icon/flower', iconSize: 28, gap: 6, align: 'end', look: 'b' }),
  group(
    { at: [0, 110, 524, 202] },
    frame('ui/field'),
    image('cityImg', { at: [2, -8, 206, 178] }),
    fact('rankLb', 'icon/crown', 20),
    fact('cityLvLb', 'icon/palace', 62),
    fact('allianceLb', 'icon/flag', 104),
    progressBar('prosperityBar', { at: [16, 162, 492, 26], slideDuration: 0 }),
  ),
);

/** What the cards of all lords show: who he is, and how his city stands. */
class LordCard extends withSkin(Component, LordCardSkin) {
  show(card: DotMsgTwoRes, likes = card.zed ?? 0): void {
    const { pro = 0, pl = 0 } = card;
    const none = App.tr(10322);
    this.make();
    this.avatarIcon.update(card.ic, card.wig, IconViewType.ROLE, false, card.vlv);
    this.nameLb.text = App.tr(3815, card.n, card.al);
    this.vipLb.text = App.tr(3803, card.vlv ?? 0);
    this.powerLb.text = App.tr(3193, formatCount(card.sc));
    this.zanLb.text = likes;
    this.rankLb.text = App.tr(3191, AvatarConfig.getRankByLv(card.mlv ?? 0)?.name ?? none);
    this.cityLvLb.text = App.tr(3192, card.lv);
    this.allianceLb.text = App.tr(3194, card.ln || none);
    this.cityImg.source = AvatarConfig.getProsperityByLv(card.plv ?? 1)?.cityicon ?? '';
    assign(this.prosperityBar, { maximum: pl, value: pro, label: App.tr(3195, formatCount(pro), formatCount(pl)) });
  }
}

export const lordCard = preset(leaf<LordCard>(LordCard), { at: [34, 62, 524, 312] });
