/** Keys of settings that the server keeps for the player. What stands under them is up to whoever sets them. */
export const AvatarSettingIds = {
  HERO_SORT: 1,
  FIGHT_WING_HIDE: 2,
  FIGHT_STATE_HIDE: 3,
  FIRST_DRAGON_FAIL: 4,
  DARGON_HERO_SHOW: 5,
  HeroRebornActTip: 6,
} as const;
