namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What the camera follows. Sideways it keeps all racers in the picture, into its depth it leans from the player towards the foot of his
/// stairs. However high he climbs, whoever gathers bricks below stays in the picture with him; when he flies home it rises with his rocket.
/// </summary>
public sealed class MiddleView : Component
{
    private const float MostAhead = 3.4f, Share = .85f, Climbs = .2f, PerSecond = 4;

    /// <summary>So high one comes on foot.</summary>
    private const float OnFoot = Moon.Hatch + .4f;

    /// <summary>The rocket is faster than the view: so far ahead of it that one looks.</summary>
    private const float Lead = 2.2f;

    /// <summary>Nothing but stars is around a rocket that flies: we come so much nearer to it.</summary>
    private const float Nearer = 7.5f, ComesPerSecond = 1.6f;

    /// <summary>On the ground one steps in from the edge of the picture: by this share of his way to the player he needs less room.</summary>
    private const float StepsIn = .2f;

    /// <summary>From the middle of the picture the player goes so far towards its edge, whoever else is to be seen.</summary>
    private const float MostAside = .64f;

    private float? middle;
    private float nearer;

    public required Transform Player { get; init; }

    /// <summary>All whom one wants to see whole.</summary>
    public required Transform[] Racing { get; init; }

    /// <summary>Near the foot of his stairs; only its depth in the picture counts.</summary>
    public required Vector3 Goal { get; init; }

    protected override void OnUpdate()
    {
        var place = Player.Position;
        var eye = Stage.Current.Camera;
        var ahead = Vector3.Normalize(eye.Forward with { Y = 0 });
        float lean = Math.Clamp(Vector3.Dot(Goal - place, ahead) * Share, -MostAhead, MostAhead);
        float flown = MathF.Max(0, place.Y - OnFoot), high = MathF.Min(place.Y, OnFoot) * Climbs + flown + MathF.Min(flown, Lead);
        float wanted = flown > 0 ? Vector3.Dot(place, eye.Right) : FindMiddle(eye);
        middle = middle?.Nearing(wanted, PerSecond) ?? wanted;
        nearer = nearer.Nearing(flown > 0 ? Nearer : 0, ComesPerSecond);
        Transform.Position = place with { Y = high } + eye.Right * (middle.Value - Vector3.Dot(place, eye.Right)) + ahead * lean
            + eye.Forward * nearer;
    }

    /// <summary>From there the outermost racers are equally far from the edges of the picture: whoever is nearer to us needs more room.</summary>
    private float FindMiddle(in CameraPose eye)
    {
        var (left, right) = ((Aside: float.MaxValue, Away: 1f), (Aside: float.MinValue, Away: 1f));
        float now = Vector3.Dot(eye.Position, eye.Right);
        foreach (var racer in Racing)
        {
            float away = Vector3.Dot(racer.Position - eye.Position, eye.Forward), aside = Vector3.Dot(racer.Position, eye.Right);
            if (racer.Position.Y < Moon.Rise / 2) aside = float.Lerp(aside, Vector3.Dot(Player.Position, eye.Right), StepsIn);
            if ((aside - now) / away < (left.Aside - now) / left.Away) left = (aside, away);
            if ((aside - now) / away > (right.Aside - now) / right.Away) right = (aside, away);
        }

        var own = Player.Position - eye.Position;
        float half = MathF.Abs(Vector3.Dot(own, eye.Forward)) * MathF.Tan(eye.FieldOfView * MathF.PI / 360) * GameView.Width / GameView.Height;
        float player = now + Vector3.Dot(own, eye.Right), both = (left.Aside * right.Away + right.Aside * left.Away) / (left.Away + right.Away);
        return Math.Clamp(both, player - half * MostAside, player + half * MostAside);
    }
}
