/*
 * Plays with random presses, drags and keys for a random span of time, to find screens that fail
 * or leave nothing to press. Play only gives consent and then hands over to PlayAgain, which holds
 * the loop. Each turn looks up the controls in reach and lets DoSomething choose one action. All
 * draws come from one generator with a fixed seed, so adding or removing a single draw changes
 * everything that is done after it.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A child that got hold of the mouse: presses, drags and hits keys at random, whatever the screen says, and closes the window now and then.
/// Nothing may fail, and nobody may be shut in.
/// </summary>
public sealed class Rascal : Playthrough, IReturning
{
    private const float Stay = 180, LongestWithoutKeys = 120;

    /// <summary>
    /// Two pools, because they are held differently: Ways for up to 2.5, Keys for at most .1.
    /// </summary>
    private static readonly Key[] Keys = [Key.Escape, Key.Enter, Key.Space, Key.Z, Key.X], Ways = [Key.Left, Key.Right, Key.Up, Key.Down];

    /// <summary>Another seed is another child.</summary>
    private readonly Random random = new(1);

    public int Returns => 5;

    /// <summary>Somebody who has been everywhere, and can pay for nearly everything.</summary>
    protected override string Save => """
        {
            "SessionCount": 9, "SoftCurrency": 9000, "PremiumCurrency": 400, "UnlockedGames": ["piledelve", "grillrush", "timberfell", "titandash"],
            "ExperienceSaveState": { "Level": 14 }, "BoostTokens": { "HasReceivedFreeTutorialTokens": true },
            "InventoryItems": [ { "ItemId": "Sofa", "Amount": 2 }, { "ItemId": "Plant", "Amount": 3 } ],
            "PetsSaveState": { "IsUnlocked": true, "UnlockedPets": ["Dog", "Owl"], "CurrentPrimaryPet": "Dog" },
            "FirstTimeUserExperienceSaveState": {
                "HasSeenGameHubFirstPhase": true, "HasSeenGameHubSecondPhase": true, "HasSeenChestSlotTutorial": true,
                "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true
            },
            "GameSaveStates": {
                "home": { "GridSaveState": { "UnlockedSectionIds": ["garden", "yard", "house", "kitchen"] } },
                "gamehub": { "Rooms": [ { "Index": 0, "IsUnlocked": true, "AssignedGame": "GrillRush" }, { "Index": 1, "IsUnlocked": true } ] },
                "timberfell": { "CompletedLevelCount": 3, "CoinsAmount": 150 }, "titandash": { "Level": 7, "Coins": 300 }
            }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await PlayAgain(player);
    }

    public async Task PlayAgain(Player player)
    {
        // The factor runs from .5 to just under 1.5, so a visit lasts between 90 and 270. The wait
        // for a control is counted from the start of the visit.
        float end = Clock.Time + Stay * (.5f + random.NextSingle()), lastKey = Clock.Time;
        while (Clock.Time < end)
        {
            // Looked up anew each turn, since the last action may have changed the screen. One
            // control in reach is enough to restart the count of 120.
            var keys = Scenes.FindAll<Control>().FindAll(Sight.CanReach);
            if (keys.Count > 0) lastKey = Clock.Time;
            else if (Clock.Time > lastKey + LongestWithoutKeys)
                throw new PlayException($"There is nothing to press. On the screen: {Sight.Describe()}");
            await DoSomething(player, keys);
        }
    }

    /// <summary>
    /// Chances are in twentieths, and the arms are tried from the top. If no control is in reach,
    /// the guard turns down 0 to 9 and they fall to the next arm, so that 12 of 20 turns press
    /// blindly.
    /// </summary>
    private Task DoSomething(Player player, List<Control> keys) => random.Next(20) switch
    {
        < 10 when keys.Count > 0 => player.Hold(Sight.PlaceOf(keys[random.Next(keys.Count)]), Span(.15f)),
        < 12 => player.Hold(Anywhere(), Span(1.5f)),
        < 14 => player.Drag(Anywhere(), Anywhere(), Span(.8f)),
        < 18 => player.Hold(Ways[random.Next(Ways.Length)], Span(2.5f)),
        < 19 => player.Hold(Keys[random.Next(Keys.Length)], Span(.1f)),
        _ => player.Rest(Span(3)),
    };

    /// <summary>But for the left edge, where developers have their console.</summary>
    private Vector2 Anywhere() => Player.At(.1f + .9f * random.NextSingle(), random.NextSingle());

    private float Span(float longest) => random.NextSingle() * longest;
}
