import { ColorUtils } from '#common/look/ColorUtils.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { DevicesConst } from '#modules/city/devices/DevicesConst.ts';
import { ArmorConst } from '#modules/equip/armor/ArmorConst.ts';
import { ArtifactConst } from '#modules/equip/artifact/ArtifactConst.ts';
import { BookConst } from '#modules/equip/book/BookConst.ts';
import { EquipConst } from '#modules/equip/equip/EquipConst.ts';
import { FeatherConst } from '#modules/equip/feather/FeatherConst.ts';
import { GodsuitConst } from '#modules/equip/godsuit/GodsuitConst.ts';
import { HeroConst } from '#modules/hero/hero/HeroConst.ts';
import { ChatConst } from '../ChatConst.ts';
import type { Share } from './Share.ts';

/** The row of `chat_share` for equipment from a report. */
const reportedGear = 72;

/** Things are shared by the module that owns them, all else as a text of the chat. */
export function sendShare(share: Share, channel: number): void {
  const { shareId = 0, fill = [], svo, uuid = '', heroId = 0, uid = '', equipRp } = share;
  const { ControllerManager: modules } = App;
  const post = (template: number, values: NonNullable<Share['fill']>, thing?: string) =>
    modules.applyFunc(ControllerConst.Chat, ChatConst.CHAT_TEXT_SHARE_REQ, channel, template, values, thing);
  const senders: Record<ShareType, () => unknown> = {
    [ShareType.RANK]: () => post(shareId, fill),
    [ShareType.TEXT]: () => post(shareId, fill, svo),
    [ShareType.REPORTEQUIP]: () =>
      equipRp &&
      post(
        reportedGear,
        [ColorUtils.getColorValueByQuality(equipRp.quality), equipRp.name],
        JSON.stringify({ evo: equipRp.evo }),
      ),
    [ShareType.EQUIP]: () => modules.applyFunc(ControllerConst.Equip, EquipConst.EQUIP_SHARE_REQ, uuid, channel),
    [ShareType.HERO]: () => modules.applyFunc(ControllerConst.Hero, HeroConst.HERO_SHARE_REQ, heroId, channel),
    [ShareType.ARTIFACT]: () =>
      modules.applyFunc(ControllerConst.Artifact, ArtifactConst.ARTIFACT_SHARE_REQ, uid, channel),
    [ShareType.ORDNANCE]: () => modules.applyFunc(ControllerConst.Book, BookConst.BOOK_SHARE_REQ, uid, channel),
    [ShareType.ARMOR]: () => modules.applyFunc(ControllerConst.Armor, ArmorConst.ARMOR_SHARE_REQ, uid, channel),
    [ShareType.FEATHER]: () => modules.applyFunc(ControllerConst.Feather, FeatherConst.FEATHER_SHARE_REQ, uid, channel),
    [ShareType.GODSUIT]: () => modules.applyFunc(ControllerConst.Godsuit, GodsuitConst.GODSUIT_SHARE_REQ, uid, channel),
    [ShareType.DEVICES]: () => modules.applyFunc(ControllerConst.Devices, DevicesConst.DEVICES_SHARE_REQ, uid, channel),
  };
  senders[share.shareType]();
}
