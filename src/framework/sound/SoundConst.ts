/** Sounds that several screens play. */
export const SoundConst = {
  button_effect: 'Button_mp3',
  build_start: 'BuildStart_mp3',
  build_finish: 'BuildFinish_mp3',
  reap_soldier: 'SoldiersCollected_mp3',
  send_army: 'ArmySent_mp3',
  draw_item: 'DrawItem_mp3',
  show_get_item: 'ItemGained_mp3',
  avatar_upg: 'LevelUp_mp3',
  grown: 'Grown_mp3',
  risen: 'Risen_mp3',
  battle_start: 'BattleStart_mp3',
  battle_win: 'BattleWin_mp3',
  battle_fail: 'BattleFail_mp3',
  battle_win_show_star: 'ResultStar_mp3',
  home_bgm_1: 'CityDay_mp3',
  home_bgm_2: 'CityEvening_mp3',
  world_bgm_1: 'WorldTravel_mp3',
  world_bgm_2: 'WorldResolute_mp3',
  battle_bgm_1: 'BattleCharge_mp3',
  battle_bgm_2: 'BattleSiege_mp3',
} as const;

/** All but the music. */
export const commonEffects: readonly string[] = Object.entries(SoundConst).flatMap(([name, key]) =>
  name.includes('_bgm_') ? [] : key,
);

/** Music steps back under them. */
export const fanfares: ReadonlySet<string> = new Set([
  SoundConst.battle_win,
  SoundConst.battle_fail,
  SoundConst.avatar_upg,
]);

/** What is heard so often that its pitch and level vary a little. */
export const variedSounds: ReadonlySet<string> = new Set([
  SoundConst.button_effect,
  'SwordHit_mp3',
  'ArrowVolley_mp3',
  'HorseCharge_mp3',
  'FireShot_mp3',
]);
