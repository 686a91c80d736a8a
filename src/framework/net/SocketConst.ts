export const SocketConst = {
  /** Size of a frame's header. */
  MIN_LEN: 15,

  // How a frame's body is written; any other number means plain.
  /** Compressed with zlib. */
  FLATER: 5,
  /** Enciphered under the key of this login. */
  XXTE: 6,

  // Names under which the connection's events are dispatched.
  SOCKET_CONNECT: 'SOCKET_CONNECT',
  /** Ended by the far side or the network, not by `Socket.close`. Tells whether an order was still without its answer. */
  SOCKET_CLOSE: 'SOCKET_CLOSE',
  SOCKET_ERROR: 'SOCKET_ERROR',
  /** A read has no reply, and nothing else was asked since: the connection may be dead. */
  SOCKET_SILENT: 'SOCKET_SILENT',
} as const;
