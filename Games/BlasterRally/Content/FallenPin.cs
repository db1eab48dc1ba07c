namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Looks at who has hit it as long as it flies, and is gone before it could land on anybody. Those that fly together spread out like a fan, and stay
/// clear of one another.
/// </summary>
public sealed class FallenPin : Component
{
    private const float Flies = 1.05f, SinkSeconds = .22f, Below = -3;

    /// <summary>It rolls over in the air so fast, and its face stays turned to us; its body is free to do so from then on.</summary>
    private const float Roll = 1.3f, FreeAfter = .12f;

    /// <summary>How fast it goes up and ahead, and aside for each unit off the middle: that of its lane, or of the bomb.</summary>
    private const float Up = 7.2f, Ahead = 2.5f, Aside = 1.5f;

    /// <summary>Those of the outer lanes go no farther off the middle: the picture ends there.</summary>
    private const float MostOutwards = .2f;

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

    protected override void OnStarted()
    {
        var target = Object.Require<BreakableTarget>();
        target.WasHit += isLast =>
        {
            if (!isLast) return;
            Shade.SetActive(false);
            bool isBlownUp = target.Health > 0;        // a bomb doesn't count hits, and fells the neighbours' pins, too
            float side = Transform.Position.X - Lanes.XOf(Lanes.Own), off = isBlownUp ? side : Transform.LocalPosition.X;
            if (MathF.Abs(side) > Lanes.Apart / 2) off = side < 0 ? MathF.Max(off, -MostOutwards) : MathF.Min(off, MostOutwards);
            Tweens.After(FreeAfter, () => Throw(off)).For(this);
            Tweens.After(Flies, Sink).For(this);
        };
    }

    private void Throw(float off)
    {
        var body = Model.Object.Require<Body>();
        (body.Velocity, body.Spin) = (new(off * Aside, Up, Ahead), new(0, 0, off > 0 ? -Roll : Roll));
    }

    private void Sink()
    {
        Model.Object.Require<Body>().IsKinematic = true;
        Pop.Create(Model.Position, Quaternion.Identity);
        Model.TweenScale(.1f, SinkSeconds).OnComplete(() => Model.Position = Model.Position with { Y = Below });
    }
}
