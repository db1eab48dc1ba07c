namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whoever walks along a wall is drawn a little away from it: his head is wider than his feet need room, and porches stand out.</summary>
public sealed class OffTheWall : Component
{
    /// <summary>From a wall to the middle of him, and from the middle of a block to its wall.</summary>
    private const float Room = .85f, ToWall = .5f;

    /// <summary>So much more where the wall stands between us and him: one sees him down to his feet.</summary>
    private const float Behind = .35f;

    private const float Pace = 8;

    private RampartRaiseEngine? _engine;
    private Vector3 _shift;

    /// <summary>All that is drawn of him.</summary>
    public required Transform Look { get; init; }

    protected override void OnStarted() => _engine = Scenes.Find<RampartRaiseEngine>();

    protected override void OnLateUpdate()
    {
        if (_engine == null) return;
        _shift = _shift.Nearing(_engine.HasEnded ? Vector3.Zero : FindShift(_engine.LevelForts), Pace);
        Look.Position = Transform.Position + _shift;
    }

    private Vector3 FindShift(List<RampartRaiseFort> forts)
    {
        var place = Transform.Position;
        var view = Vector3.Normalize(Stage.Current.Camera.Forward with { Y = 0 });
        foreach (var fort in forts)
        {
            if (fort == null) continue;
            foreach (var block in fort.Blocks)
            {
                if (block.coordinates.Y > 0) continue;
                var middle = block.Transform.Position;
                var way = new Vector3(Beyond(place.X - middle.X), 0, Beyond(place.Z - middle.Z));
                float away = way.Length();
                if (away == 0) continue;
                float room = Room + Behind * MathF.Max(0, Vector3.Dot(way, view) / away);
                if (away < room) place += way * ((room - away) / away);
            }
        }

        return place - Transform.Position;
    }

    /// <summary>How far it is past the wall on that side; 0 between both.</summary>
    private static float Beyond(float aside) => aside - Math.Clamp(aside, -ToWall, ToWall);
}
