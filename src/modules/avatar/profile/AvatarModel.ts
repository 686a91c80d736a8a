import type { RoleInfo } from '#boot/client.ts';
import { LoginUtil } from '#boot/LoginUtil.ts';
import { FunctionID } from '#boot/platform/FunctionID.ts';
import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import { AvatarConfig } from './AvatarConfig.ts';
import { AvatarUtil } from './AvatarUtil.ts';
import { getInitValue, player } from './config/tables.ts';
import { listeners } from './listeners.ts';
import type { AvatarUpdate } from './messages.ts';
import { PlayerRewards } from './PlayerRewards.ts';
import { ProState } from './ProState.ts';

/** Local mark: the player was asked to rate the game. */
const ratingAsked = 'Wxhp';

/** The player: his record, what he owns and what he may do. Every module reads it. */
export class AvatarModel extends PlayerRewards {
  private needShowOffLineEarn = false;
  private offLineEarnData: MessageBody<'AVATAR_OFFDATA_PUSH'> | undefined;

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(...listeners);
    // A new login may ask again.
    platform.saveLocalData(ratingAsked, 0);
  }

  override updateAvatarData(update: AvatarUpdate): void {
    super.updateAvatarData(update);
    this.popWxhp();
  }

  /** Asks once in a login whether the player likes the game, where there is a store to say so. */
  popWxhp(): void {
    const { lv = 0, rating } = this.avatarInfo ?? {};
    if (rating || !(lv >= Number.parseInt(getInitValue('scoreLevel'), 10))) return;
    if (!platform.enableFunc(FunctionID.WXHAOPING) || Number(platform.getLocalDataByKey(ratingAsked)) !== 0) return;
    App.ViewManager.open(ViewConst.WxhpMainView);
    platform.saveLocalData(ratingAsked, 1);
  }

  // ---- levels ----

  getLevelUpExp(): number {
    return AvatarConfig.getLevelUpExpByLevel(this.getLv());
  }

  /** How many troops the lord can lead. */
  getTotalTroops(): number {
    return AvatarConfig.getTroopsByRank() + AvatarConfig.getTroopsByPrestige() + AvatarConfig.getTroopsByProsperity();
  }

  getEmbattlePosUnlock(position: number) {
    return AvatarUtil.getEmbattlePosUnlock(position, this.getLv());
  }

  /** Whether the formation of that number is open to the player, and from which VIP level on; the first is 1. */
  getTroopsOpenUnlock(slot: number): { isUnlock: boolean; needVipLv: number | undefined } {
    const needVipLv = AvatarConfig.troopsOpenList[slot - 1];
    return { isUnlock: needVipLv !== undefined && (this.avatarInfo?.v ?? 0) >= needVipLv, needVipLv };
  }

  getLeftBuyVitTime(): number {
    return (AvatarConfig.getVipInfoByVipLevel()?.buyenemy ?? 0) - (this.avatarInfo?.dBuy ?? 0);
  }

  getLeftBuyOrderTime(): number {
    return (AvatarConfig.getVipInfoByVipLevel()?.buyorders ?? 0) - (this.avatarInfo?.sBuy ?? 0);
  }

  /** Power of the troops at home. */
  getArmyStrength(): number {
    const { inf = 0, cav = 0, arc = 0, adv = 0 } = this.avatarInfo ?? {};
    const strengthOf = (kind: number) => player.arms[kind]?.strength ?? 0;
    return [inf, cav, arc, adv].reduce((sum, troops, at) => sum + troops * strengthOf(at + 1), 0);
  }

  /** Power of the lord himself. */
  getAvatarStrength(): number {
    const { lv = 0, mlv = 0, pre = 0 } = this.avatarInfo ?? {};
    const learned = (this.getCurTalentPage()?.un ?? []).filter(({ c }) => player.talentshow[c]);
    const rows = [
      player.levelup[lv],
      player.rank[mlv],
      player.prestige[pre],
      ...learned.map(({ id }) => player.talent[id]),
    ];
    return rows.reduce((sum, of) => sum + (of?.strength ?? 0), 0);
  }

  /** What the city suffers. Nothing while its prosperity is neither full nor low. */
  getCityStateByPro(): ProState | undefined {
    const { pro = 0, pm = 0 } = this.avatarInfo ?? {};
    if (pro === pm) return ProState.health;
    // The lowest limit that the city has fallen below: it is below all higher ones, too.
    const [worst] = (['smokePercent', 'firePercent', 'stopProduction'] as const)
      .map((key) => ({ limit: Number(player.world[key]?.value) * pm, state: ProState[key] }))
      .filter(({ limit }) => pro < limit)
      .sort((one, other) => one.limit - other.limit);
    return worst?.state;
  }

  /** What channels are told of him. */
  getRoleInfo(): RoleInfo | undefined {
    const record = this.avatarInfo;
    if (!record) return undefined;
    const { id = '', ne = '' } = LoginUtil.accountData?.lastServer ?? {};
    return {
      role_id: record.id,
      role_name: record.n,
      role_level: record.lv,
      server_id: id,
      server_name: ne,
      has_gold: record.g,
      vip_level: record.v,
      role_power: record.s,
      create_time: Math.floor(record.ct / 1000),
    };
  }

  // ---- what the city has done without its lord ----

  getIsNeedShowOfflineEarn(): boolean {
    return this.needShowOffLineEarn;
  }

  setIsNeedShowOfflineEarn(value: boolean): void {
    this.needShowOffLineEarn = value;
  }

  setOfflineEarnData(body: MessageBody<'AVATAR_OFFDATA_PUSH'>): void {
    this.offLineEarnData = body;
  }

  getOfflineEarnData(): MessageBody<'AVATAR_OFFDATA_PUSH'> | undefined {
    return this.offLineEarnData;
  }
}

registerClass('AvatarModel', AvatarModel);
