namespace Quandrel.Tests.Games.BoltTwist;

using Quandrel.BoltTwist.Content;
using Quandrel.Playtest;
using Xunit;

public sealed class DoorTests
{
    private const int Tries = 12;

    public static TheoryData<int> Boards => [.. Enumerable.Range(1, Board.All.Length)];

    [Theory, MemberData(nameof(Boards))]
    public void Nobody_is_stuck_without_a_word(int board) =>
        Assert.All(Enumerable.Range(1, 3), seed => Assert.True(Carpenter.GetsOutOrIsTold($"BoltTwist/Board {board}", seed), $"Seed {seed}"));

    /// <summary>Nobody can be asked to open what cannot be opened: whoever lets planks swing aside finds a way, and never lacks a hole.</summary>
    [Theory, MemberData(nameof(Boards))]
    public void Every_door_can_be_opened(int board) =>
        Assert.Contains(Enumerable.Range(1, Tries),
            seed => Carpenter.Opens($"BoltTwist/Board {board}", static player => Carpenter.Move(player), seed));
}
