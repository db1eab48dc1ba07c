namespace Quandrel.Playtest;

/// <summary>From the third board on, it matters which screw goes first; here and there a board lets one breathe, and every second one has a
/// catch.</summary>
public sealed class BoltTwistContest : Contest
{
    private const int First = 3, Last = 30;

    private static readonly int[] Breathers = [5, 9, 17, 21, 25, 30];

    public override IEnumerable<Claim> Claims
    {
        get
        {
            for (int number = First; number <= Last; number++)
            {
                if (Breathers.Contains(number)) continue;
                string board = $"BoltTwist/Board {number}";
                yield return new(board, "any screw first", seed => Carpenter.Opens(board, Carpenter.MoveAny, seed), 0, 8);
                if (number % 2 == 0) yield return new(board, "the upper screw first",
                    seed => Carpenter.Opens(board, static player => Carpenter.Move(player), seed), 0, 2);
            }
        }
    }
}
