namespace Quandrel.Playtest;

/// <summary>
/// Looking at the enemy wins, and at least every second time also for somebody who is slow; sleeping doesn't, and neither does hammering the
/// cheapest card. The first battle of each season forgives all, but not to somebody who has won them all and comes again.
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
                    yield return new(battle, "who answers late", seed => General.Fight(battle, General.AnswerLate(3), seed).IsWon, 6, Rounds);
                    yield return new(battle, "nobody", seed => General.Fight(battle, General.Nobody, seed).IsWon, 0, 2);
                    yield return new(battle, "the cheapest alone", seed => General.Fight(battle, General.Cheapest, seed).IsWon, 0,
                        battle == RunnersWin ? Rounds : 4);
                    yield return new(battle, "who answers", seed => General.Fight(battle, General.Answer, seed).IsWon, 8, Rounds);
                }

            foreach (string season in (string[])["SquadDrop", "SquadDropSnow"])
                for (int number = 1; number <= Battles; number++)
                {
                    string battle = $"{season}/Battle {number}";
                    int won = Battles + number - 1;
                    yield return new(battle, "nobody, again", seed => General.Fight(battle, General.Nobody, seed, won).IsWon, 0, 2);
                    yield return new(battle, "who answers, again", seed => General.Fight(battle, General.Answer, seed, won).IsWon, 8, Rounds);
                }
        }
    }
}
