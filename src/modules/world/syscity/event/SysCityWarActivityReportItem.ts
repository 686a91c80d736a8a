import { avatarIcon } from '#common/heads/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { AvaVo } from '#modules/mail/records/AvaVo.ts';
import type { ReportMsg } from '#modules/mail/records/ReportMsg.ts';

const WarSideSkin = skin(
  { width: 276, height: 124 },
  avatarIcon('avatarIcon', { at: [12, 12, 76, 76] }),
  image('resultImg', { centerX: -88, top: 84, height: 28 }),
  label('nameLb', { at: [98, 16, 172, 28], look: 's b' }),
  label('allianceLb', { at: [98, 46, 172, 24], look: 's muted' }),
  label('troopsLb', { at: [98, 80, 172, 24] }),
);

/** The attacker or the defender of a report. */
class WarSide extends withSkin(Component, WarSideSkin) {
  /** `left` is the share of his troops in per cent. */
  show(side: AvaVo, left: number, hasWon: boolean): void {
    const guards = side.getCityName() && side.getCityName() + App.tr(3474);
    this.make();
    this.avatarIcon.setAvaVo(side, true);
    this.avatarIcon.setIconGray(!hasWon);
    this.resultImg.source = hasWon ? 'v1_font_sl_png' : 'v1_font_sb_png';
    this.nameLb.text = App.tr(3462, side.getName());
    this.allianceLb.text = App.tr(3461, side.getIsNpc() ? guards : side.getLeagueName());
    this.troopsLb.text = App.tr(left > 0 ? 3463 : 3464, `${left}%`);
    this.troopsLb.look = left > 0 ? 's good' : 's bad';
  }
}

const warSide = leaf<WarSide>(WarSide);

const SysCityWarActivityReportItemSkin = skin(
  { width: 564, height: 124 },
  rowPanel('bgImg', {}),
  image({ source: 'wj_img_fengexian_png', centerX: 0, top: 14, height: 96 }),
  warSide('atkSide', { at: [0, 0, 276, 124] }),
  warSide('defSide', { at: [286, 0, 276, 124] }),
);

export class SysCityWarActivityReportItem extends rowOf(SysCityWarActivityReportItemSkin)<ReportMsg> {
  protected override childrenCreated(): void {
    this.bgImg.on('tap', () => App.ViewManager.open(ViewConst.MailReportAttkDetail, this.data));
  }

  protected override dataChanged(): void {
    const { ackT, defT } = this.data;
    const fight = this.data.getFightTop()?.[0];
    this.atkSide.visible = this.defSide.visible = !!fight;
    if (!fight) return;
    this.atkSide.show(fight.getOff(), fight.getOffLeftTroopPercent(ackT), fight.getIsAtkWin());
    this.defSide.show(fight.getDefe(), fight.getDefeLeftTroopPercent(defT), !fight.getIsAtkWin());
  }
}
