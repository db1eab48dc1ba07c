namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Leaves no shadow where it stood, and hops out of the way of whoever runs into it where it has come to lie.</summary>
public sealed class FallenPin : Component
{
    private const float Lies = 2.6f, Near = .8f, Far = 1.5f, HopSeconds = .5f, HopHeight = 1.1f, Spin = 420;

    private bool hasFallen;
    private float seconds;

    public required Transform Model { get; init; }
    public required SceneObject Shade { get; init; }

    protected override void OnStarted() => Object.Require<BreakableTarget>().WasHit += isLast =>
    {
        if (!isLast) return;
        hasFallen = true;
        Shade.SetActive(false);
    };

    protected override void OnUpdate()
    {
        if (!hasFallen || (seconds += Clock.Delta) < Lies || !PlayerController.Exists(out var player)) return;
        var away = (Model.Position - player.Transform.Position) with { Y = 0 };
        if (away.Length() > Near) return;
        seconds = Lies - HopSeconds;
        float side = away.X < 0 ? -1 : 1;
        Model.TweenJump(Model.Position + new Vector3(side * Far, 0, Far / 2), HopHeight, HopSeconds);
        Model.TweenTurnInWorld(new(0, side * Spin, 0), HopSeconds);
    }
}
