namespace Quandrel.Tests.Games.FuseSprint;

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
        record = new(new FuseSprintSaveState { FuseSprintData = new() { BaseAttributes = new() { DamageLevel = damage, FireRateLevel = fireRate } } });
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
