/** Dispatched after each login, once the player sees what he has, and may play. */
export const DATA_LOADED = 'DATA_LOADED';

/** Functions of the module `Login`. */
export const LoginConst = {
  DO_SOCKET_CLOSE: 1,
  ROLE_LOGIN_REQ: 2,
  ROLE_LOGIN_ERR: 4,
  HOME_RES_LOAD: 5,
  RECORD_WX_FRIEND_REQ: 6,
} as const;
