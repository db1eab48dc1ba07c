namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Once the player has fallen, the picture comes over to the shark, out of whose mouth he looks.</summary>
internal sealed class LooksAtCatch : Component
{
    private const float Seconds = .9f, Heading = 4, Pitch = 5, Distance = 10.4f, Follows = 6;

    /// <summary>From the water to the middle of the picture: below the shark there is room for what is said.</summary>
    private const float Above = .62f;

    private CameraPose before;
    private Vector3 middle;
    private float time;

    protected override void OnLateUpdate()
    {
        var engine = Scenes.Find<global::ClimberEngine>();
        var camera = OutputCamera.Main;
        if (camera == null || engine == null || engine.Player == null || !engine.Player.Dead) return;
        var place = Transform.Position with { Y = engine._water.Position.Y + Above };
        if (time == 0) (before, middle) = (camera.OwnPose, place);
        time += Clock.Delta;
        middle = Vector3.Lerp(place, middle, MathF.Exp(-Follows * Clock.Delta));
        float share = Ease.InOutSine.At(MathF.Min(1, time / Seconds));
        var shot = CameraPose.Orbit(middle, Heading, Pitch, Distance, before.FieldOfView);
        camera.Aside = before with
        {
            Position = Vector3.Lerp(before.Position, shot.Position, share), Rotation = Quaternion.Slerp(before.Rotation, shot.Rotation, share),
        };
    }
}
