namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;

/// <summary>
/// Draws back as the eater grows, a moment after it: first one sees him swell, then the world shrink. Far away he fills a little more of the
/// picture than at first. At an edge of the level it lags behind: there is more to see inside.
/// </summary>
internal sealed class GrowingView : Component
{
    private const float Distance = 9.2f, Power = .9f, PerSecond = 3.2f, Ahead = 1.2f;

    /// <summary>While he waits for the first step one looks him in the face, with the table behind him like a country.</summary>
    private const float Closer = .68f, WaitingHeight = 22, WaitingAhead = .1f, Aim = .4f, WaitingAim = .5f;

    /// <summary>What one sees of the ground, and how far the eater may get out of the middle, both for each unit of distance.</summary>
    private const float Aside = .25f, Below = .28f, MostAside = .16f, MostBelow = .11f, Above = .55f, MostAbove = .05f;

    private float size, waiting = 1, height;

    public required VirtualCamera Shot { get; init; }
    public required Transform Eater { get; init; }
    public required MunchSwellPlayerEngine Engine { get; init; }

    protected override void OnCreated() => height = Transform.LocalAngles.X;

    protected override void OnLateUpdate()
    {
        float goal = Eater.LocalScale.X;
        size = size == 0 ? goal : size.Nearing(goal, PerSecond);
        waiting = waiting.Nearing(Engine.HasMovedSinceLoad ? 0 : 1, PerSecond);
        Transform.LocalAngles = new(float.Lerp(height, WaitingHeight, waiting), 0, 0);
        float share = float.Lerp(1, Closer, waiting), distance = Distance * MathF.Pow(size, Power) * share;
        Shot.NearClip = size * Engine._defaultCameraNearClip * share;       // it comes with the camera: ahead of it, it would cut his face open
        float aside = distance * Aside * GameView.Width / GameView.Height;
        var place = Eater.Position;
        float x = Math.Clamp(place.X, MathF.Min(aside - Setting.Wide - 1, 0), MathF.Max(Setting.Wide + 1 - aside, 0)) - place.X;
        float near = distance * Below - Setting.Deep - 1 - place.Z, far = place.Z + distance * Above - Setting.Deep - 1;
        Shot.FollowOffset = new Vector3(Math.Clamp(x, -aside * MostAside, aside * MostAside), size * float.Lerp(Aim, WaitingAim, waiting),
            size * float.Lerp(Ahead, WaitingAhead, waiting) + Math.Clamp(near, 0, distance * MostBelow)
                - Math.Clamp(far, 0, distance * MostAbove)) - Transform.Forward * distance;
    }
}
