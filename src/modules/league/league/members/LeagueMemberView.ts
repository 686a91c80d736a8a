import { askFirst } from '#common/alerts/askFirst.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';
import { LeagueAttrType, LeaguePower } from '../LeagueEnums.ts';
import { LeagueUtil } from '../LeagueUtil.ts';
import type { LeagueMemberVo } from '../records/LeagueMemberVo.ts';
import { LeagueMemberViewSkin, listTop, rowStep } from './LeagueMemberViewSkin.ts';
import { sortMembers } from './sortMembers.ts';

/** The members, with what the player may do about each. */
export class LeagueMemberView extends viewOf(LeagueMemberViewSkin)<LeagueController> {
  private tab: LeagueAttrType = LeagueAttrType.Job;
  /** Whose menu is open. */
  private member: LeagueMemberVo | undefined;
  private showsReplacement = false;

  protected override childrenCreated(): void {
    this.tabList.onSelectHandler = (tab) => this.changeTab(tab as LeagueAttrType);
    this.list.onSelect = (member, index) => this.showMenu(member, index);
    this.menuCover.on('tap', this.onCloseGroup, this);
    this.powerBtn.on('tap', () => App.ViewManager.open(ViewConst.LeagueJobPower));
    this.bonusBtn.on('tap', () => App.ViewManager.open(ViewConst.LeagueAddtion));
    this.infoBtn.on('tap', () => this.member && WorldUtils.getPlayerInfo(this.member.id));
    this.jobBtn.on('tap', () => this.member && App.ViewManager.open(ViewConst.LeagueChange, this.member.id));
    this.kickBtn.on('tap', this.expel, this);
    this.impeachBtn.on('tap', () => this.applyFunc(LeagueConst.LEAGUE_MASTER_IMPEACH_REQ));
  }

  override open(): void {
    super.open();
    this.tab = LeagueAttrType.Job;
    this.tabList.openSeclect(this.tab);
    this.list.refreshList([]);
    this.list.scrollToTop();
    this.dataReloaded();
  }

  override dataReloaded(): void {
    this.onCloseGroup();
    this.applyFunc(LeagueConst.LEAGUE_LOAD_MEMBER_REQ);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    const { LEAGUE_LOAD_MEMBER_RES, LEAGUE_MEMBER_UPDATE_PUSH } = ProtoType;
    const hasChanged = notice === LEAGUE_MEMBER_UPDATE_PUSH || this.isReplaced() !== this.showsReplacement;
    if (hasChanged || notice === LeagueConst.LEAGUE_MEMBER_CHANGE) this.onCloseGroup();
    if (!hasChanged && notice !== LEAGUE_LOAD_MEMBER_RES) return;
    const isHidden = this.tab === LeagueAttrType.State && !LeagueConfig.isHavePower(LeaguePower.power11);
    this.changeTab(isHidden ? LeagueAttrType.Job : this.tab);
  }

  /** Whether the leader has to go soon: his row tells when. */
  private isReplaced = (): boolean => (this.controller.model.league?.getImpeachCdLeft() ?? 0) > 0;

  changeTab(tab: LeagueAttrType): void {
    if (tab === LeagueAttrType.State && !LeagueConfig.isHavePower(LeaguePower.power11)) {
      say(5014);
      this.tabList.openSeclect(this.tab);
      return;
    }
    this.tab = tab;
    this.showsReplacement = this.isReplaced();
    this.tabList.openSeclect(tab);
    const members = sortMembers(this.controller.model.getLeagueMemberList(), tab);
    this.list.refreshList(members);
    this.countLb.text = `${members.length}/${this.controller.model.league?.leaguerMaxNum ?? 0}`;
  }

  // ---- what can be done about a member ----

  private showMenu(member: LeagueMemberVo, index: number): void {
    const { jobType: job, id } = member;
    this.member = member;
    const isLeader = job === LeagueJobId.level4;
    const isMe = id === modelOf(ControllerConst.Avatar)?.getId();
    const league = this.controller.model.league;
    this.impeachBtn.visible = isLeader;
    this.impeachBtn.enabled = !isMe && !this.isReplaced();
    this.jobBtn.visible = this.kickBtn.visible = !isLeader;
    this.kickBtn.enabled = LeagueUtil.canKick(job);
    this.jobBtn.enabled = !!LeagueConfig.getPersonnel()?.length && !isMe && job > (league?.mj ?? job);
    const height = isLeader ? 152 : 214;
    const row = listTop + index * rowStep - this.list.getScrollV();
    const isLow = row + 380 > App.StageUtils.getHeight();
    assign(this.menuGp, { height, top: isLow ? row - height + 12 : row + 88, visible: true });
    this.menuCover.visible = true;
  }

  onCloseGroup(): void {
    this.member = undefined;
    this.menuGp.visible = this.menuCover.visible = false;
    this.list.itemList.selectedIndex = -1;
  }

  private expel(): void {
    if (!this.member) return;
    const { id, name } = this.member;
    askFirst(App.tr(5116, escapeMarkup(name)), () => this.applyFunc(LeagueConst.LEAGUE_MEMBER_BANISH_REQ, id));
  }
}
