/*
 * Keeps a fixed set of lines around the racer and reuses them instead of making new ones. Each
 * late update derives direction and speed from how far the racer has moved, turns the speed into a
 * haste from 0 to 1, and redraws the lines with it. Lines that fall behind get a new place ahead
 * from Draw.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Streaks of wind that stand in the air and rush past whoever is fast: the faster, the longer and the whiter.</summary>
internal sealed class SpeedLines : Component
{
    private const int Count = 22;
    private const float Least = 33, Most = 68, Nearest = 4.5f, Farthest = 11, AheadFrom = 16, AheadTo = 55, Longest = 9, Thick = .07f;

    public required Slider Racer { get; init; }

    private readonly LineShape[] lines = new LineShape[Count];
    private readonly Vector3[] places = new Vector3[Count];
    private readonly Random random = new(5);
    private Vector3 last;

    protected override void OnStarted()
    {
        for (int i = 0; i < Count; i++)
        {
            lines[i] = new LineShape { Width = Thick, EndWidth = .01f };
            Object.Add(new SceneObject("Line") { lines[i] });
        }
    }

    protected override void OnLateUpdate()
    {
        var here = Racer.CharacterWorldPosition;
        var way = here - last;
        last = here;
        float speed = way.Length() / MathF.Max(Clock.Delta, .001f);
        bool isRacing = Racer.IsSliding || Racer.IsFlying;
        // Speed 50.5 lies halfway between 33 and 68 and gives .5; outside sliding and flying the
        // lines are fully transparent.
        float haste = isRacing ? Math.Clamp((speed - Least) / (Most - Least), 0, 1) : 0;
        if (speed > 0.1f && speed < 150) way = Vector3.Normalize(way);
        for (int i = 0; i < Count; i++)
        {
            var eye = Stage.Current.Camera;
            // Moves a line on once it is less than 1 unit ahead of the camera, or over 88 from the
            // racer.
            if (Vector3.Dot(places[i] - eye.Position, way) < 1 || Vector3.Distance(places[i], here) > AheadTo * 1.6f) places[i] = Draw(here, way);
            lines[i].Colour = new Rgba(255, 255, 255, (byte)(210 * haste));
            lines[i].EndColour = new Rgba(255, 255, 255, 0);
            lines[i].SetPoints(places[i], places[i] + way * Longest * (.3f + haste));
        }
    }

    private Vector3 Draw(Vector3 here, Vector3 way)
    {
        // The tiny offset keeps the vector from being zero when the way runs straight up or down.
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way) + new Vector3(.0001f, 0, 0));
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        float away = float.Lerp(Nearest, Farthest, random.NextSingle());
        return here + way * float.Lerp(AheadFrom, AheadTo, random.NextSingle()) + (right * cos + Vector3.Cross(way, right) * MathF.Abs(sin)) * away
            + Vector3.UnitY * 2;
    }
}
