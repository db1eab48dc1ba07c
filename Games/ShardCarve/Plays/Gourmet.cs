namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Walks up to the nearest thing that is whole, lets the axe do its work, and waits a moment for the taste.</summary>
public sealed class Gourmet(Player player)
{
    private const float Patience = 6, Chewing = .35f, Slim = 1.1f;

    /// <summary>What stands beside him or nearer to us he sees better than what lies behind a house, and we see his face.</summary>
    private const float Away = 1.6f;

    public CollectorManager Meal { get; } = Scenes.Find<CollectorManager>() ?? throw new PlayException("Nobody eats here");

    /// <summary>At rest; a swell overshoots for a moment.</summary>
    public float Size => Tweens.IsTweening(Meal.Player) ? 0 : Meal.Player.LocalScale.X;

    public async Task Cut()
    {
        SliceObject? next = null;
        await player.Until(() => (next = Find()) != null, "something to be baked");
        float until = Clock.Time + Patience;
        await player.WalkUntil(Meal.Player, next!.Transform.Position, _ => next == null || Clock.Time > until, Patience * 2);
        await player.Rest(Chewing);
    }

    private SliceObject? Find() => Scenes.FindAll<SliceObject>()
        .FindAll(static thing => thing.timesSliced == 0 && thing.Object.Layer == Layers.Default)
        .MinBy(thing => Effort(thing));

    /// <summary>A candle is no meal.</summary>
    private float Effort(SliceObject thing)
    {
        var way = thing.Transform.Position - Meal.Player.Position;
        bool isSlim = thing.Object.TryGet<MeshRenderer>(out var look) && MathF.Max(look.Bounds.Size.X, look.Bounds.Size.Z) < Slim;
        return way.Length() + MathF.Max(0, way.Z) * Away + (isSlim ? 9 : 0);
    }
}
