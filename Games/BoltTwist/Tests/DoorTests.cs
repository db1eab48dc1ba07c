namespace Quandrel.Tests.Games.BoltTwist;

using Quandrel.BoltTwist.Content;
using Quandrel.Playtest;
using Xunit;

public sealed class DoorTests
{
    /// <summary>How each board can be opened.</summary>
    private static readonly string[] Ways =
    [
        "NT", "AT BA", "AT CA BC DB", "TA EB FT", "ON DH PO CD", "PF AG OP BA CO DB", "AB FG TA JF IJ ET", "CD FC NF BN", "OT BG EO FB PE CF",
        "TB IN ET OI DE PO CD", "OT DC EO FD NE PF AN", "GC PE AG TP JA FT", "OH BD MO PB AM CP FA", "OF BD TO IB ET", "DA ED ME TM",
        "AE FC PF TA SP", "OU BM PO AB CP DA", "TD SG PT AS UP OU BA", "PE AC TP JA FT", "TH IF ET BE OI CB DO", "GD PF AG TP IA ET", "EN FE MF BM",
        "TU JH FT PJ AF OP DA", "BD OF TB SO", "AD TF IA ET PI CE", "EF TD SE PT AS", "PA CH EP FC OE BF TO", "CG DE OC BD AO FB TA JF",
        "TU JH FJ CF IC OT BI EO", "TD IA EI JE FT PJ CF",
    ];

    public static TheoryData<int> Boards => [.. Enumerable.Range(1, Board.All.Length)];

    [Theory, MemberData(nameof(Boards))]
    public void Nobody_is_stuck_without_a_word(int board) =>
        Assert.All(Enumerable.Range(1, 3), seed => Assert.True(Carpenter.GetsOutOrIsTold($"BoltTwist/Board {board}", seed), $"Seed {seed}"));

    /// <summary>Nobody can be asked to open what cannot be opened, nor to be quick: each plank hangs still before the next screw goes.</summary>
    [Theory, MemberData(nameof(Boards))]
    public void Every_door_can_be_opened(int board) => Assert.True(Carpenter.Opens($"BoltTwist/Board {board}", Ways[board - 1]));
}
