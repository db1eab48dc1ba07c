/*
 * Loads the real Barge Brawl scene into a world of its own and gives tests short ways to launch
 * rafts, spawn resources, strike pieces and let time pass. Time moves only in Wait, Launch, Hit
 * and the constructor, by whole frames. Dispose ends the world, so each test needs its own Sea.
 */
namespace Quandrel.Tests.Games.BargeBrawl;

using System.Numerics;
using Quandrel.BargeBrawl;
using Quandrel.BargeBrawl.Content;
using Quandrel.Runtime;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;

/// <summary>Open water with the game's own engines, and rafts as a test wants them.</summary>
public sealed class Sea : IDisposable
{
    private static readonly Template Nothing = new(static () => new SceneObject("Nothing"));

    /// <summary>
    /// The fixed seed makes chance fall out alike in each run.
    /// </summary>
    private readonly World world = new() { Random = new(5) };

    public Sea()
    {
        Content.RegisterAll(typeof(BargeBrawlContent).Assembly);
        var loading = Scenes.Load("BargeBrawl/BargeBrawl");
        // The step lets the scene finish loading before its result is read.
        world.Step();
        Scenes.Active = loading.Result;
        Engines.SetupWithScene(loading.Result);
    }

    public SceneEnginesController Engines { get; } = new();

    public LevelEngine Levels => Scenes.Find<LevelEngine>()!;

    public void Wait(double seconds) => world.Step((int)Math.Round(seconds * WorldClock.FramesPerSecond));

    /// <summary>
    /// Cannons and people are given as indices of pieces in the order of growth. On the player's
    /// raft the first of people becomes the captain.
    /// </summary>
    public RaftBehaviour Launch(float x, float z, int pieces, int[]? cannons = null, int[]? people = null, bool isPlayer = false)
    {
        var raft = (RaftBehaviour)Scenes.Find<RaftEngine>()!.CreateRaft(new(x, z));
        (raft.IsPlayerRaft, raft.CannonChargeTime) = (isPlayer, 4);
        List<(IResource, int)> crew = [];
        foreach (int seat in people ?? [])
        {
            var person = (CharacterResourceBehaviour)Spawn(ResourceType.Character, x, z);
            person.SetCollected();
            if (isPlayer && crew.Count == 0) person.SetAsMainCharacter();
            crew.Add((person, seat));
        }

        raft.ConstructPresetRaft(pieces, cannons ?? [], crew);
        world.Step();
        return raft;
    }

    public ResourceBehaviour Spawn(ResourceType type, float x = 0, float z = 0)
    {
        // Runs at most once; if nothing was spawned, the exception below names the type.
        foreach (var resource in Scenes.Find<ResourceEngine>()!.SpawnResource(type, new(x, z), false, false))
        {
            resource.Setup();
            return (ResourceBehaviour)resource;
        }

        throw new InvalidOperationException($"No {type}");
    }

    public void Collect(RaftBehaviour raft, ResourceType type, int count)
    {
        // No frame passes between two resources.
        for (int i = 0; i < count; i++) raft.CollectResource(Spawn(type));
    }

    /// <summary>Lets a ball strike a piece.</summary>
    public void Hit(RaftPiece piece)
    {
        var touch = new CapsuleCollider { IsTrigger = true, Meets = 0 };
        // The ball hangs 50 above the water, out of the way, because the strike is made by calling
        // the trigger directly. The step afterwards lets the hit take effect.
        Scenes.Active.Add(new SceneObject("Ball", new Vector3(0, 50, 0))
        {
            touch, new Projectile { _explosionEffect = Nothing, _splashEffect = Nothing, Direction = Vector3.UnitZ },
        });
        piece.OnTriggerEnter(touch);
        world.Step();
    }

    public void Dispose() => world.Dispose();
}
