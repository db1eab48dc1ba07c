namespace Quandrel.Tests.Games.FuseSprint;

using System.Numerics;
using Quandrel.Art;
using Quandrel.FuseSprint;
using Quandrel.FuseSprint.Character;
using Quandrel.FuseSprint.Content;
using Quandrel.FuseSprint.Gates;
using Quandrel.FuseSprint.Levels;
using Quandrel.FuseSprint.SaveState;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

/// <summary>One level in its own scene, run by a row that tests steer.</summary>
public sealed class SprintGround : IDisposable
{
    private const int BlockLayer = 12;
    private const float UnitsPerScreen = 6;

    private readonly Option<IFuseSprintSaveState> record;

    /// <param name="level">None for an empty track, to which tests bring what they need.</param>
    public SprintGround(int? level = null, int damage = 0, int fireRate = 0)
    {
        World.Random = new(11);
        new FuseSprintContent().Register();
        var loading = Scenes.Load("FuseSprint/Scene");
        World.Step(2);
        Scenes.Active = loading.Result;
        if (level is { } number) Lay(number);
        record = new(new FuseSprintSaveState
        {
            FuseSprintData = new() { BaseAttributes = new() { DamageLevel = damage, FireRateLevel = fireRate } }
        });
        Row = Scenes.Find<CharacterEngine>()!;
        Row.InstantiateFirstCharacter();
        World.Step();
    }

    public World World { get; } = new();
    public CharacterEngine Row { get; }

    public int Power => Row.Runners.Sum(static runner => runner.GetPower());

    public void Start()
    {
        Row.StartMovingForward(record);
        World.Step();
    }

    public void PlayUntil(Func<bool> condition, int most = 3000)
    {
        for (int i = 0; i < most && !condition(); i++) World.Step();
        Assert.True(condition(), $"This did not happen within {most} frames.");
    }

    /// <param name="z">How far the row has come.</param>
    public void RunTo(float z) => PlayUntil(() => Row.Runners.Count == 0 || Row.Runners[0].Transform.Position.Z > z);

    /// <summary>Runs to the end, through the gates that somebody chooses; none: the better ones.</summary>
    /// <returns>Whether the row got there.</returns>
    public bool Finish(Func<GateBase, GateBase, int>? choose = null)
    {
        Start();
        SprintPilot pilot = null!;
        pilot = new() { Choose = (left, right) => choose is null ? pilot.ChooseBetter(left, right) : choose(left, right) };
        PlayUntil(() =>
        {
            Row.Move(pilot.Steer() / UnitsPerScreen);
            return Row.IsLevelEnd || Row.Runners.Count == 0;
        }, 9000);
        return Row.IsLevelEnd;
    }

    /// <summary>Others who wait on the track, side by side.</summary>
    public static void AddFriends(float z, params ReadOnlySpan<float> places)
    {
        var template = Scenes.Find<CharacterEngine>()!._characterTemplate;
        foreach (float x in places) template.Create(new(x, 0, z), Quaternion.Identity);
    }

    public static Block AddBlock(float z, int health, float width = 1)
    {
        var block = new Block { healthText = new Label("", Theme.Plain(40)), health = health };
        var wall = Add(block, z, new BoxCollider { Size = new(width, 2, .2f), Centre = new(0, 1, 0) });
        wall.Layer = BlockLayer;
        return block;
    }

    /// <summary>Anything on the middle of the track.</summary>
    public static SceneObject Add(Component thing, float z, params ReadOnlySpan<Component> more)
    {
        var item = new SceneObject("Thing", position: new(0, 0, z)) { thing };
        foreach (var component in more) item.Add(component);
        Scenes.Active.Add(item);
        return item;
    }

    public void Dispose()
    {
        Assert.DoesNotContain(World.Log.Entries, static entry => entry.Level == LogLevel.Error);
        World.Dispose();
    }

    /// <summary>Behind the sequence come the levels of the pool, in their order.</summary>
    private static void Lay(int number)
    {
        var levels = Assets.Load<LevelConfig>("FuseSprint/LevelsConfig").Result;
        int sequence = levels.LevelSequence.Count;
        var level = number < sequence ? levels.LevelSequence[number]! : levels.EndLevelPool[number - sequence];
        Scenes.Find<LevelEngine>()!.InstantiateLevelLayout(level.Load().Result, number);
    }
}
