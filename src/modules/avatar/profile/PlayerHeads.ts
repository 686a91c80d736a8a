/*
 * Keeps the portraits, titles and frames that the lord owns and prepares them for the screens
 * where he chooses. Three lists are filled by a full load, then changed by updates and removals.
 * The status of a part is worked out from these lists at each call, and which part is selected
 * comes from the record inherited from PlayerRecord. Rows of the configuration are thus joined
 * with what is owned and worn only when a screen asks.
 */
import { ActorVo } from './ActorVo.ts';
import { AvatarHeadPart, AvatarHeadStatus } from './AvatarHeadPart.ts';
import { getAvatarBoxGroup, getAvatarIconGroup } from './config/heads.ts';
import type { BoxRow, IconRow, TitleRow } from './config/rows.ts';
import { player } from './config/tables.ts';
import type { OwnedPart, OwnedParts } from './messages.ts';
import { PlayerRecord } from './PlayerRecord.ts';

/** Parts to choose from, under one heading. */
export interface HeadGroup<Row> {
  readonly showType: number;
  readonly title: string;
  readonly list: readonly { readonly data: Row; readonly selected: boolean }[];
  readonly part: AvatarHeadPart;
}

/**
 * Leads from a part to the name of its list. The same names are used in the server's messages, so
 * updateAvatarActors can read the update and write the model with one key.
 */
const lists = { [AvatarHeadPart.ICON]: 'is', [AvatarHeadPart.BOX]: 'ws', [AvatarHeadPart.TITLE]: 'ts' } as const;

/**
 * Groups come out in ascending order of their number, so keys 3, 1, 2 give 1, 2, 3. The heading is
 * taken from the first row of a group and is empty if it has none. While worn is undefined, no row
 * is selected.
 */
function groupsOf<Row extends IconRow | BoxRow>(
  groups: ReadonlyMap<number, readonly Row[]>,
  worn: number | undefined,
  part: AvatarHeadPart,
): HeadGroup<Row>[] {
  return [...groups]
    .sort(([a], [b]) => a - b)
    .map(([showType, rows]) => ({
      showType,
      title: rows[0]?.showname ?? '',
      list: rows.map((data) => ({ data, selected: data.id === worn })),
      part,
    }));
}

/** Knows besides which portraits, frames and titles the lord owns. */
export class PlayerHeads extends PlayerRecord {
  /** Portraits, titles, frames. */
  is: ActorVo[] = [];
  ts: ActorVo[] = [];
  ws: ActorVo[] = [];

  /**
   * A list absent from the message becomes empty here, whereas updateAvatarActors leaves it as it
   * was.
   */
  initAvatarActors({ is = [], ts = [], ws = [] }: OwnedParts): void {
    const made = (parts: readonly OwnedPart[]) => parts.map((part) => new ActorVo(part));
    this.is = made(is);
    this.ts = made(ts);
    this.ws = made(ws);
  }

  updateAvatarActors(update: OwnedParts): void {
    for (const key of Object.values(lists)) {
      for (const part of update[key] ?? []) {
        const known = this[key].find(({ id }) => id === part.id);
        // A known part is changed in place, so whoever holds its ActorVo sees the new values, and
        // no id is entered twice.
        if (known) known.update(part);
        else this[key].push(new ActorVo(part));
      }
    }
  }

  /**
   * Takes ids only. The lists are replaced by new arrays, so one fetched earlier still contains
   * the removed parts.
   */
  removeAvatarActors({
    ir = [],
    tr = [],
    wr = [],
  }: Readonly<Partial<Record<'ir' | 'tr' | 'wr', readonly number[]>>>): void {
    this.is = this.is.filter(({ id }) => !ir.includes(id));
    this.ts = this.ts.filter(({ id }) => !tr.includes(id));
    this.ws = this.ws.filter(({ id }) => !wr.includes(id));
  }

  getActorVoById(id: number, part: AvatarHeadPart): ActorVo | undefined {
    return this[lists[part]].find((owned) => owned.id === id);
  }

  getHeadPartInfo(id: number, part: AvatarHeadPart): ActorVo | undefined {
    return this.getActorVoById(id, part);
  }

  getHeadPartStatus(id: number, part: AvatarHeadPart): AvatarHeadStatus {
    const owned = this.getActorVoById(id, part);
    if (!owned) return AvatarHeadStatus.LOCKED;
    // -1 marks a part without an end and has to be tested before the time left. Any other part is
    // INCD while time remains and OVERDUE after that, though it is still in the list.
    if (owned.ot === -1) return AvatarHeadStatus.FOREVER;
    return owned.getLeftCd() > 0 ? AvatarHeadStatus.INCD : AvatarHeadStatus.OVERDUE;
  }

  getAvatarIconGroup(): HeadGroup<IconRow>[] {
    // The bare name is the imported function that reads the configuration, not this method.
    return groupsOf(
      getAvatarIconGroup() as ReadonlyMap<number, readonly IconRow[]>,
      this.avatarInfo?.icon,
      AvatarHeadPart.ICON,
    );
  }

  getAvatarBoxGroup(): HeadGroup<BoxRow>[] {
    return groupsOf(
      getAvatarBoxGroup() as ReadonlyMap<number, readonly BoxRow[]>,
      this.avatarInfo?.wig,
      AvatarHeadPart.BOX,
    );
  }

  getTitleListData(): { title: TitleRow; selected: boolean; locked: boolean }[] {
    // Titles with show 1 are always listed, those with 2 unless they have run out, others not at
    // all. A title with 2 that was never owned is LOCKED, not OVERDUE, so it is listed and marked
    // as locked.
    const isListed = ({ id, show }: TitleRow) =>
      show === 1 || (show === 2 && this.getHeadPartStatus(id, AvatarHeadPart.TITLE) !== AvatarHeadStatus.OVERDUE);
    return Object.values(player.title)
      .filter(isListed)
      .map((title) => ({
        title,
        selected: title.id === this.avatarInfo?.title,
        locked: !this.getActorVoById(title.id, AvatarHeadPart.TITLE),
      }));
  }
}
