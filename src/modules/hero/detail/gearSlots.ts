/*
 * Works out what a hero's gear slots and relic slot show, and which screen or message a tap on one
 * leads to. The state functions return plain data for the slot widget, and the tap functions act
 * on it. Both halves read the worn piece and compare the hero's quality with the opening quality
 * afresh, so a change to the opening rule has to reach both.
 */
import { ColorUtils } from '#common/look/ColorUtils.ts';
import { say } from '#common/tips/say.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ArtifactMode } from '#modules/equip/artifact/ArtifactConst.ts';
import { EquipUtils } from '#modules/equip/equip/EquipUtils.ts';
import type { SlotState } from '#modules/equip/widgets/EquipSlotView.ts';
import { HeroConfig } from '../hero/HeroConfig.ts';
import { HeroUtils } from '../hero/HeroUtils.ts';
import { gear } from '../hero/neighbours.ts';
import type { HeroData } from '../hero/records/HeroData.ts';

/**
 * A kind with no opening quality of its own counts as 1.
 */
const openingOf = (kind: number): number => HeroUtils.getOpenEquipByKind(kind) ?? 1;
/**
 * Read at each call, since the settings are empty until `HeroConfig.initConfig` has run.
 */
const relicOpening = (): number => Number(HeroConfig.getInitValueByKey('openArtifact'));

export function gearState(hero: HeroData, kind: number): SlotState {
  const worn = gear.equips()?.getEquipByHeroId(hero.id)?.[kind];
  const isOpen = hero.quality >= openingOf(kind);
  // `lock` is false for an open slot and otherwise tells the quality that opens it. `canFill`
  // needs an open, bare slot and at least one idle piece of the kind.
  return {
    worn,
    empty: EquipUtils.getDefaultEquipBg(kind),
    lock: !isOpen && ColorUtils.getLvByHeroQuality(openingOf(kind)),
    canFill: isOpen && !worn && (gear.equips()?.getIdleEquipNum(kind) ?? 0) > 0,
    canGrow: worn?.getIsCanEquipLvUp() ?? false,
  };
}

export function gearTapped(hero: HeroData, kind: number): void {
  const worn = gear.equips()?.getEquipByHeroId(hero.id)?.[kind];
  // The lock is tested before the worn piece, so a closed slot answers with the message whatever
  // it holds.
  if (hero.quality < openingOf(kind)) say(10032, HeroUtils.getQualityPlusStr(openingOf(kind)));
  else if (worn) App.ViewManager.open(ViewConst.EquipInfoView, worn.u, hero.id);
  else App.ViewManager.open(ViewConst.EquipsListView, { kind, heroId: hero.id });
}

export function relicState(hero: HeroData): SlotState {
  const isOpen = hero.quality >= relicOpening();
  const worn = gear.relics()?.getArtifactByHid(hero.id);
  // Both marks light only when their count is exactly 1.
  return {
    worn: worn && { id: worn.i, u: worn.u },
    empty: 'v1_img_sqdikuang1_png',
    lock: !isOpen && ColorUtils.getLvByHeroQuality(relicOpening()),
    canFill: hero.getArtfiactRedNum() === 1,
    canGrow: hero.getArtfiactUpNum() === 1,
  };
}

export function relicTapped(hero: HeroData): void {
  const worn = gear.relics()?.getArtifactByHid(hero.id);
  // Here the worn piece comes first, unlike in `gearTapped`: a relic already worn opens its
  // details even if the hero's quality is below the opening one.
  if (worn) App.ViewManager.open(ViewConst.ArtifactDetail, worn, ArtifactMode.HERO, hero.id);
  else if (hero.quality >= relicOpening()) App.ViewManager.open(ViewConst.SelectArtifact, hero.id);
  else Toast.showTipsDownToUp(ColorUtils.getLvByHeroQuality(relicOpening()));
}
