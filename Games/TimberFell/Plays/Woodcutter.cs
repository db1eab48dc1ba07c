namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.Level;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.TimberFell.Trees;
using Quandrel.TimberFell.TriggerZones;
using Quandrel.TimberFell.UI;
using Quandrel.TimberFell.WoodLogs;
using R3;

/// <summary>Plays TimberFell as anybody would: to the next tree, after the logs, and off to the mill with a full load.</summary>
public static class Woodcutter
{
    private const float AtTree = 1.25f, AtLog = 0.45f, Patience = 60, Reach = 1.6f;

    public static Transform Body => Scenes.Find<PlayerCharacterBehaviour>()!.Transform;

    public static int Carried => Scenes.Find<WoodLogCollectionStack>()!.Count.CurrentValue;

    public static TriggerZonesEngine Places => Scenes.Find<TriggerZonesEngine>()!;

    public static bool IsGateOpen => Places._nextLevelTriggerZone.Object.IsActive;

    /// <summary>Waits until the car has brought him to a wood.</summary>
    public static async Task Arrive(Player player, string wood)
    {
        await player.Until(() => Scenes.Find<LevelBehaviour>()?.Object.Name == wood, $"to come to {wood}");
        await player.Rest(0.3);     // he is in the car by then
        await player.Until(static () => Scenes.Find<WoodLogCollectionStack>() != null, "to be let out of the car");
        await player.Rest(0.5);
    }

    /// <summary>Fells the nearest tree of those wanted, and leaves its logs where they fall.</summary>
    public static async Task Fell(Player player, bool golden = false)
    {
        var tree = Nearest(Scenes.FindAll<TreeBehaviour>().FindAll(tree => tree.IsGolden == golden && tree._trigger.Enabled));
        await Walk(player, tree.Transform.Position, AtTree);
        await player.Until(() => tree == null || !tree._trigger.Enabled, "a tree to fall", Patience);
        await player.Rest(1.2);
    }

    /// <summary>Picks up what lies about until there is nothing left or no room. What has rolled where nobody comes is left alone.</summary>
    public static async Task Gather(Player player, int most = int.MaxValue)
    {
        var lost = new HashSet<WoodLogBehaviour>();
        while (Carried < most && !IsFull && Lying().FindAll(log => !lost.Contains(log)) is { Count: > 0 } logs)
        {
            var log = Nearest(logs);
            try { await Walk(player, log.Transform.Position, AtLog, () => !log._collider.Enabled); }
            catch (PlayException) { lost.Add(log); }
        }
    }

    public static async Task Sell(Player player)
    {
        await Walk(player, Scenes.FindObject("Sell Pad")!.Transform.Position, 0.4f, static () => Carried == 0);
        await player.Until(static () => Carried == 0, "all logs to be sold");
        await player.Rest(0.5);
    }

    /// <summary>Until the way out is open.</summary>
    public static async Task FinishLevel(Player player)
    {
        while (!IsGateOpen)
        {
            while (!IsFull && !IsGateOpen && Scenes.FindAll<TreeBehaviour>().Exists(static tree => !tree.IsGolden && tree._trigger.Enabled))
            {
                await Fell(player);
                await Gather(player);
            }

            await Sell(player);
        }
    }

    /// <summary>Through the gate; the level is over as soon as he stands in it.</summary>
    public static async Task Leave(Player player)
    {
        var gate = Places._nextLevelTriggerZone.Transform.Position;
        await Walk(player, gate - new Vector3(0, 0, 2.6f), 0.5f, HasWon);
        await Walk(player, gate, 0.3f, HasWon);

        static bool HasWon() => Scenes.Find<LevelRewardsUIRoot>() != null;
    }

    /// <summary>Whoever runs into something takes a few steps to one side, and next time to the other.</summary>
    /// <param name="isDone">Whether he can stop on the way.</param>
    public static async Task Walk(Player player, Vector3 to, float near, Func<bool>? isDone = null)
    {
        for (int i = 0; !await TryWalk(player, to, near, 3, isDone) && isDone?.Invoke() != true; i++)
        {
            if (i == 12) throw new PlayException($"There is no way from {Body.Position:0.0} to {to:0.0}");

            var way = Vector3.Normalize((to - Body.Position) with { Y = 0 });
            await TryWalk(player, Body.Position + new Vector3(way.Z, 0, -way.X) * (i % 2 == 0 ? 1.6f + i * 0.3f : -2.4f - i * 0.3f) - way * 0.5f,
                0.3f, 1);
        }
    }

    /// <summary>The middle of where one stands for it.</summary>
    public static Vector3 Pad(PlayerCharacterTriggerZone zone) =>
        zone.Object.Require<BoxCollider>() is { } area ? zone.Transform.Position + area.Centre : default;

    private static async Task<bool> TryWalk(Player player, Vector3 to, float near, float seconds, Func<bool>? isDone = null)
    {
        try { await player.WalkUntil(Body, to, way => way < near || isDone?.Invoke() == true, seconds); }
        catch (PlayException) { return false; }
        return true;
    }

    private static bool IsFull
    {
        get
        {
            bool isFull = false;
            Scenes.Find<WoodLogCollectionStack>()!.IsFull.Take(1).Subscribe(now => isFull = now);
            return isFull;
        }
    }

    /// <summary>What still flies, or hangs in a tree, is left alone.</summary>
    private static List<WoodLogBehaviour> Lying() =>
        Scenes.FindAll<WoodLogBehaviour>().FindAll(static log => log._collider.Enabled && log.Transform.Position.Y < Reach);

    private static T Nearest<T>(List<T> things) where T : Component =>
        things.MinBy(static thing => Vector3.Distance(thing.Transform.Position, Body.Position))
            ?? throw new PlayException($"No {typeof(T).Name} is left");
}
