import { mergeRecord } from '#common/records/mergeRecord.ts';
import { extend } from '#engine/assign.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import type { NpcVo } from '#modules/hero/monsters/NpcVo.ts';
import type { ArenaOpponent } from '../messages.ts';

interface Addon {
  readonly addon?: { readonly fea?: number | undefined } | undefined;
}

/** Somebody who can be challenged: a lord, or a group of NPCs. */
export class ArenaRankViewRes {
  /** Of an NPC: his group. */
  id = 0;
  isnpc = 0;
  rank = 0;
  name = '';
  aid = 0;
  score = 0;
  level = 0;
  icon: number | string = 0;
  wid = 0;
  vipLv = 0;
  private heroes: Readonly<Record<number, (HeroData | NpcVo) & Addon>> = {};

  constructor(entry: ArenaOpponent) {
    this.update(entry);
  }

  /** For a name, an id or a place, 0 and "" are no news. */
  update({ id, rank, name, aid, isnpc, score, level, icon, wid, vipLv, ba }: ArenaOpponent): void {
    const told = <Value>(value: Value) => value || undefined;
    mergeRecord<ArenaOpponent>(this, { isnpc, score });
    mergeRecord<ArenaOpponent>(this, { id: told(id), rank: told(rank), name: told(name), aid: told(aid) });
    if (this.isNpc()) {
      const group = NpcConfig.getGroup(this.id);
      this.level = group?.level ?? 0;
      this.icon = group?.icon ?? '';
    } else
      mergeRecord<ArenaOpponent>(this, { level: told(level), icon: told(icon), wid: told(wid), vipLv: told(vipLv) });
    if (!ba) return;
    const placed = ba.flatMap(({ k, v }) => {
      const hero = this.isNpc() ? NpcConfig.getNpcVo(v.id, this.id) : HeroUtils.heroOf(v);
      return hero ? [[k, extend(hero, { addon: v.addon })]] : [];
    });
    this.heroes = Object.fromEntries(placed);
  }

  getFightHeroByPos(position: number) {
    return this.heroes[position];
  }

  isNpc(): boolean {
    return this.isnpc === 1;
  }
}
