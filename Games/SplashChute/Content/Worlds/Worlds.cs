/*
 * Describes the three worlds as configs that are built only on demand. All wraps each entry of
 * Tracks.All in a reference whose factory calls World, and World in turn defers the scenery to
 * Build and each track to TrackBuilder. The index in Tracks.All is the world number throughout, so
 * Icons and the cases in Build must keep that order.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.SplashChute.Configs;

/// <summary>The worlds in the order in which they are raced: a sunny bay, a canyon, and snow.</summary>
internal static class Worlds
{
    /// <summary>One for each, also on the screen of results.</summary>
    public static readonly Sprite[] Icons = ["SplashBay", "SplashCanyon", "SplashPeaks"];

    public static readonly string[] Names = ["Sunny Bay", "Red Canyon", "White Peaks"];

    private const float Horizon = 400, Ground = -1.2f;

    /// <summary>References count their users, so each scene has its own.</summary>
    public static List<AssetReference<SlideWorldConfig>> All() =>
        [.. Tracks.All.Select(static (_, world) => new AssetReference<SlideWorldConfig>(() => World(world)))];

    private static SlideWorldConfig World(int number) => new()
    {
        _slideWorld = new(() => Build(number)), _worldIcon = Icons[number],
        _tracks = [.. Tracks.All[number].Select((_, track) =>
            new AssetReference<SlideTrackConfig>(() => new() { _slideWorld = TrackBuilder.Of(number, track) }))],
    };

    private static SceneObject Build(int number)
    {
        // Number 0 gets the sea and 1 the canyon; any other number falls through to snow, so a
        // fourth world needs its own case here.
        SceneObject[] surroundings = [.. number switch
        {
            0 => Backdrops.Sea(Horizon, Ground), 1 => Backdrops.Canyon(Horizon, Ground), _ => Backdrops.Snow(Horizon, Ground),
        }];
        // At least one part of the backdrop must carry a Mood, or First throws; the first one
        // found is shared with SlideWorld as its Air.
        var air = surroundings.Select(static part => part.Get<Mood>()).First(static mood => mood != null)!;
        air.Horizon = .8f;
        var area = new SceneObject("Start Area");
        var world = new SceneObject("World")
        {
            new SlideWorld
            {
                StartArea = area.Transform, Air = air, RaceFogStartDistance = 190, RaceFogEndDistance = 700,
                StartAreaFogStartDistace = 70, StartAreaFogEndDistance = 99,
            }, area,
        };
        foreach (var part in surroundings) world.Add(part);
        return world;
    }
}
