/*
 * Measures what a crowd of guests adds to a frame of the hub. It enters a house whose rooms are
 * all unlocked by the save, times a frame without guests, then creates the guests, sets each one
 * wandering and times again. The difference goes into the table, with the empty house beside it.
 */
namespace Quandrel.Benchmarks;

using System.Numerics;
using Quandrel.GameHub.Content;
using Quandrel.GameHub.House.Visitors;
using Quandrel.Playtest;
using Quandrel.Runtime;

/// <summary>Many more guests than ever come, on their way through all rooms of a house in the hub, beside the same house without them.</summary>
internal sealed class Guests : GameBenchmark
{
    private const int Count = 40, RoomsAtOnce = 8;

    /// <summary>
    /// Entries for the save below, with indices from 0 to 7.
    /// </summary>
    private static readonly string Rooms = string.Join(
        ',', Enumerable.Range(0, RoomsAtOnce).Select(static index => $$"""{"Index":{{index}},"IsUnlocked":true}"""));

    public override void Measure(Table table)
    {
        using var house = new PlayedHouse($$"""
            {
                "SessionCount":3,"ExperienceSaveState":{"Level":20},
                "FirstTimeUserExperienceSaveState":{"HasSeenGameHubFirstPhase":true,"HasSeenGameHubSecondPhase":true,"HasSeenChestSlotTutorial":true,
                    "HasBuiltEnoughGridSectionAtHomeToAccessGames":true,"HasBuiltEnoughGridSectionAtHomeToAccessTheHouse":true},
                "GameSaveStates":{"gamehub":{"HasSeenTutorialCompleteMessage":true,"Rooms":[{{Rooms}}] } }
            }
            """);
        house.Drive(Owner.Enter(house.Player));
        house.Drive(house.Player.Rest(3));
        // Has to be taken before the first guest is created, since it is subtracted from the later
        // measurement.
        double empty = house.MeasureFrame();
        var engine = Scenes.Find<VisitorEngine>() ?? throw new InvalidOperationException("Nobody receives guests.");
        for (int i = 0; i < Count; i++)
            Wander(engine._visitorTemplate.Create(Somewhere(), Quaternion.Identity, engine.Object), house.Player.End).Forget();
        house.Drive(house.Player.Rest(3));
        // Standing guests would make the result look cheap. Half of them is enough, because a
        // guest who has just arrived may have no path for a moment.
        if (Scenes.FindAll<WalkAgent>().Count(static agent => agent.HasPath) < Count / 2)
            throw new InvalidOperationException("The guests stand still.");
        table.Add($"{Count} guests in the hub, a frame without drawing", house.MeasureFrame() - empty, 1, "ms");
        table.Add("  ... and all the rest of it", empty, "ms");
    }

    /// <summary>
    /// Nobody awaits this. It ends when the guest is destroyed or the token is cancelled.
    /// </summary>
    private static async Task Wander(VisitorBehaviour guest, CancellationToken ct)
    {
        while (guest != null)
        {
            await guest.MoveTo(Somewhere(), ct);
            // Gives up the frame even if a walk ends at once, which could otherwise keep the loop
            // spinning without end.
            await Wait.NextFrame(ct);
        }
    }

    private static Vector3 Somewhere() => DollHouse.Cell(Dice.Range(-1, 2), Dice.Range(0, DollHouse.Rows)) + new Vector3(0, 0, -1.2f);
}
