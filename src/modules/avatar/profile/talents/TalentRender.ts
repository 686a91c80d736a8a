import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { formatTime } from '#common/time/format.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { PlayerTalents } from '../PlayerTalents.ts';
import { showTalent } from './showTalent.ts';
import { TalentSkin } from './TalentSkin.ts';

export type TalentSkill = ReturnType<PlayerTalents['getTalentSkills']>[number];

const states = { works: 'icon/buffMorale', rests: 'icon/hourglass' } as const;

/** A skill to use, with the time that it still works or rests. */
export class TalentRender extends rowOf(TalentSkin)<TalentSkill> {
  private ticker!: Ticker;

  protected override childrenCreated(): void {
    this.levelGrp.visible = false;
    const show = (left: number) => {
      this.timerLb.text = formatTime(left);
    };
    // What the skill does after that, its screen knows.
    this.ticker = new Ticker(this.timerGrp, show, () => modelOf(ControllerConst.Avatar)?.notify());
  }

  protected override dataChanged(): void {
    const { talent, talentCdVo, level, selected } = this.data;
    const isLearned = this.data.unlock && level > 0;
    showTalent(this, talent, { ...this.data, unlock: isLearned });
    this.lightImg.visible = selected;
    const works = talentCdVo?.getEffectTime() ?? 0;
    const left = works > 0 ? works : (talentCdVo?.getRemainTime() ?? 0);
    this.stateImg.source = works > 0 ? states.works : states.rests;
    this.timerGrp.visible = left > 0;
    this.ticker.start(left > 0 ? new Countdown(left) : undefined);
  }
}
