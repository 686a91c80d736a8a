import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import type { PartsOf } from '#engine/layout/node.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import { MovieClipEx } from '#framework/animation/MovieClipEx.ts';
import { FightDialogView } from '#modules/fight/dialogue/FightDialogView.ts';
import { FightConfig } from '#modules/fight/fight/FightConfig.ts';
import { WorldArmyGroup } from '#modules/world/armies/WorldArmyGroup.ts';
import { BattleConfig } from '../BattleConfig.ts';
import { bubbleOf, linesOf } from './bubbles.ts';
import { Coalition } from './Coalition.ts';
import type { GuideChapterSkin } from './GuideChapterSkin.ts';
import { ProloguePost } from './ProloguePost.ts';
import { fightPoints, marches, moveInpos, ownArmy, type PostIndex, retreat } from './places.ts';

export const lastPost = 2;
/** The last post and the field before it fill the screen. */
const closeUp = { scale: 1.28, centerX: -41, centerY: 192 };
/** What the lord says as the last post falls. */
const victoryLine = 79;

/** All that moves on the first chapter's map. It decides nothing: each scene calls back when it has been played. */
export class PrologueStage {
  readonly posts: readonly [ProloguePost, ProloguePost, ProloguePost];
  private readonly coalition: Coalition;
  private readonly armyGroup = new WorldArmyGroup();
  private endDialogView: FightDialogView | undefined;

  constructor(private readonly view: Group & PartsOf<typeof GuideChapterSkin>) {
    const cries = linesOf('prologueTalk');
    this.coalition = new Coalition(view);
    const post = (index: PostIndex) => view.postsGp.add(new ProloguePost(index, view.mainBg));
    this.posts = [post(0), post(1), post(2)];
    for (const each of this.posts) each.setCry(cries[each.postIndex] ?? 0, view.mainBg);
  }

  /** The heroes gather before the last post. */
  gather(done: () => void): void {
    const cry = this.posts[lastPost].smallDialogGp;
    const hush = () => assign(cry, { visible: false });
    this.zoomIn(670).call(() => {
      cry.visible = true;
      this.coalition.moveIn(1000, () => this.coalition.boast(hush, done));
    });
  }

  /** An army marches to the post; at the last one all heroes charge. */
  attack(index: PostIndex, arrived: () => void): void {
    const time = Number(BattleConfig.getInitValue('moveTime')) || 0;
    if (index === lastPost) {
      this.coalition.armyGoAhead(time);
      tweenOf(this.view.qbGp).wait(time).call(arrived);
      return;
    }
    const cry = this.posts[index].smallDialogGp;
    cry.visible = true;
    // Else it would still show through the result.
    const fight = () => {
      cry.visible = false;
      arrived();
    };
    this.armyGroup.release();
    this.armyGroup.setData(this.view.armyGp, marches[index].start, marches[index].end, time, fight);
  }

  /** The attack has come to nothing: all is as before it. */
  withdraw(index: PostIndex): void {
    this.posts[index].smallDialogGp.visible = false;
    if (index === lastPost) this.coalition.moveIn(100);
  }

  /** One of the first two posts falls. */
  playKillAction(index: PostIndex, done: () => void): void {
    const post = this.posts[index];
    const clip = this.view.armyGp.add(new MovieClipEx());
    clip.initMc('plix_jsdt_gjtx', () => {
      for (const part of [post.armyImg, post.xiaoBingGp, post.smallDialogGp]) part.visible = false;
      assign(clip, { anchorX: 135, anchorY: 68 }, fightPoints[index]);
      clip.setScale(1.4);
      clip.changeSpeedRate(1.5);
      clip.gotoAction('act', 1, () => {
        clip.destroy();
        done();
      });
    });
  }

  /** The last post falls, and the heroes have their say. */
  playFinale(done: () => void): void {
    const { armyGp, mainBg, zhoujiaoImg } = this.view;
    const { start } = moveInpos[ownArmy];
    const { x, y } = fightPoints[lastPost];
    this.zoomIn(0);
    this.coalition.moveIn(100);
    this.coalition.setHeadVisible(ownArmy, false);
    const bubble = mainBg.add(bubbleOf(victoryLine, start.x + 80, start.y - 200));
    for (const part of [zhoujiaoImg, this.posts[lastPost].xiaoBingGp]) part.visible = false;
    const onComplete = () => {
      bubble.destroy();
      this.coalition.setHeadVisible(ownArmy, true);
      this.endDialogView ??= this.view.add(new FightDialogView(FightConfig.getDialogue));
      this.endDialogView.open(BattleConfig.getInitValue('endDialogue'), done);
    };
    App.SkeletonUtils?.addUIEffect(armyGp, 'cczd_db_gc_001', x, y, 1, { scaleX: 0.67, scaleY: 0.67, onComplete });
  }

  /** The beaten enemy leaves the map. */
  retreat(): void {
    const { armyGroup, view } = this;
    armyGroup.release();
    armyGroup.setData(view.armyGp, retreat.start, retreat.end, 4000, () => armyGroup.release(), 1.5, false);
  }

  private zoomIn(time: number): Tween {
    for (const post of this.posts.slice(0, lastPost)) post.leave();
    Tween.remove(this.view.scaleGp);
    return tweenOf(this.view.scaleGp).to(closeUp, time);
  }

  release(): void {
    this.armyGroup.release();
    this.coalition.release();
    this.endDialogView?.distory();
    // Effects that play off the stage would still call back.
    this.view.armyGp.destroy();
  }
}
