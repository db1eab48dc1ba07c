namespace Quandrel.VillageFuse.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Finds everybody who has moved in on his roof again when the player comes back to the board.</summary>
internal sealed class Owners : Component
{
    /// <param name="House">The kind in which he lives.</param>
    public readonly record struct Owner(string Seat, Outfit Outfit, string House);

    public required VillageFuseEngine Engine { get; init; }
    public required Owner[] All { get; init; }

    /// <summary>After the board, which has read its file by then.</summary>
    protected override void OnStarted()
    {
        foreach (var (seat, outfit, kind) in All)
        {
            if (!HasMovedIn(seat)) continue;
            var home = Engine.Blocks.Find(block => block.House != null && block.House.HouseID == kind);
            if (home != null) OnTheRoof.Put(outfit, home);
        }
    }

    /// <summary>
    /// And is not still on his way: a home may be ready as the board opens. The guide moves in at the end of the lessons, of which the file knows
    /// only how many are over.
    /// </summary>
    private bool HasMovedIn(string seat) => !Engine.Characters.Exists(villager => villager.MyBlock!.ID == seat)
        && (Engine.CompletedCharacterBlocks.Contains(seat) || seat == People.GuideSeat && Engine.TutorialStep > 1);
}
