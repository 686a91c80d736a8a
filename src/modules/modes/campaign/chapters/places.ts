import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import file from '#resource/art/campaign.json' with { type: 'json' };

export const { posts: PTPostPos, roads: PTPostLinePos } = file.valley;
export const { posts: JYPostPos, roads: JYPostLinePos } = file.frontier;

export const mapHeight = 2276;

/** Where a chapter's posts stand on its map, from the lowest up, and the road from each to the next. */
export const placesOf = (kind: ChapterKind) =>
  kind === ChapterKind.NORMAL ? { posts: PTPostPos, roads: PTPostLinePos } : { posts: JYPostPos, roads: JYPostLinePos };

/** The greatest offset of the map on a screen of that height. */
export const scrollLimit = (height: number): number => mapHeight - height + 110;

/** The least offset: the player sees no further than the group of three in which the last of the `shown` posts stands. */
export function topBound(kind: ChapterKind, shown: number, all: number, limit: number): number {
  const last = placesOf(kind).posts[Math.min(all, Math.ceil(shown / 3) * 3) - 1];
  return last ? Math.min(limit, Math.max(0, last.y - 130)) : limit;
}
