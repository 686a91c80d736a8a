import { mergeRecord } from '#common/records/mergeRecord.ts';
import { Countdown } from '#common/time/Countdown.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { type Positions, positionsOf } from '#modules/fight/embattle/data/lineUps.ts';
import { HeroPosType, KingBattleHeroState } from './KingBattleConst.ts';
import type { DraftState, PickRecord } from './messages.ts';

const heroesOfRow = 3;
const heroesOfLord = 6;

/** The pools from which both lords pick in turns, and whom they have picked. */
export class DuelDraft {
  fronts: readonly number[] = [];
  backs: readonly number[] = [];
  /** 1: the player's turn. */
  choice = 0;
  end = 0;
  myInfo: PickRecord | undefined;
  enemyInfo: PickRecord | undefined;
  pickTime = new Countdown(0);
  private lineUpTime = new Countdown(0);

  update({ fronts, backs, choice, end, players = [], ht, at }: DraftState): void {
    mergeRecord<DuelDraft>(this, { fronts, backs, choice, end });
    const me = modelOf(ControllerConst.Avatar)?.avatarInfo?.id;
    this.myInfo = players.find(({ aid }) => aid === me) ?? this.myInfo;
    this.enemyInfo = players.find(({ aid }) => aid !== me) ?? this.enemyInfo;
    if (ht) this.pickTime = new Countdown(ht / 1000);
    if (at) this.lineUpTime = new Countdown(at / 1000);
  }

  /** Nobody has told of a duel, or its heroes stand in their order by now. */
  get isGone(): boolean {
    return this.fronts.length === 0 || (this.end === 1 && this.getEmbattleLeftCD() === 0);
  }

  /** Seconds. */
  getSelectHeroLeftCD = (): number => this.pickTime.left;
  getEmbattleLeftCD = (): number => this.lineUpTime.left;

  getHeroListData(kind: HeroPosType = HeroPosType.ALL): number[] {
    return [...(kind === HeroPosType.BACK ? [] : this.fronts), ...(kind === HeroPosType.FRONT ? [] : this.backs)];
  }

  getHeroState(hero: number): KingBattleHeroState {
    if (this.myInfo?.hid.includes(hero)) return KingBattleHeroState.MYSEL;
    return this.enemyInfo?.hid.includes(hero) ? KingBattleHeroState.ENEMYSEL : KingBattleHeroState.UNSEL;
  }

  getHeroPos = (hero: number): HeroPosType => (this.fronts.includes(hero) ? HeroPosType.FRONT : HeroPosType.BACK);
  isFrontFull = (): boolean => (this.myInfo?.fn ?? 0) >= heroesOfRow;
  isBackFull = (): boolean => (this.myInfo?.bn ?? 0) >= heroesOfRow;

  isCanSeleted(hero: number): boolean {
    const isFull = this.getHeroPos(hero) === HeroPosType.FRONT ? this.isFrontFull() : this.isBackFull();
    return !isFull && this.getHeroState(hero) === KingBattleHeroState.UNSEL;
  }

  private slots = (info: PickRecord | undefined) => Array.from({ length: heroesOfLord }, (_, at) => info?.hid[at] ?? 0);
  getMyHeros = (): number[] => this.slots(this.myInfo);
  getEnemyHeros = (): number[] => this.slots(this.enemyInfo);

  /** The heroes of the front pool stand first, each row in the order of the picks. */
  getKingBatterEmBattle(): Positions {
    const picked = this.myInfo?.hid ?? [];
    const isFront = (hero: number) => this.fronts.includes(hero);
    return positionsOf([...picked.filter(isFront), ...picked.filter((hero) => !isFront(hero))]);
  }
}
