import type { Drop } from '#common/items/drops.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { App } from '#framework/App.ts';
import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { PostEntry } from '../messages.ts';
import type { PostRow } from '../rows.ts';

/** `freeTime` of posts whose tries are not counted. */
const unlimited = -1;

/** One battle of the campaign against a fixed enemy. */
export class PostVo {
  isLocked = true;
  isPassed = false;
  star = 0;
  /** 1 for each star's condition that was met. */
  sd: readonly number[] = [];
  b: number | undefined;
  /** Tries since the server's last reset. */
  boughtChallengeNum = 0;
  didChallengeNum = 0;

  readonly id;
  readonly name;
  /** Its label within the chapter, and the one by which locked buildings name it. */
  readonly numStr;
  readonly key;
  readonly type;
  readonly chapterId;
  /** Posts that must be passed first. */
  readonly prepose: readonly string[];
  readonly next;
  readonly icon;
  readonly backPic;
  /** With `closeStar` 1 it has stars, and `desc` names their three conditions, with ";". */
  readonly closeStar;
  readonly desc;

  /** Groups of monsters: the usual enemy, and both sides of a forced fight. */
  readonly monsters;
  readonly npc;
  readonly enemy;
  /** Stamina for a fight, or for one run of a sweep. */
  readonly cost;
  readonly freeTime;
  readonly canRepeat;
  readonly canSweep;
  /** Every open position must hold a hero. */
  readonly lockOn;
  readonly leadExp;
  readonly heroExp;
  readonly firstDrop;
  readonly normalDrop;
  readonly raidDrop;

  /** What is said and shown in its battle; see `FightPost`. */
  readonly opening;
  readonly ending;
  readonly dead;
  readonly heroShow;
  /** The tutorial's step that starts when it is the current post. */
  readonly step;
  /** Main tasks: the one that forces its fight, and the one during which the first chapter lets it be tapped. */
  readonly mission;
  readonly misCondition;

  constructor(row: PostRow) {
    this.id = row.id;
    this.name = row.name;
    this.numStr = row.num;
    this.key = row.key;
    this.type = row.type;
    this.chapterId = row.chapterid;
    this.prepose = row.prepose ? String(row.prepose).split(';') : [];
    this.next = row.next;
    this.icon = row.icon;
    this.backPic = row.backpic;
    this.closeStar = row.closestar;
    this.desc = row.desc;
    this.monsters = row.monsters;
    this.npc = row.npc;
    this.enemy = row.enemy;
    this.cost = row.cost;
    this.freeTime = row.time;
    this.canRepeat = row.canrepeat;
    this.canSweep = row.cansweep;
    this.lockOn = row.lockon;
    this.leadExp = row.leadexp;
    this.heroExp = row.heroexp;
    this.firstDrop = row.firstdrop;
    this.normalDrop = row.normaldrop;
    this.raidDrop = row.raiddrop;
    this.opening = row.opening;
    this.ending = row.ending;
    this.dead = row.dead;
    this.heroShow = row.heroshow;
    this.step = row.step;
    this.mission = row.mission;
    this.misCondition = row.miscondition;
  }

  get postId(): number {
    return this.id;
  }

  get triesLeft(): number {
    return this.freeTime + this.boughtChallengeNum - this.didChallengeNum;
  }

  /** The first victory at a normal post costs no stamina. */
  get isFree(): boolean {
    return this.type === ChapterKind.NORMAL && !this.isPassed;
  }

  /** How many of the wished fights its tries allow. */
  limitedByTries(wished: number): number {
    return this.freeTime === unlimited ? wished : Math.min(wished, this.triesLeft);
  }

  refreshPostData({ s, p, sd, b }: PostEntry): void {
    this.isLocked = false;
    this.star = s ?? this.star;
    if (p !== undefined) this.isPassed = p === 1;
    this.sd = sd ?? this.sd;
    this.b = b;
  }

  isBeatAndCannotRepeat(): boolean {
    return this.isPassed && this.canRepeat !== 1;
  }

  getLockedTip(): string {
    const before = this.prepose.map((id) => modelOf(ControllerConst.Battle)?.getPostDataById(Number(id)));
    const missing = before.find((post) => post && !post.isPassed);
    return missing ? App.tr(1566, missing.name) : '';
  }

  getDropItems(): readonly Drop[] {
    return ItemConfig.getDropById(this.isPassed ? this.normalDrop : this.firstDrop);
  }

  /** The server chooses the line-up. */
  getIsForce(): boolean {
    const task = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
    return !!task && task.id === this.mission && !task.isFinished;
  }
}
