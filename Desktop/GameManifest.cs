namespace Quandrel.Desktop;

using Quandrel.Application;
using Quandrel.Application.GameInitialization;
using Quandrel.Arcade;
using Quandrel.BargeBrawl.SaveState;
using Quandrel.BoltTwist;
using Quandrel.CritterCare;
using Quandrel.ExamplePrototype2;
using Quandrel.FuseSprint;
using Quandrel.GameHub;
using Quandrel.GameSelection;
using Quandrel.GrillRush.SaveState;
using Quandrel.HamletCraft;
using Quandrel.Home;
using Quandrel.MunchSwell;
using Quandrel.PileDelve;
using Quandrel.Runtime;
using Quandrel.SomerHop;
using Quandrel.SplashChute;
using Quandrel.SquadDrop;
using Quandrel.TimberFell;
using Quandrel.TitanDash;

/// <summary>
/// The games of the house: one line for each, in the order in which the player sees them and in which his levels open them.
/// </summary>
public sealed class GameManifest : Content
{
    /// <summary>A play-through may add its own before the start.</summary>
    public static List<Template<GameContext>> Games { get; } =
    [
        Place<GameSelectionContext>("Games"),
        Place<GameHubContext>("GameHub"),
        Place<HomeContext>("HomeIsland"),
        Game<PileDelveContext>("PileDelve"),
        Game<TimberFellContext>("TimberFell", milestone: 4),
        Game<SplashChuteContext>("SplashChute", milestone: 4),
        Fun<SomerHopContext>("SomerHop"),
        Game<GrillRushContext>("GrillRush", milestone: 26),
        Fun<SquadDropContext>("SquadDrop"),
        Game<TitanDashContext>("TitanDash", milestone: 4),
        Fun<BoltTwistContext>("BoltTwist"),
        Game<BargeBrawlContext>("BargeBrawl", milestone: 4),
        Fun<RampartRaiseIslandContext>("RampartRaiseIsland"),
        Game<MunchSwellContext>("MunchSwell", milestone: 4),
        Fun<ShardCarveContext>("ShardCarve"),
        Game<FuseSprintContext>("FuseSprint", milestone: 4),
        Fun<VillageFuseContext>("VillageFuse"),
        Game<HamletCraftContext>("HamletCraft", milestone: 2),
        Fun<SquadDropSnowContext>("SquadDropSnow"),
        Fun<CritterCareContext>("CritterCare", milestone: 4),
        Fun<RampartRaiseBoatsContext>("RampartRaiseBoats"),
        Place<ArcadeContext>("Arcade"),
    ];

    /// <summary>Games that are not part of the house, such as those that only a play-through knows. They stand at the end.</summary>
    public static IReadOnlyList<Template<GameContext>> Guests { get; set; } = [];

    /// <summary>What this computer brings, in place of the silent stand-ins.</summary>
    public static Action<Bindings>? Platform { get; set; }

    public override void Register() => Assets.RegisterScene("Application", static () =>
    [
        new SceneObject("Application")
        {
            new ApplicationInstaller { _manifestConfig = new() { _gameContexts = [.. Games, .. Guests] }, _platform = BindPlatform },
        },
    ]);

    private static void BindPlatform(Bindings bindings)
    {
        bindings.Install<OutsideWorld>();
        Platform?.Invoke(bindings);
    }

    /// <summary>A game that a level of the player opens.</summary>
    /// <param name="picture">The icon that stands for the game.</param>
    /// <param name="milestone">How far one has to come in the game to own it for good.</param>
    public static Template<GameContext> Game<T>(string picture, int milestone = 1) where T : GameContext, new() => Line<T>(picture, milestone, true);

    /// <summary>The same, but it brings neither gold nor chests.</summary>
    public static Template<GameContext> Fun<T>(string picture, int milestone = 1) where T : GameContext, new() =>
        Line<T>(picture, milestone, true, isForFun: true);

    /// <summary>Something that is open from the start, and that no level announces.</summary>
    public static Template<GameContext> Place<T>(string picture) where T : GameContext, new() => Line<T>(picture, 1, false);

    private static Template<GameContext> Line<T>(string picture, int milestone, bool isOpenedByLevel, bool isForFun = false)
        where T : GameContext, new() =>
        new(() => new SceneObject(typeof(T).Name)
        {
            new T
            {
                _gameBanner = new(() => new Sprite(picture)), _gameIcon = new(() => new Sprite(picture)),
                _requiredMilestoneLevelForUnlock = milestone,
                _isOpenedByLevel = isOpenedByLevel, _isForFun = isForFun,
            },
        });
}
