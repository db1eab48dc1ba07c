namespace Quandrel.Playtest;

/// <summary>From the fifth board on, it matters which screw goes first; here and there a board lets one breathe.</summary>
public sealed class BoltTwistContest : Contest
{
    private const int First = 5, Last = 30;

    private static readonly int[] Breathers = [7, 12, 15, 19, 23, 30];

    public override IEnumerable<Claim> Claims
    {
        get
        {
            for (int number = First; number <= Last; number++)
            {
                if (Breathers.Contains(number)) continue;
                string board = $"BoltTwist/Board {number}";
                yield return new(board, "any screw first", seed => Carpenter.Opens(board, Carpenter.MoveAny, seed), 0, 8);
            }
        }
    }
}
