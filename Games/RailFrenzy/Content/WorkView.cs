namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// While track is laid the picture holds those who wait for it: the train from the side, all faces free, the gap before it and the piece that
/// belongs there, one behind the other, so that it can be near. It stands still as long as a block is held.
/// </summary>
internal sealed class WorkView : Component
{
    private const float Pitch = 34, Aside = 28, MostAside = 48, Nearest = 9, Farthest = 16, Pace = 4, Inner = .8f, Ahead = 2.6f;

    /// <summary>Free room around what is shown: at the sides, below the train, and above for the counters.</summary>
    private const float Room = 1, Below = 1.3f, Over = 2.6f;

    private readonly List<Vector3> seen = [];
    private float side = -1, beside = -1, heading, share, away = Farthest;
    private Vector3 centre;

    /// <summary>On parade the train is seen from near by: afterwards this view is there at once, before anybody reaches for a piece.</summary>
    private bool wasParading;

    public required GameManager Manager { get; init; }
    public required OutputCamera Camera { get; init; }

    protected override void OnLateUpdate()
    {
        var train = Manager.train;
        bool works = train.grid.cells.Length > 0;
        bool parades = train.boosting || train.grid.levelName == CellGrid.STATION, begins = share == 0 || wasParading && !parades;
        wasParading = parades;
        share = share.Nearing(works ? 1 : 0, Pace);
        if (train.grid.activeBlock == null || begins) Frame(train, begins ? 1 : Clock.Share(Pace));
        var rotation = Angles3.ToRotation(Pitch, heading, 0);
        var from = Transform.Parent!;
        Transform.Position = Vector3.Lerp(from.Position, centre - Vector3.Transform(Vector3.UnitZ, rotation) * away, share);
        Transform.Rotation = Quaternion.Slerp(from.Rotation, rotation, share);
    }

    private void Frame(Train train, float step)
    {
        var place = train.Transform.Position;
        if (MathF.Abs(place.X) > Inner) side = MathF.Sign(place.X);
        seen.Clear();
        seen.Add(place);
        for (int i = 0; i < Math.Min(Manager.TrainCars.Count, 2); i++) seen.Add(Manager.TrainCars[i].Transform.Position);
        if (!Manager.introAnim.IsPlaying && NextGap.Find(Manager, out var fits, out _) is { } gap)
        {
            seen.Add(gap.Transform.Position);
            if (fits != null) seen.Add(fits.Transform.Position);
        }
        else seen.Add(place + new Vector3(0, 0, Ahead));       // at first one sees who drives, and whereto

        var way = Vector3.Zero;
        foreach (var point in seen)
            if (point.Z > place.Z - 1 && Vector3.Distance(point, place) > way.Length()) way = point - place;
        float there = way.Length() < 1 ? side * Aside : MathF.Atan2(way.X, MathF.Max(way.Z, .5f)) * 180 / MathF.PI;
        if (MathF.Abs(there) > Aside) beside = MathF.Sign(there);
        float aside = beside * Math.Clamp(MathF.Abs(there), Aside, MostAside);      // from behind, its crew would hide the engine
        heading += (aside - heading) * step;
        var rotation = Angles3.ToRotation(Pitch, heading, 0);
        Vector3 right = Vector3.Transform(Vector3.UnitX, rotation), up = Vector3.Transform(Vector3.UnitY, rotation);
        var (left, low, far, high) = (float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
        foreach (var point in seen)
        {
            float x = Vector3.Dot(point, right), y = Vector3.Dot(point, up);
            (left, far, low, high) = (MathF.Min(left, x - Room), MathF.Max(far, x + Room), MathF.Min(low, y - Below), MathF.Max(high, y + Over));
        }

        float half = MathF.Tan(Camera.FieldOfView * MathF.PI / 360), wide = half * GameView.Width / GameView.Height;
        float distance = Math.Clamp(MathF.Max((far - left) / 2 / wide, (high - low) / 2 / half), Nearest, Farthest);
        var goal = place + right * ((left + far) / 2 - Vector3.Dot(place, right)) + up * ((low + high) / 2 - Vector3.Dot(place, up));
        away += (distance - away) * step;
        centre += (goal - centre) * step;
    }
}
