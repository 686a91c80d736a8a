/** For a player who joins others: the last of them whom the server has made up leaves. Captains and players stay. */
export function makeRoom<Member>(members: readonly Member[], isPlayer: (member: Member) => boolean): Member[] {
  const at = members.findLastIndex((member, place) => place > 0 && !isPlayer(member));
  return members.filter((_, place) => place !== at);
}
