namespace Quandrel.Tests.Games.BoltTwist;

using Quandrel.BoltTwist.Content;
using Quandrel.Playtest;
using Xunit;

public sealed class DoorTests
{
    private const int Tries = 60;

    public static TheoryData<int> Boards => [.. Enumerable.Range(1, Board.All.Length)];

    /// <summary>Nobody can be asked to open what cannot be opened: somebody who tries often enough finds a way.</summary>
    [Theory, MemberData(nameof(Boards))]
    public void Every_door_can_be_opened(int board) =>
        Assert.Contains(Enumerable.Range(1, Tries), seed => Carpenter.Opens($"BoltTwist/Board {board}", Carpenter.MoveAny, seed));
}
