import { classNamed } from '#engine/classes.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { DevicesIconBase } from '#modules/city/devices/icons/DevicesIconBase.ts';
import { ArmorConfig } from '#modules/equip/armor/ArmorConfig.ts';
import type { ArmorIconBase } from '#modules/equip/armor/ArmorIconBase.ts';
import type { ArtifactIconNameView } from '#modules/equip/artifact/icons/ArtifactIconNameView.ts';
import { BookConfig } from '#modules/equip/book/BookConfig.ts';
import type { BookIconBaseView } from '#modules/equip/book/icons/BookIconBaseView.ts';
import { EquipUtils } from '#modules/equip/equip/EquipUtils.ts';
import type { EquipVo } from '#modules/equip/equip/EquipVo.ts';
import { FeatherConfig } from '#modules/equip/feather/FeatherConfig.ts';
import type { FeatherIconBase } from '#modules/equip/feather/icons/FeatherIconBase.ts';
import type { WingRecord } from '#modules/equip/feather/messages.ts';
import type { FeatherVo } from '#modules/equip/feather/records/FeatherVo.ts';
import type { SoulVo } from '#modules/equip/feather/records/SoulVo.ts';
import type { GodsuitIcon } from '#modules/equip/godsuit/icons/GodsuitIcon.ts';
import { DataIdKind } from '../DataIdKind.ts';
import type { Drop } from '../drops.ts';
import { ItemConfig } from '../ItemConfig.ts';
import type { ThingRow } from '../ItemRow.ts';
import type { BuffIconBase } from './BuffIconBase.ts';
import type { EquipIconBase } from './EquipIconBase.ts';
import type { ItemIconBase } from './ItemIconBase.ts';
import type { NameColour } from './nameColour.ts';

/** One icon of a list of rewards, costs or prizes, for things of every kind. */
export interface IconCell {
  readonly item: Drop;
  readonly showNum?: boolean;
  readonly showName?: boolean;
  readonly hideEff?: boolean;
  /** Marks pieces. */
  readonly showLeftIcon?: boolean;
  readonly color?: NameColour;
  /** The server's record of the very thing. */
  readonly serverVo?: object | undefined;
  /** Uid of a thing that the player owns. */
  readonly uid?: number | string;
  readonly showBg?: boolean;
  readonly showAttr?: boolean;
  /** Equipment does not show that it is protected. */
  readonly hideLock?: boolean;
  /** False: an item takes no taps. */
  readonly isEnabled?: boolean;
  /** Markup in the place of an item's count. */
  readonly numText?: string;
  readonly rtRed?: boolean;
  readonly cTick?: boolean;
}

const firstSoul = 82001;

const showBook = (id: number) => App.ViewManager.open(ViewConst.BookDetial, id);

/** The player's own piece may be gone by now: then it shows as it came. */
function gearOf({ item, uid, serverVo }: IconCell): EquipVo | undefined {
  const own = uid !== undefined && modelOf(ControllerConst.Equip)?.getEquipByUuid(uid);
  if (own) return own;
  const gear = EquipUtils.createEquipVo(item.id);
  if (serverVo) gear?.updateByServer(serverVo);
  return gear;
}

function wingOf({ item, uid, serverVo }: IconCell): FeatherVo | SoulVo | undefined {
  if (uid === undefined) return FeatherConfig.getFeatherOrSoulVo(item.id, serverVo as WingRecord | undefined);
  const model = modelOf(ControllerConst.Feather);
  return item.id >= firstSoul ? model?.getSoulVoByUid(String(uid)) : model?.getFeatherVoByUid(String(uid));
}

interface KindIcon {
  /** Name of its class. Those of other modules are there when their files are. */
  readonly type: string;
  readonly fill: (icon: never, cell: IconCell) => void;
}

const kind = <Icon>(type: string, fill: (icon: Icon, cell: IconCell) => void): KindIcon => ({ type, fill });

/** What icons of other modules are told. */
interface Named {
  showName(isShown?: boolean, colour?: NameColour): void;
}
interface HeroIcon extends Named {
  updateById(id: number, hidesGlow?: boolean, colour?: NameColour): void;
}

const item = kind<ItemIconBase>('ItemIconBase', (icon, cell) => {
  icon.update(cell.item, cell.hideEff, cell.showLeftIcon, cell.color);
  icon.showName(cell.showName);
  icon.showNum(cell.showNum);
  icon.showBg(cell.showBg);
  icon.showLeftIcon(cell.showLeftIcon);
  icon.enabled = cell.isEnabled ?? true;
  if (cell.numText) icon.setNumLab(cell.numText);
});

