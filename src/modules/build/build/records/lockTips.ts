/*
 * Puts into words what still keeps a building locked. A battle post takes its own path, since its
 * name and chapter come from the battle model; other kinds find a text number in a table and fill
 * in the value. Without a pair the kind becomes NaN, matches nothing and gives an empty string.
 */
import { App } from '#framework/App.ts';
import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SysOpenKind } from '#framework/ids/SysOpenKind.ts';
import { modelOf } from '#framework/modelOf.ts';

interface Post {
  readonly type: number;
  /** What the map calls it. */
  readonly key: string;
}

const texts: Readonly<Record<number, number>> = {
  [SysOpenKind.ROLE]: 1316,
  [SysOpenKind.PALACE]: 1317,
  [SysOpenKind.MISSION]: 1320,
  [SysOpenKind.CHAPTER]: 1318,
};

function ofPost(id: number): string {
  const post: Post | undefined = modelOf(ControllerConst.Battle)?.getPostDataById(id);
  // A post of neither kind finds no number here and is named without a chapter.
  const chapter = { [ChapterKind.NORMAL]: 1511, [ChapterKind.ELITE]: 1512 }[post?.type ?? 0];
  return post ? App.tr(1319, chapter ? App.tr(chapter) : '', post.key) : '';
}

/** Why a building is still locked, from what opens it: a `SysOpenKind` and its value. */
export function lockTips([kind, value]: readonly string[] = []): string {
  if (Number(kind) === SysOpenKind.POST) return ofPost(Number(value));
  const text = texts[Number(kind)];
  return text ? App.tr(text, Number(value)) : '';
}
