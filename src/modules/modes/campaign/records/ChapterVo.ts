import { splitMuilt } from '#common/cells/pairs.ts';
import { App } from '#framework/App.ts';
import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ChapterBoxState } from '../BattleConst.ts';
import type { ChapterEntry, PostEntry } from '../messages.ts';
import type { ChapterRow, PostRow } from '../rows.ts';
import { PostVo } from './PostVo.ts';

/** The stars that open a box, and its drop. */
export type StarBox = readonly string[];

const boxCount = 3;

/** A chain of posts, with three boxes for their stars. */
export class ChapterVo {
  isLocked = true;
  isPassedAll = false;
  /** 1 from the opening of an elite chapter until its map is looked at. */
  newOpened = 0;
  starNum = 0;
  /** Thresholds of the boxes that were taken. */
  starGot: readonly number[] = [];
  newOpenPostId: number | undefined;

  readonly posts: Readonly<Record<number, PostVo | undefined>>;
  /** Posts by rising id. */
  readonly outPosts: readonly PostVo[];
  readonly id;
  readonly name;
  readonly desc;
  readonly type;
  readonly previous;
  readonly next;
  readonly openLv;
  readonly firstPost;
  readonly lastPost;
  readonly starReward: readonly StarBox[];
  readonly starLimit;
  /** Pictures: of its card, of its battles' ground, of its map. */
  readonly backPic;
  readonly batScene;
  readonly stageScene;
  /** 1: passing all of it is celebrated. */
  readonly clearIcon;

  constructor(row: ChapterRow, posts: readonly PostRow[]) {
    this.outPosts = posts.map((post) => new PostVo(post)).sort((a, b) => a.id - b.id);
    this.posts = Object.fromEntries(this.outPosts.map((post) => [post.id, post]));
    this.id = row.id;
    this.name = row.name;
    this.desc = row.desc;
    this.type = row.type;
    this.previous = row.previous;
    this.next = row.next;
    this.openLv = row.openlv;
    this.firstPost = row.firstpost;
    this.lastPost = row.lastpost;
    this.starReward = row.starreward ? splitMuilt(row.starreward, ';', ',') : [];
    this.starLimit = row.starnum;
    this.backPic = row.backpic;
    this.batScene = row.batscene;
    this.stageScene = row.stagescene;
    this.clearIcon = row.clearicon;
  }

  /** `isUpdate`: it has just happened, and is not merely loaded. */
  refreshChapterData({ ss, sa, p, os = [] }: ChapterEntry, isUpdate = false): void {
    if (isUpdate && this.isLocked && this.type === ChapterKind.ELITE) this.newOpened = 1;
    this.isLocked = false;
    this.starNum = ss ?? this.starNum;
    this.starGot = sa ?? this.starGot;
    if (p !== undefined) this.isPassedAll = p === 1;
    for (const entry of os) this.posts[entry.i]?.refreshPostData(entry);
  }

  /** The first post that these entries would open. */
  getOpenNewPostId(entries: readonly PostEntry[] = []): number | undefined {
    this.newOpenPostId = entries.find(({ i }) => this.posts[i]?.isLocked)?.i;
    return this.newOpenPostId;
  }

  getLockedTip(): string {
    const before = modelOf(ControllerConst.Battle)?.getChapterDataById(this.previous);
    if (!before) return '';
    const { NORMAL, ELITE, TRIAL } = ChapterKind;
    return App.tr({ [NORMAL]: 1555, [ELITE]: 1579, [TRIAL]: 1583 }[this.type], this.openLv, before.name);
  }

  getBoxState(): ChapterBoxState {
    if (this.starGot.length >= boxCount) return ChapterBoxState.GOTTEN;
    const canGet = this.starReward.some(([stars]) => this.getBoxIsCanGet(Number(stars)));
    return canGet ? ChapterBoxState.CANGET : ChapterBoxState.NOTREACH;
  }

  getBoxIsCanGet(stars: number): boolean {
    return this.starNum >= stars && !this.getBoxHadGot(stars);
  }

  getBoxHadGot(stars: number): boolean {
    return this.starGot.includes(stars);
  }
}
