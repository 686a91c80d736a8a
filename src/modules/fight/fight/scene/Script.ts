import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GetHeroType } from '#framework/ids/GetHeroType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { AvatarSettingIds } from '#modules/avatar/profile/AvatarSettingIds.ts';
import { GuideConfig } from '#modules/mission/guide/GuideConfig.ts';
import { FightConfig } from '../FightConfig.ts';
import { FightInfluence } from '../FightConst.ts';
import type { FightPost } from '../FightViewData.ts';
import type { Playback, Screen } from './Playback.ts';

/** When something may be said: after the opening, after each act, before an anger skill. */
export const DialogueKind = { opening: 1, ending: 2, anger: 3 } as const;
export type DialogueKind = (typeof DialogueKind)[keyof typeof DialogueKind];

const waits = {
  [DialogueKind.opening]: 'opLate',
  [DialogueKind.ending]: 'edLate',
  [DialogueKind.anger]: 'skillLate',
} as const;

/** The position of the enemy whose fall ends the scripted battle. */
const villain = 5;

/** What is said and shown in the battles of the tutorial and the campaign. */
export class Script {
  /** The campaign's battle that has the words of the tutorial's. */
  private isPerformance = false;
  /** A post's words are heard only once. */
  private isPlayFightDialog = false;
  private isCanPlayEnding = true;
  private isStopped = false;
  /** What opens when `left` milliseconds of battle time have passed. */
  private delayed: { left: number; readonly open: () => void } | undefined;

  constructor(
    private readonly battle: Playback,
    private readonly screen: Screen,
    private readonly post: FightPost | undefined,
  ) {}

  checkHeroShow(): void {
    if (!this.post) return;
    const { id, opening, ending, heroShow } = this.post;
    const key = AvatarSettingIds.DARGON_HERO_SHOW;
    this.isPerformance = id === FightConfig.getStoryNumber('performance');
    // The first chapter and the elite posts have the highest ids, and would silence all normal ones.
    if (!opening && !ending && !heroShow) return;
    if (id <= Number(modelOf(ControllerConst.Avatar)?.getAvatarSettting(key))) return;
    this.isPlayFightDialog = true;
    App.ControllerManager.applyFunc(ControllerConst.Avatar, AvatarConst.AVATAR_SETTINGUPDATE_REQ, key, String(id));
  }

  /** True if something is said, now or soon; only then `after` is called, at its end. */
  checkFightDialog(kind: DialogueKind, hero?: number, after?: () => void): boolean {
    if (this.battle.isGuideFight || this.isPerformance) {
      if (kind === DialogueKind.ending && !this.takeEnding(villain)) return false;
      return this.say(GuideConfig.getGuideFightDialog(kind, hero), FightConfig.getStoryNumber(waits[kind]), after);
    }
    if (!this.post || !this.isPlayFightDialog || kind === DialogueKind.anger) return false;
    const { opening, ending, dead = 0, heroShow } = this.post;
    if (kind === DialogueKind.ending)
      return this.takeEnding(dead) && this.say(ending, FightConfig.getStoryNumber('edLate'));
    if (!heroShow) return this.say(opening, 0);
    this.schedule(FightConfig.getStoryNumber('showLate'), () => this.reveal(heroShow, opening));
    return true;
  }

  /** True once: when the enemy at that position has fallen. */
  private takeEnding(pos: number): boolean {
    if (!this.isCanPlayEnding || this.battle.armies.getHero(FightInfluence.RU, pos)?.alive !== false) return false;
    this.isCanPlayEnding = false;
    return true;
  }

  private say(lines: string | undefined, delay: number, after?: () => void): boolean {
    if (!lines) return false;
    const { pauses } = this.battle;
    this.schedule(delay, () => {
      pauses.pauseAll();
      this.screen.showDialogue(lines, () => {
        after?.();
        pauses.resumeAll();
      });
    });
    return true;
  }

  private reveal(hero: number, opening: string | undefined): void {
    const { pauses } = this.battle;
    const goOn = () => {
      if (!this.isStopped && !this.say(opening, 0)) pauses.resumeAll();
    };
    pauses.pauseAll();
    if (!App.ViewManager.open(ViewConst.RecruitShowHeroView, hero, GetHeroType.Recruit, goOn, goOn)) goOn();
  }

  private schedule(delay: number, open: () => void): void {
    if (delay > 0) this.delayed = { left: delay, open };
    else open();
  }

  update(elapsed: number): void {
    const { delayed } = this;
    if (!delayed) return;
    delayed.left -= elapsed;
    if (delayed.left > 0) return;
    this.delayed = undefined;
    delayed.open();
  }

  /** The reveal may outlive the battle. */
  stop(): void {
    this.isStopped = true;
  }
}
