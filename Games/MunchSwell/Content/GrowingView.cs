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
    private const float Distance = 13.5f, Power = .9f, PerSecond = 2.4f, Ahead = .55f;

    /// <summary>What one sees of the ground, and how far the eater may get out of the middle, both for each unit of distance.</summary>
    private const float Aside = .25f, Below = .28f, MostAside = .5f, MostBelow = .11f;

    private float size;

    public required VirtualCamera Shot { get; init; }
    public required Transform Eater { get; init; }
    public required MunchSwellPlayerEngine Engine { get; init; }

    protected override void OnLateUpdate()
    {
        float goal = Eater.LocalScale.X;
        size = size == 0 ? goal : size.Nearing(goal, PerSecond);
        Shot.NearClip = size * Engine._defaultCameraNearClip;       // it comes with the camera: ahead of it, it would cut his head open
        float distance = Distance * MathF.Pow(size, Power), aside = distance * Aside * GameView.Width / GameView.Height;
        var place = Eater.Position;
        float x = Math.Clamp(place.X, MathF.Min(aside - Setting.Wide - 1, 0), MathF.Max(Setting.Wide + 1 - aside, 0)) - place.X;
        float z = distance * Below - Setting.Deep - 1 - place.Z;
        Shot.FollowOffset = new Vector3(Math.Clamp(x, -aside * MostAside, aside * MostAside), size * .4f,
            size * Ahead + Math.Clamp(z, 0, distance * MostBelow)) - Transform.Forward * distance;
    }
}
