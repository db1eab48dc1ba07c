namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// Takes the arrow over a place away from whoever has come there, as it would hang before his face, and as long as the one at his feet leads there:
/// there is one at a time.
/// </summary>
internal sealed class ThereAlready : Component
{
    private const float Near = 2.5f, PerSecond = 12, Size = .6f;

    private Transform? hero;
    private float shown;

    public required WaypointGuideTarget Place { get; init; }

    protected override void OnStarted() => hero = Scenes.FindTagged("Player")?.Transform;

    protected override void OnUpdate()
    {
        if (hero == null) return;
        shown = shown.Nearing(Vector3.Distance(hero.Position, Place.Position) > Near && OutOfSight.IsSeen(Place) ? 1 : 0, PerSecond);
        Transform.LocalScale = new(shown * Size);
    }
}
