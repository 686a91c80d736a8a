/** The members but for the last of those whom the server has made up: he leaves to a player who joins them. Captains stay. */
export function withoutMadeUp<Member>(members: readonly Member[], isPlayer: (member: Member) => boolean): Member[] {
  const at = members.findLastIndex((member, place) => place > 0 && !isPlayer(member));
  return members.filter((_, place) => place !== at);
}
