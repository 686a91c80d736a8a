import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { formatCount, formatLevel, formatStock } from '#common/text/numbers.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { assign } from '#engine/assign.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { modelOf } from '#framework/modelOf.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeaguePower } from '../LeagueEnums.ts';
import { LeagueUtil } from '../LeagueUtil.ts';
import { getLeague } from '../myLeague.ts';
import type { LeagueMemberVo } from '../records/LeagueMemberVo.ts';

const LeagueMemberItemSkin = skin(
  { width: '100%', height: 100 },
  rowPanel('bgImg', {}),
  avatarIcon('head', { at: [12, 14, 72, 72] }),
  label('nameLb', { at: [96, 8, 210, 28], look: 'b' }),
  label('stateLb', { at: [96, 36, 210, 26], look: 's' }),
  image('jobImg', { at: [508, 46, 44] }),
  iconLabel('powerLb', { at: [362, 12, 190, 30], icon: 'icon/attack', iconSize: 24, gap: 4, align: 'end', look: 'b' }),
  label('giftLb', { at: [96, 66, 406, 26], look: 's muted' }),
  label('impeachLb', { at: [302, 40, 200, 26], look: 's bad r' }),
);

const [online, away] = ['#2ba532', '#8a7458'];

/** A member of the alliance. */
export class LeagueMemberItem extends rowOf(LeagueMemberItemSkin)<LeagueMemberVo> {
  private isMe = false;
  /** Countdown until the leader is replaced. */
  private readonly replacement = new Ticker(this, (left) => {
    this.impeachLb.text = left > 0 ? App.tr(5319, DateUtils.formatByType(1000 * left, 1)) : '';
  });

  protected override dataChanged(): void {
    const member = this.data;
    const isMe = member.id === modelOf(ControllerConst.Avatar)?.getId();
    this.name = `member${member.id}`;
    this.isMe = isMe;
    this.selectedChanged();
    this.head.update(member.icon, member.wig, IconViewType.ROLE, false, member.vipLv);
    this.nameLb.text = member.name;
    this.jobImg.source = LeagueUtil.getMemberIconByType(member.jobType);
    this.powerLb.text = formatCount(member.score);
    const [week, all] = [member.weekDedicate, member.allDedicate].map(formatStock);
    this.giftLb.text = `${App.tr(5163, week)} · ${App.tr(5164, all)}`;
    this.showState();
    const left = member.jobType === LeagueJobId.level4 ? (getLeague()?.getImpeachCdLeft() ?? 0) : 0;
    this.impeachLb.text = '';
    this.replacement.start(left > 0 ? new Countdown(left / 1000) : undefined);
  }

  protected override selectedChanged(): void {
    this.bgImg.source = this.isMe || this.selected ? 'ui/panel-chosen' : 'ui/panel-light';
  }

  private showState(): void {
    const isSeen = LeagueConfig.isHavePower(LeaguePower.power11);
    const isOnline = isSeen && this.data.ol === 1;
    const text = !isSeen ? App.tr(5237) : isOnline ? App.tr(5025) : this.data.getLastLoginTips();
    assign(this.stateLb, { text: `${formatLevel(this.data.lv)} · ${text}`, colour: isOnline ? online : away });
  }
}
