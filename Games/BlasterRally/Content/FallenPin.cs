namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Looks at who has hit it as long as it flies, and then goes through the floor, as on every alley: the next ones shall be seen.
/// </summary>
public sealed class FallenPin : Component
{
    private const float Flies = 1.3f, SinkSeconds = .22f, Below = -3;

    /// <summary>It rolls over in the air so fast, and its face stays turned to us; its body is free to do so from then on.</summary>
    private const float Roll = 1.9f, FreeAfter = .12f;

    private static readonly Template Pop = new(static () => new("Pop")
    {
        new Particles
        {
            Burst = 7, IsPassing = true,
            Style = new()
            {
                Mesh = Treasure.StarShape, Size = .3f, Speed = 4, Spread = 80, Gravity = 6, Life = .5f, Radius = .2f, Spin = 300, Glow = .7f,
                Colours = [Palette.Yellow, Palette.White],
            },
        },
    });

    public required Transform Model { get; init; }
    public required SceneObject Shade { get; init; }

    protected override void OnStarted() => Object.Require<BreakableTarget>().WasHit += isLast =>
    {
        if (!isLast) return;
        Shade.SetActive(false);
        Tweens.After(FreeAfter, () => Model.Object.Require<Body>().Spin = new(0, 0, Transform.LocalPosition.X > 0 ? -Roll : Roll)).For(this);
        Tweens.After(Flies, Sink).For(this);
    };

    private void Sink()
    {
        Model.Object.Require<Body>().IsKinematic = true;
        Pop.Create(Model.Position, Quaternion.Identity);
        Model.TweenScale(.1f, SinkSeconds).OnComplete(() => Model.Position = Model.Position with { Y = Below });
    }
}
