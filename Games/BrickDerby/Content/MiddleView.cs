namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What the camera follows: it leans from the player towards the foot of his stairs. However high he climbs, the rockets and whoever
/// gathers bricks below stay in the picture with him. When he flies home it rises with his rocket.
/// </summary>
public sealed class MiddleView : Component
{
    private const float Share = .85f, MostAside = .9f, MostAhead = 3.4f, Climbs = .2f;

    /// <summary>So high one comes on foot.</summary>
    private const float OnFoot = Moon.Hatch + .4f;

    /// <summary>The rocket is faster than the view: so far ahead of it that one looks.</summary>
    private const float Lead = 4;

    public required Transform Player { get; init; }

    /// <summary>What belongs into the middle.</summary>
    public required Vector3 Goal { get; init; }

    protected override void OnUpdate()
    {
        var place = Player.Position;
        var lean = (Goal - place) with { Y = 0 } * Share;
        var eye = Stage.Current.Camera;
        var ahead = Vector3.Normalize(eye.Forward with { Y = 0 });
        float flown = MathF.Max(0, place.Y - OnFoot), high = MathF.Min(place.Y, OnFoot) * Climbs + flown + MathF.Min(flown, Lead);
        Transform.Position = place with { Y = high }
            + eye.Right * Math.Clamp(Vector3.Dot(lean, eye.Right), -MostAside, MostAside)
            + ahead * Math.Clamp(Vector3.Dot(lean, ahead), -MostAhead, MostAhead);
    }
}
