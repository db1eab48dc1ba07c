namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Whoever has run into something tumbles, then sits up where he has come to lie, looks at us, and sees stars.</summary>
internal sealed class Dazed : Component
{
    /// <summary>Set while he sits: his legs' clips follow it.</summary>
    public const string Sits = "Dazed";

    private const float Tumbles = .7f, PerSecond = 7, SeatHeight = .06f, FromAbove = 1;
    private const float StarsHigh = 1.5f;

    private float since, share;
    private bool isSitting;

    public required RunnerCharacter Runner { get; init; }
    public required Transform Figure { get; init; }
    public required Animator Moves { get; init; }

    protected override void OnLateUpdate()
    {
        if (!Runner.HasDied || (since += Clock.Delta) < Tumbles) return;
        if (!isSitting) SitUp();
        share = share.Nearing(1, PerSecond);
        var above = Figure.Parent!;
        var toUs = Stage.Current.Camera.Position - above.Position;
        var upright = Angles3.ToRotation(0, MathF.Atan2(toUs.X, toUs.Z) * 180 / MathF.PI, 0);
        Figure.Rotation = Quaternion.Slerp(above.Rotation, upright, share);
        Figure.Position = Vector3.Lerp(above.Position, above.Position with { Y = FindFloor(above.Position) + SeatHeight }, share);
    }

    /// <summary>Beside the track the lawn lies lower.</summary>
    private static float FindFloor(Vector3 place) =>
        Physics.Raycast(place + Vector3.UnitY * FromAbove, -Vector3.UnitY, out var floor, layers: Layers.Mask(Layers.Ground)) ? floor.Point.Y : 0;

    private void SitUp()
    {
        isSitting = true;
        Moves.Set(Sits, true);
        Figure.Object.Add(new SceneObject("Stars", new Vector3(0, StarsHigh, 0)) { new CirclingStars() });
    }
}
