namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Swim between those who wait for the start, where the stream would be bare, and are gone as soon as the race is on.</summary>
internal sealed class StreamDucks : Component
{
    private const float Bobs = .08f, BobPace = 2.6f, Sways = 16, SwayPace = 1.1f, Leaves = 12, Smallest = .05f;

    /// <summary>From its waterline to its middle, and how wide the foam around it is, in units of its size.</summary>
    private const float Draught = .2f, Foamed = .42f;

    /// <summary>Down the chute from the player, aside, and how large.</summary>
    private static readonly (float Ahead, float Aside, float Size)[] Ducks =
        [(3, 0, 1.8f), (.6f, -.65f, .95f), (0, .2f, .95f), (7.2f, .2f, 1.1f)];

    private Chute? chute;
    private float start, size = 1;

    public required Slider Racer { get; init; }

    public static SceneObject Build(Slider racer)
    {
        var family = new SceneObject("Stream Ducks") { new StreamDucks { Racer = racer } };
        foreach (var _ in Ducks)
            family.Add(new SceneObject("Duck", scale: 0)
            {
                BathToys.Duck.Drawn(), new SceneObject("Foam", new Vector3(0, -Draught, 0), default, Foamed) { WaterPark.Foam.Airy() },
            });
        return family;
    }

    protected override void OnLateUpdate()
    {
        if (Racer._follower.Spline is not { } way || Racer._cv.animator == null) return;
        if (chute is null)
        {
            chute = new(way);
            start = Racer._splineProjector.Project() * chute.Length;
        }

        if (Racer.IsSliding) size = size.Nearing(0, Leaves);
        if (size < Smallest)
        {
            Object.Destroy();
            return;
        }

        for (int i = 0; i < Ducks.Length; i++)
        {
            var (ahead, aside, full) = Ducks[i];
            var seat = chute.At(start + ahead, aside);
            float time = Clock.Time + ahead;
            var duck = Object.Children[i].Transform;
            duck.Position = seat.Place + Vector3.UnitY * (Draught * full + Bobs * MathF.Sin(time * BobPace));
            duck.Rotation = Angles3.Look(seat.Forward with { Y = 0 }) * Angles3.ToRotation(0, Sways * MathF.Sin(time * SwayPace), 0);
            duck.LocalScale = new(full * size);
        }
    }
}
