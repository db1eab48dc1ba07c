namespace Quandrel.Rafts.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The colours of the crews, and the wood of their rafts.</summary>
internal static class Crews
{
    public static readonly Material Player = new("Player's Crew") { Colour = Palette.Red };

    /// <summary>Whoever waits on a wreck.</summary>
    public static readonly Material Adrift = new("Crew Adrift") { Colour = Palette.Pink };

    public static readonly (string Name, Rgba Colour, Rgba Wood)[] Rivals =
    [
        ("Captain Plum", Palette.Violet, 0xEBC4E4), ("Old Barnacle", Palette.BlueDark, 0xFFF3E2), ("Mossy Meg", Palette.Leaf, 0xD2EBA8),
    ];

    public static Rgba WoodOf(Raft raft)
    {
        foreach (var (_, colour, wood) in Rivals)
            if (raft.MyColor == colour) return wood;
        return Palette.WoodLight;
    }

    /// <summary>Whether he is the player: once the captain has gone overboard, whoever has been aboard longest.</summary>
    /// <param name="isFirst">He leads until somebody has taken his seat.</param>
    public static bool IsLedBy(RaftCharacter person, bool isFirst)
    {
        if (person.MyRaftBlock == null || !person.MyRaftBlock.MyRaft.PlayerRaft) return false;
        var crew = person.MyRaftBlock.MyRaft.Crew;
        return crew.Count > 0 ? crew[0] == person : isFirst;
    }
}
