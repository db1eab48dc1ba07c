namespace Quandrel.Tests.Games;

using System.Reflection;
using System.Runtime.CompilerServices;
using Quandrel.Application;
using Quandrel.Application.GameInitialization;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;

/// <remarks>The older home stores itself as it is left.</remarks>
[Collection(nameof(Product.DataFolder))]
public sealed class LeavingTests
{
    private const int MostKeys = 20;

    /// <summary>Out of a game, the home and the house, and what may be shown before.</summary>
    private static readonly string[] WaysOut = ["Return Home Button", "Gate", "Back", "Collect", "Continue"];

    public static TheoryData<string> Games => [.. GameCards.All];

    /// <summary>
    /// One subscription that outlives its game would hold all of it, once more with every visit; and what stays on the stage stands in the
    /// way of the next game.
    /// </summary>
    [Theory, MemberData(nameof(Games))]
    public void Nothing_of_a_game_that_was_left_stays(string game)
    {
        using var visit = new Visit("""
            {
                "SessionCount": 2, "UnlockedGames": ["piledelve", "grillrush", "timberfell", "titandash", "munchswell", "splashchute", "bargebrawl"],
                "BoostTokens": { "HasReceivedFreeTutorialTokens": true }, "PetsSaveState": { "IsUnlocked": true, "CurrentPrimaryPet": "Dog" },
                "FirstTimeUserExperienceSaveState":
                    { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true }
            }
            """);
        visit.Play(static player => player.See("Choose a game"));
        string[] stage = NameScenes();
        visit.Play(player => player.PickGame(game));
        visit.Play(static player => player.Rest(8));
        var services = Remember();
        Assert.NotEmpty(services);
        visit.Play(Leave);
        visit.Play(static player => player.Rest(1));
        Assert.Equal(stage, NameScenes());
        GC.Collect();
        var left = services.FirstOrDefault(static service => service.IsAlive);
        Assert.True(left is null, left is null ? "" : $"{left.Target?.GetType().Name} is held by {Chain.To(left, ("World", visit.World))}");
    }

    private static string[] NameScenes() => [.. Scenes.Loaded.Select(static scene => scene.Name)];

    private static async Task Leave(Player player)
    {
        for (int i = 0; i < MostKeys && Sight.Find("Choose a game") is null; i++)
        {
            if (Array.Find(WaysOut, static key => Sight.FindButton(key) is not null) is { } key) await player.Press(key);
            await player.Rest(1);
        }

        await player.See("Choose a game");
    }

    /// <summary>Away from the test, whose own variables would keep them.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference[] Remember()
    {
        var held = typeof(GameContext).GetField("_container", BindingFlags.Instance | BindingFlags.NonPublic)!;
        var container = (Container)held.GetValue(Scenes.Find<GameContext>())!;
        return [.. container.ServiceTypes.Select(type => new WeakReference(container.ResolveAny(type)))];
    }
}
