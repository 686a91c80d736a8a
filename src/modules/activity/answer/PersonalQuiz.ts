import { serverDate } from '#common/time/serverDate.ts';
import { clock } from '#engine/clock.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { AnswerConfig } from './AnswerConfig.ts';

/** A question to the lord alone, which comes after some time in the game. */
export abstract class PersonalQuiz extends BaseModel {
  /** When the one that waits was asked, in milliseconds of the server's clock; absent: none waits. */
  open: number | undefined;
  /** Since when the time in the game counts, by `clock.now`, and the seconds before that. */
  protected started: number | undefined;
  onTime = 0;
  /** Seconds in the game that it takes until there is a question, or half of them. */
  onlineTime: number | undefined;
  halve: number | undefined;
  /** Seconds for which a question waits: without end until the server has told. */
  lifeTime = Number.POSITIVE_INFINITY;
  /** Questions so far. */
  pn: number | undefined;
  /** Row of `answer_principal`. */
  tid: number | undefined;
  /** What a right answer brings. */
  correct: readonly Reward[] = [];
  /** 0: the last answer was wrong. */
  answer: number | undefined;

  private asked: ServerRequest | undefined;

  getOnlineTime = (): number =>
    this.started === undefined ? 0 : this.onTime + Math.ceil((clock.now() - this.started) / 1000);

  /** For how many seconds the question has waited. */
  getopTime(): number | undefined {
    return this.open === undefined ? undefined : (serverDate() - this.open) / 1000;
  }

  /** Whether the lord has been here long enough for another question. */
  isOpenAvatarAnswer(): boolean {
    const { onlineTime, pn, started } = this;
    const level = modelOf(ControllerConst.Avatar)?.avatarInfo?.lv;
    if (level === undefined || onlineTime === undefined || pn === undefined || started === undefined) return false;
    const [lowest = 0, highest = 0] = String(AnswerConfig.getInitValue('grade')).split(',').map(Number);
    const needed = this.halve ? onlineTime / 2 : onlineTime;
    return (
      lowest <= level &&
      level <= highest &&
      needed <= this.getOnlineTime() &&
      pn < Number(AnswerConfig.getInitValue('maximum'))
    );
  }

  /** False while one of its requests is on its way: the city's timer asks every second. */
  get mayAsk(): boolean {
    return !this.asked?.waiting;
  }

  noteAsked(request: ServerRequest | undefined): void {
    this.asked = request ?? this.asked;
  }
}
