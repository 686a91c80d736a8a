import { rowsOf, settingsOf } from '#common/cells/tables.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import type * as Row from './rows.ts';

const readTables = (tables: Tables) => ({
  texts: rowsOf<{ readonly content?: string | number }, 'i18n_local'>(tables, 'i18n_local'),
  init: settingsOf(tables, 'avatar_init'),
  levelup: rowsOf<Row.LevelRow, 'avatar_levelup'>(tables, 'avatar_levelup'),
  vip: rowsOf<Row.VipRow, 'avatar_vip'>(tables, 'avatar_vip'),
  rank: rowsOf<Row.RankRow, 'avatar_rank'>(tables, 'avatar_rank'),
  prestige: rowsOf<Row.PrestigeRow, 'avatar_prestige'>(tables, 'avatar_prestige'),
  icon: rowsOf<Row.IconRow, 'avatar_icon'>(tables, 'avatar_icon'),
  box: rowsOf<Row.BoxRow, 'avatar_box'>(tables, 'avatar_box'),
  title: rowsOf<Row.TitleRow, 'avatar_title'>(tables, 'avatar_title'),
  talent: rowsOf<Row.TalentRow, 'avatar_talent'>(tables, 'avatar_talent'),
  talentshow: rowsOf<Row.TalentShowRow, 'avatar_talentshow'>(tables, 'avatar_talentshow'),
  names: rowsOf<Row.NameRow, 'avatar_name'>(tables, 'avatar_name'),
  prosperity: rowsOf<Row.ProsperityRow, 'avatar_prosperity'>(tables, 'avatar_prosperity'),
  open: rowsOf<Row.OpenRow, 'avatar_open'>(tables, 'avatar_open'),
  recharge: rowsOf<Omit<Row.RechargeRow, 'hasRebateNum'>, 'recharge_base'>(tables, 'recharge_base'),
  details: rowsOf<Row.DetailRow, 'avatar_details'>(tables, 'avatar_details'),
  free: rowsOf<Row.FreeRow, 'avatar_free'>(tables, 'avatar_free'),
  /** Settings of the city and the map, for what the city's prosperity does. */
  city: settingsOf(tables, 'build_init'),
  world: settingsOf(tables, 'world_init'),
  arms: rowsOf<{ readonly strength: number }, 'fight_arms'>(tables, 'fight_arms'),
  wxSubscribe: rowsOf<Row.SubscribeRow, 'weixin_subscribe'>(tables, 'weixin_subscribe'),
});

/** The player's tables. */
export let player = readTables({});
let source: Tables | undefined;

/** Keeps what has been worked out if they are those that are in use already. */
export function takeTables(tables: Tables): void {
  if (tables === source) return;
  source = tables;
  player = readTables(tables);
}

/** Worked out when it is first asked for, and again when there are other tables. */
export function derived<Value>(work: () => Value): () => Value {
  let from: unknown;
  let value: Value;
  return () => {
    if (from !== player) value = work();
    from = player;
    return value;
  };
}

/** A setting as text; one that is missing is no number either. */
export const getInitValue = (key: Setting<'avatar_init'>): string => String(player.init[key]?.value ?? '未配置'); // as written

export const lord = () => modelOf(ControllerConst.Avatar)?.avatarInfo;

export function grouped<Item>(
  items: readonly Item[],
  keyOf: (item: Item) => number,
): ReadonlyMap<number, readonly Item[]> {
  const groups = new Map<number, Item[]>();
  for (const item of items) {
    const group = groups.get(keyOf(item));
    if (group) group.push(item);
    else groups.set(keyOf(item), [item]);
  }
  return groups;
}
