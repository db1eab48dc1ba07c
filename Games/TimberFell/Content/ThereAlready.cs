namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Quandrel.TimberFell.TriggerZones;

/// <summary>
/// Takes the arrow over a place away from whoever has come there, as it would hang before his face, and as long as the one at his feet leads there:
/// there is one at a time. Where the counters at the top of the picture would cover it, it hangs lower.
/// </summary>
internal sealed class ThereAlready : Component
{
    private const float PerSecond = 12, Size = .6f, Highest = .75f;

    /// <summary>From here on he is there, unless he has to stand on a mat.</summary>
    private const float Near = 2.5f;

    private Transform? hero;
    private Vector3 usual;
    private float shown;

    public required WaypointGuideTarget Place { get; init; }

    /// <summary>He is there only once he stands on it.</summary>
    public PlayerCharacterTriggerZone? Mat { get; init; }

    protected override void OnStarted() => (hero, usual) = (Scenes.FindTagged("Player")?.Transform, Transform.LocalPosition);

    protected override void OnUpdate()
    {
        if (hero == null) return;
        bool isThere = Mat == null ? Vector3.Distance(hero.Position, Place.Position) <= Near : Mat.CurrentPlayerInZone.CurrentValue.HasValue;
        shown = shown.Nearing(!isThere && OutOfSight.IsSeen(Place) ? 1 : 0, PerSecond);
        Transform.LocalScale = new(shown * Size);
    }

    protected override void OnLateUpdate()
    {
        var camera = Stage.Current.Camera;
        var place = Transform.Parent!.ToWorld(usual);
        var seen = Stage.Current.CurvedScreenPoint(place);
        float above = MathF.Max(0, seen.Y - GameView.Height * Highest);
        Transform.Position = place - camera.Up * (above * camera.UnitsPerPixel(seen.Z, GameView.Height));
    }
}
