import { mergeRecord } from '#common/records/mergeRecord.ts';
import { Countdown } from '#common/time/Countdown.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AltarConfig } from './AltarConfig.ts';
import { AltarBatState, AltarType, AltarViewType } from './AltarConst.ts';
import type { AltarUpdate } from './messages.ts';

export interface AltarCard {
  readonly id: number;
  readonly state: AltarBatState;
}

/** Which altars and battles are open, and what the player looks at: that outlives the screen, which a battle closes. */
export class AltarModel extends BaseModel {
  open: readonly number[] | undefined;
  pass: readonly number[] | undefined;
  private cds: ReadonlyMap<number, Countdown> = new Map();
  viewType: AltarViewType = AltarViewType.join;
  altarType: AltarType = AltarType.B;
  private battle_ID = 0;
  /** The player has been at the altars in this login. */
  isJoin = false;

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(ViewConst.AltarView, ViewConst.WarHallView, ViewConst.HomeBase);
  }

  override takeOver({ viewType, altarType, battle_ID }: this): void {
    this.viewType = viewType;
    this.altarType = altarType;
    this.battle_ID = battle_ID;
  }

  updateData({ open, pass, cds }: AltarUpdate): void {
    mergeRecord<Pick<AltarModel, 'open' | 'pass'>>(this, { open, pass });
    if (cds) this.cds = new Map(cds.map(({ k, v }) => [k, new Countdown(v)]));
  }

  /** Absent for an altar that is closed. */
  getTime = (altar: number): Countdown | undefined => this.cds.get(altar);

  /** Seconds for which it stays open. */
  getCD = (altar: number): number => this.getTime(altar)?.left ?? 0;

  getCardList(): AltarCard[] {
    const { pass, not, open } = AltarBatState;
    return (AltarConfig.AltarObj[this.altarType] ?? []).map((id) => {
      const state = this.pass?.includes(id) ? pass : open;
      return { id, state: this.open?.includes(id) ? state : not };
    });
  }

  /** The chosen battle. Until one is chosen: the next to win, or the last one. */
  get battleID(): number {
    const cards = this.getCardList();
    this.battle_ID ||= (cards.find(({ state }) => state === AltarBatState.open) ?? cards.at(-1))?.id ?? 0;
    return this.battle_ID;
  }
  set battleID(battle: number) {
    this.battle_ID = battle;
  }

  /** 1 once a day, until he goes to the altars. */
  getRedNum = (): 0 | 1 => (modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.fo && !this.isJoin ? 1 : 0);
}
