namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What the camera follows: the middle of the race, so that all bricks, stairs and rockets are in the picture. It only goes along with a player who
/// would leave it. When somebody flies home it makes room above him.
/// </summary>
public sealed class MiddleView : Component
{
    private const float PerSecond = 4, Back = 2.7f, Up = .9f;

    /// <summary>So soon it is with a player who runs off to a side.</summary>
    private const float Keeps = 9;

    /// <summary>So far from the middle the player is well in the picture, to both sides and towards us.</summary>
    private const float Aside = 1.3f, Near = 5.7f;

    public required Transform Player { get; init; }
    public required Vector3 Middle { get; init; }
    public required Finish Finish { get; init; }

    protected override void OnUpdate() =>
        Transform.Position = Finish.Winner == null ? Transform.Position.Nearing(Middle + Along(), Keeps)
            : Transform.Position.Nearing(Middle + Aback(), PerSecond);

    private Vector3 Along()
    {
        var right = Stage.Current.Camera.Right;
        var ahead = new Vector3(-right.Z, 0, right.X);
        var way = Player.Position - Middle;
        float aside = Vector3.Dot(way, right);
        return right * (aside - Math.Clamp(aside, -Aside, Aside)) + ahead * MathF.Min(0, Vector3.Dot(way, ahead) + Near);
    }

    private static Vector3 Aback() => Vector3.UnitY * Up - Stage.Current.Camera.Forward * Back;
}
