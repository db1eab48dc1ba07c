namespace Quandrel.Playtest;

using Quandrel.BoltTwist.Content;

/// <summary>From the fifth board on, it matters which screw goes first; here and there a board lets one breathe.</summary>
public sealed class BoltTwistContest : Contest
{
    private const int First = 5;

    private static readonly int[] Breathers = [8, 15, 22];

    public override IEnumerable<Claim> Claims
    {
        get
        {
            for (int number = First; number <= Board.All.Length; number++)
            {
                if (Breathers.Contains(number)) continue;
                string board = $"BoltTwist/Board {number}";
                yield return new(board, "any screw first", seed => Carpenter.Opens(board, Carpenter.MoveAny, seed), 0, 9);
                yield return new(board, "the upper screw first", seed => Carpenter.Opens(board, static player => Carpenter.Move(player), seed), 9,
                    Rounds);
            }
        }
    }
}
