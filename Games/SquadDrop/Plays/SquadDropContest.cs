namespace Quandrel.Playtest;

/// <summary>
/// Looking at the enemy wins; sleeping doesn't, and neither does hammering the cheapest card. The first battle of each season forgives all.
/// </summary>
public sealed class SquadDropContest : Contest
{
    /// <summary>Against a stream of archers, runners are the answer, as the battle's advice says.</summary>
    private const string RunnersWin = "SquadDrop/Battle 2";

    private const int Battles = 6;

    public override IEnumerable<Claim> Claims
    {
        get
        {
            foreach (string season in (string[])["SquadDrop", "SquadDropSnow"])
                for (int number = 2; number <= Battles; number++)
                {
                    string battle = $"{season}/Battle {number}";
                    yield return new(battle, "nobody", seed => General.Fight(battle, General.Nobody, seed).IsWon, 0, 2);
                    yield return new(battle, "the cheapest alone", seed => General.Fight(battle, General.Cheapest, seed).IsWon, 0,
                        battle == RunnersWin ? Rounds : 4);
                    yield return new(battle, "who answers", seed => General.Fight(battle, General.Answer, seed).IsWon, 8, Rounds);
                }
        }
    }
}
