namespace Quandrel.Playtest;

using Quandrel.BoltTwist;
using Quandrel.BoltTwist.Content;

/// <summary>From the fifth board on, no habit replaces a look at where the planks will hang; here and there a board lets one breathe.</summary>
public sealed class BoltTwistContest : Contest
{
    private const int First = 5;

    private static readonly int[] Breathers = [8, 15, 22];

    private static readonly (string Name, Func<List<Screw>, Screw> Choose)[] Habits =
    [
        ("the upper screw first", Carpenter.Upper), ("the lower screw first", Carpenter.Lower), ("the front plank first", Carpenter.Front),
        ("any screw first", Carpenter.Any),
    ];

    public override IEnumerable<Claim> Claims
    {
        get
        {
            int[] boards = [.. Enumerable.Range(First, Board.All.Length - First + 1).Except(Breathers)];
            foreach (var dozen in (int[][])[boards[..Rounds], boards[^Rounds..]])
                foreach (var (name, choose) in Habits)
                    yield return new($"BoltTwist/Boards {dozen[0]}-{dozen[^1]}", name,
                        seed => Carpenter.Opens($"BoltTwist/Board {dozen[seed - 1]}", choose, seed), 0, Rounds / 2);
        }
    }
}
