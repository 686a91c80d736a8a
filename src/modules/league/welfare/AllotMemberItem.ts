import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { formatCount, formatLevel, formatStock } from '#common/text/numbers.ts';
import { checkBox } from '#engine/controls/nodes.ts';
import { rowPanel, rowTitle } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LeagueUtil } from '../league/LeagueUtil.ts';
import type { LeagueMemberVo } from '../league/records/LeagueMemberVo.ts';

export interface AllotMember {
  readonly lmvo: LeagueMemberVo;
  choose: boolean;
}

const AllotMemberItemSkin = skin(
  { width: 564, height: 96 },
  rowPanel({}),
  avatarIcon('head', { at: [12, 12, 72, 72] }),
  image('jobImg', { at: [96, 10, 34, 34] }),
  rowTitle('nameLb', { at: [136, 12, 340, 28] }),
  label('powerLb', { at: [98, 42, 190, 24], look: 's muted' }),
  label('activeLb', { at: [292, 42, 190, 24], look: 's muted' }),
  label('donateLb', { at: [98, 66, 300, 24], look: 's muted' }),
  checkBox('chooseBox', { at: [500, 26, 44, 44] }),
);

/** A member who may get his share. */
export class AllotMemberItem extends rowOf(AllotMemberItemSkin)<AllotMember> {
  override touchEnabled = true;

  protected override childrenCreated(): void {
    this.chooseBox.touchEnabled = false;
    this.on('tap', () => {
      this.data.choose = !this.data.choose;
      this.chooseBox.selected = this.data.choose;
      App.ViewManager.getOpenView(ViewConst.WelfareAllotView)?.updateOperateData();
    });
  }

  protected override dataChanged(): void {
    const { lmvo, choose } = this.data;
    const { id, name, lv, jobType, icon, wig, vipLv, score, weekDedicate, weekActivity } = lmvo;
    this.name = `member${id}`;
    this.head.update(icon, wig, IconViewType.ROLE, false, vipLv);
    this.jobImg.source = LeagueUtil.getMemberIconByType(jobType);
    this.nameLb.text = `${name}, ${formatLevel(lv)}`;
    this.powerLb.text = App.tr(20105, formatStock(score));
    this.donateLb.text = App.tr(20106, formatCount(weekDedicate));
    this.activeLb.text = App.tr(20107, weekActivity);
    this.chooseBox.selected = choose;
  }
}