const kinds: Readonly<Record<DataIdKind, KindIcon | undefined>> = {
  [DataIdKind.INVALID]: undefined,
  [DataIdKind.RES]: item,
  [DataIdKind.ITEM]: item,

  [DataIdKind.BOOK]: kind<BookIconBaseView>('BookIconBaseView', (icon, { item: { id }, uid, color, showName }) => {
    const own = uid !== undefined && modelOf(ControllerConst.Book)?.getBookDataByUid(String(uid));
    const book = own || BookConfig.getBookById(id);
    if (!book) return;
    icon.showNamed(book);
    icon.showMore = showName ?? false;
    icon.setNameColor(book, color);
    icon.setItemHandler(showBook, undefined, id);
  }),

  [DataIdKind.EQUIP]: kind<EquipIconBase>('EquipIconBase', (icon, cell) => {
    const gear = gearOf(cell);
    if (gear) icon.update(gear, !cell.hideLock, cell.hideEff, cell.color);
    if (cell.showAttr) icon.showAttr();
    else if (cell.showName) icon.showName(true);
    else icon.showNormal();
  }),

  [DataIdKind.HERO]: kind<HeroIcon>('HeroIconBase', (icon, cell) => {
    // First, because it writes his name only where it shows.
    icon.showName(cell.showName ?? false);
    icon.updateById(cell.item.id, cell.hideEff, cell.color);
  }),

  [DataIdKind.BUFF]: kind<BuffIconBase>('BuffIconBase', (icon, cell) => {
    const buff = ItemConfig.getItemData<ThingRow>(cell.item.id);
    if (buff) icon.update(buff, cell.hideEff, cell.color);
    icon.showName(cell.showName);
    icon.showNum(cell.showNum);
  }),

  [DataIdKind.ARTIFACT]: kind<ArtifactIconNameView>('ArtifactIconNameView', (icon, cell) => {
    icon.update(cell.item, cell.uid, cell.color, cell.hideEff ?? false);
    icon.showName(cell.showName ?? false);
    icon.showNum(cell.showNum);
  }),

  [DataIdKind.ARMOR]: kind<ArmorIconBase>('ArmorIconBase', (icon, { item: { id, c }, uid, ...cell }) => {
    const own = uid !== undefined && modelOf(ControllerConst.Armor)?.getArmorByUid(uid);
    icon.update(own || ArmorConfig.getArmorVoByID(id), cell.hideEff, cell.color);
    icon.showNormal(cell.showName ?? false);
    icon.showNum(cell.showNum ?? false, c);
  }),

  [DataIdKind.FEATHER]: kind<FeatherIconBase>('FeatherIconBase', (icon, cell) => {
    icon.update(wingOf(cell), cell.hideEff);
    icon.showName(cell.showName ?? false, cell.color);
  }),

  [DataIdKind.GODSUIT]: kind<GodsuitIcon>('GodsuitIcon', (icon, { item: { id }, uid, showName }) => {
    const model = modelOf(ControllerConst.Godsuit);
    icon.data = uid === undefined ? model?.createVo(id) : model?.gsVoObj[uid];
    icon.showName(showName);
  }),

  [DataIdKind.DEVICES]: kind<DevicesIconBase>('DevicesIconBase', (icon, { item: { id }, uid, showName }) => {
    const model = modelOf(ControllerConst.Devices);
    icon.data = { vo: uid === undefined ? model?.createVo(id) : model?.dsObjVo[uid] };
    icon.showName(showName);
  }),
};

/** What relics are strengthened with counts as one. */
export function kindOf(id: number): DataIdKind {
  const effect = ItemConfig.getItemEffecttype(id);
  const isForRelics = effect === PackEff.ARTIFACTEXP || effect === PackEff.ARTIFACTUP;
  return isForRelics ? DataIdKind.ARTIFACT : ItemConfig.getDataIdKind(id);
}

/** The class of the icon for a thing, and what shows the thing on it. Nothing for an id of no kind. */
export function iconFor(id: number): { type: new () => Part; fill: (icon: Part, cell: IconCell) => void } | undefined {
  const found = kinds[kindOf(id)];
  if (!found) return undefined;
  // Without the module of its kind a thing looks like an item.
  const { type, fill } = classNamed(found.type) ? found : item;
  return { type: classNamed(type) as new () => Part, fill: fill as (icon: Part, cell: IconCell) => void };
}
