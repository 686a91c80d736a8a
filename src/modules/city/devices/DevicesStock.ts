import { toNumbers } from '#common/cells/pairs.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { filled } from '#common/text/templates.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { attrScore, type GearAttr, sumAttrs } from '#modules/equip/attributes/gearAttrs.ts';
import { BookCategory } from '#modules/equip/book/BookConst.ts';
import type { DeviceSkillRow } from '#modules/hero/hero/skills/rows.ts';
import { SkillConfig } from '#modules/hero/hero/skills/SkillConfig.ts';
import type { ItemCount } from '#modules/items/bag/messages.ts';
import { DevicesConfig } from './DevicesConfig.ts';
import { DevicesUpType, deviceSlots } from './DevicesConst.ts';
import { type DeviceSkill, DevicesVo } from './DevicesVo.ts';
import { activeSuit, attrsIn, countFor, deviceAttrs } from './deviceRules.ts';
import type { DeviceRecord, DevicesUpdate } from './messages.ts';
import type { DeviceSuitRow } from './rows.ts';

/** The lord's devices, the slots in which they stand, and what they give. */
export class DevicesStock extends BaseModel {
  dsObjVo: Record<string, DevicesVo> = {};
  /** The uuid in each slot. */
  loc: Readonly<Record<number, string>> = {};
  /** Kept as it came: which sets count is reckoned here. */
  suits: unknown;
  /** Free draws that were used today. */
  ft = 0;
  /** The spare devices in the order of the bag: red dots ask for them again and again between two changes. */
  private spare: readonly DevicesVo[] | undefined;

  updateData({ loc, suits, ft, ds, dv, ob }: DevicesUpdate): void {
    this.loc = loc ?? this.loc;
    this.suits = suits ?? this.suits;
    this.ft = ft ?? this.ft;
    for (const record of [...(ds ?? []), ...(dv ?? [])]) this.createDevicesVo(record);
    if (ob) ItemUtils.showItems(ob);
  }

  // ---- devices ----

  /** A device of which the tables know nothing can't be shown, and is left out. */
  createDevicesVo(record: DeviceRecord): void {
    const device = this.voOf(record, this.dsObjVo[record.uuid]);
    if (device) this.dsObjVo[record.uuid] = device;
    this.spare = undefined;
  }

  /** A device that nobody owns, as it comes. */
  createVo(id: number): DevicesVo | undefined {
    return this.voOf({ tid: id, uuid: '', lv: 0, slv: 0, on: false });
  }

  /** Another lord's device, or a known one brought up to date. */
  voOf(record: DeviceRecord, known?: DevicesVo): DevicesVo | undefined {
    const conf = DevicesConfig.getConfVo(record.tid);
    if (!conf) return undefined;
    const device = known ?? new DevicesVo(record, conf);
    device.update(record);
    device.conf = conf;
    device.skillData = this.skillAt(device, device.slv);
    device.score = this.getDevicesScore(device);
    return device;
  }

  updateVo = (uuid: string): DevicesVo | undefined => this.dsObjVo[uuid];

  delDevices(uuids: readonly string[]): void {
    for (const uuid of uuids) delete this.dsObjVo[uuid];
    this.spare = undefined;
  }

  /** The device in a slot. Nothing for an empty slot, also where the device is gone and its uuid is still named. */
  wornIn = (slot: number): DevicesVo | undefined => this.dsObjVo[this.loc[slot] ?? ''];

  protected get worn(): DevicesVo[] {
    return deviceSlots.flatMap((slot) => this.wornIn(slot) ?? []);
  }

  getMyWearTid = (): number[] => this.worn.map(({ tid }) => tid);

  // ---- what a device gives ----

  getSkillDesc = (row: DeviceSkillRow, star: number): string[] =>
    toNumbers((row.descvalue ?? '').split(';')[DevicesConfig.getSkillLv(star)]).map((value) => `${value}%`);

  skillAt({ conf }: DevicesVo, star: number): DeviceSkill {
    const row = SkillConfig.devices[conf.skillgroup];
    return {
      skillLv: DevicesConfig.getSkillLv(star),
      skillIcon: row?.icon ?? '',
      skillName: row?.name ?? '',
      desc: row ? filled(row.desc, this.getSkillDesc(row, star)) : '',
    };
  }

  getDevicesAttr = ({ conf, lv, slv }: DevicesVo, level = lv): GearAttr[] =>
    deviceAttrs(conf, level, DevicesConfig.getStarRatio(conf.id, slv));
  getAttrScore = (attribute: GearAttr): number => attrScore(attribute, DevicesConfig.ratios);
  getDevicesScore = (device: DevicesVo): number =>
    this.getDevicesAttr(device).reduce(
      (total, attribute) => total + this.getAttrScore(attribute),
      DevicesConfig.getSkillScore(device.conf.quality, device.skillData.skillLv),
    );

  /** What all devices in the slots give, with the sets. */
  getAllAttr = (type: number): Record<number, number> =>
    sumAttrs(
      [
        ...this.worn.flatMap((device) => this.getDevicesAttr(device)),
        ...Object.values(DevicesUpType).flatMap((kind) => this.getSuitAttr(kind)),
      ],
      type,
    );

  // ---- sets ----

  getNeedNum = (row: DeviceSuitRow): number => countFor(row, this.worn);
  getMaxVo = (kind: number): DeviceSuitRow | undefined => activeSuit(DevicesConfig.getUpgradeConfList(kind), this.worn);
  isMaxVo = ({ id }: DeviceSuitRow, kind: number): boolean => this.getMaxVo(kind)?.id === id;
  getSuitAttr = (kind: number): GearAttr[] => attrsIn(this.getMaxVo(kind)?.attr ?? '');

  // ---- the bag ----

  getPackList(): readonly DevicesVo[] {
    this.spare ??= sortedBy(
      Object.values(this.dsObjVo).filter(({ on }) => !on),
      ({ conf }) => -conf.quality,
      ({ score }) => -score,
    );
    return this.spare;
  }

  /** Whole devices, or their pieces. */
  getListByKind(kind: typeof BookCategory.BookStop): readonly DevicesVo[];
  getListByKind(kind: BookCategory): readonly (DevicesVo | ItemCount)[];
  getListByKind(kind: BookCategory): readonly (DevicesVo | ItemCount)[] {
    if (kind === BookCategory.BookStop) return this.getPackList();
    return modelOf(ControllerConst.Pack)?.getDevicesPieceList() ?? [];
  }

  /** New devices of that kind, with which stars are paid. `except`: the one that is to rise. */
  getItemCount = (id: number, except?: number | string): number =>
    this.getPackList().filter(({ tid, uuid, lv, slv }) => tid === id && uuid !== except && lv + slv === 0).length;
}
