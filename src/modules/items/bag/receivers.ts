import { Log } from '#engine/Log.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { ModelOf, ModuleId } from '#framework/Modules.ts';
import { modelOf } from '#framework/modelOf.ts';
import { noteVipLevel } from '#modules/avatar/profile/recordUpdated.ts';
import type { ItemUpdate } from './messages.ts';

type Key = keyof ItemUpdate;

/** Hands one module its part of a change, and lets it tell its views. */
const to =
  <Name extends Key, Id extends ModuleId>(
    key: Name,
    module: Id,
    take: (model: ModelOf<Id>, value: NonNullable<ItemUpdate[Name]>) => unknown,
    after?: () => unknown,
  ) =>
  (update: ItemUpdate): void => {
    const value = update[key];
    const model = modelOf(module);
    if (!value || !model) return;
    try {
      take(model, value);
      (model as BaseModel).notify(ProtoType.ITEM_UPDATE_PUSH);
      after?.();
    } catch (error) {
      Log.error(`The change "${key}" was not taken over:`, error);
    }
  };

/** The festivals' things lie in the bag, but their screens hear only of their own model. */
function tellFestivals(): void {
  for (const module of [ControllerConst.MoonCakeAct, ControllerConst.NationalDayAct]) {
    const festival = modelOf(module);
    if (festival?.isExist && festival.actData?.actState === ActState.running) festival.notify();
  }
}

/** A buff may change what armies can carry that are gathering now. */
const loadArmies = () => modelOf(ControllerConst.World)?.updateTaskCarryMax();

/**
 * Who keeps what of all that an action has changed. The order counts: a chart that comes and goes with one push is gone in
 * the end.
 */
const receivers = [
  to('item', ControllerConst.Pack, (bag, items) => bag.refreshItemsData(items), tellFestivals),
  to('uar', ControllerConst.Armor, (charts, records) => charts.addArmor(records)),
  to('ua', ControllerConst.Avatar, (player, record) => {
    noteVipLevel(player, record);
    player.updateAvatarData(record);
  }),
  to('uh', ControllerConst.Hero, (heroes, records) => heroes.updateHeroList(records)),
  to('ue', ControllerConst.Equip, (gear, records) => gear.refreshEquipData(records)),
  to('rue', ControllerConst.Equip, (gear, records) => gear.removeEquip(records)),
  to('upb', ControllerConst.Book, (books, records) => books.refreshBookList(records)),
  to('rmb', ControllerConst.Book, (books, ids) => books.removeBook(ids)),
  to('ub', ControllerConst.Buff, (buffs, records) => buffs.updateBuff(records), loadArmies),
  to('rb', ControllerConst.Buff, (buffs, ids) => buffs.removeBuff(ids)),
  to('ulm', ControllerConst.League, (alliance, members) => alliance.loadMemberList(members)),
  to('um', ControllerConst.Maze, (maze, record) => maze.refreshDatasByService(record)),
  to('act', ControllerConst.Avatar, (player, parts) => player.updateAvatarActors(parts)),
  to('rmact', ControllerConst.Avatar, (player, ids) => player.removeAvatarActors(ids)),
  to('uai', ControllerConst.Artifact, (relics, records) => relics.addArtifactVosByPack(records)),
  to('rai', ControllerConst.Artifact, (relics, ids) => relics.delArtifactVosByPack(ids)),
  to('rar', ControllerConst.Armor, (charts, ids) => charts.delVosByPack(ids)),
  to('ufea', ControllerConst.Feather, (wings, records) => wings.addFeatherByPack(records)),
  to('rfea', ControllerConst.Feather, (wings, ids) => wings.delFeatherByPack(ids)),
  to('usl', ControllerConst.Feather, (wings, records) => wings.addSoulByPack(records)),
  to('rsl', ControllerConst.Feather, (wings, ids) => wings.delSoulByPack(ids)),
  to('ge', ControllerConst.Godsuit, (regalia, records) => regalia.createGodsuitVo(records)),
  to('rge', ControllerConst.Godsuit, (regalia, ids) => regalia.delGodsuit(ids)),
  to('upd', ControllerConst.Devices, (devices, records) => {
    for (const record of records) devices.createDevicesVo(record);
  }),
  to('rmd', ControllerConst.Devices, (devices, ids) => devices.delDevices(ids)),
];

/** Hands each module its part of a change. One that fails does not keep the others from theirs. */
export function handOut(update: ItemUpdate): void {
  for (const receive of receivers) receive(update);
}
