import { filled } from '#common/text/templates.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { ModuleId } from '#framework/Modules.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { playOf } from './plays.ts';
import { type PlayInfo, WarHallConfig } from './WarHallConfig.ts';
import { WarHallConst, WarHallType } from './WarHallConst.ts';
import type { WarHallController } from './WarHallController.ts';
import { WarHallSkin } from './WarHallSkin.ts';
import { WarHallVo } from './WarHallVo.ts';
import type { PlayEntry } from './WarPlayItem.ts';

function entryOf(info: PlayInfo): PlayEntry {
  const { id, open, time = '', describe = '' } = info;
  const play = playOf(id);
  const unlock = AvatarUtil.getIsSysOpen(open, false);
  const hall = modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.TACTICALCENTER);
  const winner = play?.winner && hall instanceof WarHallVo && hall[play.winner];
  const waiting = unlock && play?.dot?.();
  return {
    id,
    unlock,
    info,
    dot: typeof waiting === 'number' ? waiting > 0 : !!waiting,
    time: play?.line ? play.line(time) : time,
    description: filled(describe, play?.winner ? [winner ? escapeMarkup(winner) : App.tr(3901)] : []),
    rest: play?.rest?.(),
    lockTip: AvatarConfig.getSysOpenCondition(open)?.tip ?? '',
  };
}

/** Modules whose every notice may change the list. The trial of invaders says so only by some. */
const listed: readonly ModuleId[] = [
  ControllerConst.Maze,
  ControllerConst.Boss,
  ControllerConst.LeagueHegemony,
  ControllerConst.LeagueHCross,
  ControllerConst.CentralPlains,
  ControllerConst.PassKillGeneral,
  ControllerConst.Arena,
  ControllerConst.Answer,
  ControllerConst.BloodWar,
  ControllerConst.KingBattle,
  ControllerConst.World,
  ControllerConst.ImperialCourt,
  ControllerConst.Altar,
  ControllerConst.WarDrill,
  ControllerConst.Teamwar,
];
const notices: readonly (Notice | undefined)[] = [
  ProtoType.INVADE_LOAD_RES,
  ProtoType.INVADE_GETRANKAWARD_RES,
  ProtoType.INVADE_GETAWARD_RES,
];

/** All war plays of the game: which are open, where something waits, and the way to each. */
export class WarHallView extends viewOf(WarHallSkin)<WarHallController> {
  /** Absent until the server has told the winners, or the player has chosen one. */
  private tab: WarHallType | undefined;
  /** What the rows say. They are drawn anew only when that changes: the maze tells of every hit. */
  private shown = '';
  private isReloaded = false;

  protected override childrenCreated(): void {
    this.setResGp('release_warhall');
    this.tabGp.onSelectHandler = (tab) => this.tabChange(tab as WarHallType);
  }

  override open(): void {
    super.open();
    this.applyFunc(WarHallConst.BUILD_WARHALL_REQ);
  }

  /** The winners are told anew; the player stays where he is. */
  override dataReloaded(): void {
    this.isReloaded = true;
    this.applyFunc(WarHallConst.BUILD_WARHALL_REQ);
  }

  override updateByModel(model: BaseModel, notice?: Notice): void {
    if (notice === ProtoType.BUILD_WARHALL_RES) {
      // The player may have chosen that tab before the winners were told.
      if (this.tab === WarHallType.DAY || (this.tab && this.isReloaded)) this.refresh();
      else this.tabChange(WarHallType.DAY);
    } else if (notice === ProtoType.PLAINS_WINDOWS_PUSH) return;
    else if (notices.includes(notice) || listed.some((module) => modelOf(module) === model)) this.refresh();
  }

  private tabChange(tab: WarHallType): void {
    if (tab === this.tab) return;
    this.tab = tab;
    this.tabGp.openSeclect(tab);
    this.refresh();
  }

  private refresh(): void {
    const { model } = this.controller;
    for (const type of Object.values(WarHallType)) this.tabGp.updateBtnRedPoint(type, model.getDayRedDot(type));
    if (!this.tab) return;
    const entries = WarHallConfig.getWarHallList(this.tab)
      .filter(({ id }) => model.isShow(id))
      .map(entryOf)
      .sort((a, b) => Number(b.unlock) - Number(a.unlock) || a.info.sequence - b.info.sequence);
    const shown = JSON.stringify(entries);
    if (shown === this.shown) return;
    this.shown = shown;
    this.warPlayList.refreshList(entries);
  }
}
