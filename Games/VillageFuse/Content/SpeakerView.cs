namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Shows a villager who speaks where he lives: a small island stays whole in the picture, and over a large one the camera comes nearer. There may be
/// houses all around, so it finds the side from which his face is seen.
/// </summary>
internal sealed class SpeakerView : Component
{
    private const float Farthest = 24, Shoulder = .28f, Face = .4f, HeadWide = .5f;

    /// <summary>So many cells he may stand beside the middle of the picture.</summary>
    private const float MostAside = 2.6f;

    /// <summary>The best first: seen as always, nobody has to look around for where he is, and the town stays in the picture.</summary>
    private static readonly (float Down, float Aside)[] Sides = [(0, 0), (0, -30), (0, 30), (0, -60), (0, 60), (16, 0), (16, -30), (16, 30)];

    private List<SpeakerView> people = [];
    private VirtualCamera overview = null!;
    private bool wasNear;

    public required VirtualCamera Camera { get; init; }

    protected override void OnStarted()
    {
        overview = Scenes.Find<DraggedView>(includeInactive: true)!.Camera;
        (Camera.Follow, Camera.FieldOfView) = (overview.Follow, overview.FieldOfView);
    }

    protected override void OnLateUpdate()
    {
        if (Camera.Enabled && !wasNear) Choose();
        wasNear = Camera.Enabled;
        if (wasNear) Camera.FollowOffset = OffsetFrom(Camera.Transform.LocalAngles);
    }

    private void Choose()
    {
        people = Scenes.FindAll<SpeakerView>();
        int best = -1;
        foreach (var (down, aside) in Sides)
        {
            var angles = overview.Transform.LocalAngles + new Vector3(down, aside, 0);
            var eye = overview.Follow!.Position + OffsetFrom(angles);
            int seen = 0;
            for (int side = -1; side <= 1; side++)
                if (IsSeen(eye, Vector3.Transform(new(side * Shoulder, 0, 0), Angles3.ToRotation(angles)))) seen++;
            if (seen <= best) continue;
            best = seen;
            Camera.Transform.LocalAngles = angles;
        }
    }

    /// <summary>From the middle of the picture, and after him: while he speaks he may walk home.</summary>
    private Vector3 Aim
    {
        get
        {
            var way = (Transform.Position - overview.Follow!.Position) with { Y = 0 };
            return way.Direction() * MathF.Max(way.Length() - MostAside, 0);
        }
    }

    private Vector3 OffsetFrom(Vector3 angles)
    {
        var turn = Angles3.ToRotation(angles) * Quaternion.Conjugate(Angles3.ToRotation(overview.Transform.LocalAngles));
        return Aim + Vector3.Transform(overview.FollowOffset, turn) * MathF.Min(1, Farthest / overview.FollowOffset.Length());
    }

    private bool IsSeen(Vector3 eye, Vector3 aside)
    {
        var way = Transform.Position + new Vector3(0, Face, 0) + aside - eye;
        if (IsBehindSomebody(eye, way)) return false;
        return !Physics.Raycast(eye, Vector3.Normalize(way), out var hit, way.Length()) || hit.Object == Object;
    }

    /// <summary>Bodies are as low as a finger needs them, and heads are wider.</summary>
    private bool IsBehindSomebody(Vector3 eye, Vector3 way) => people.Exists(other =>
    {
        var head = other.Transform.Position + new Vector3(0, Face, 0) - eye;
        float along = Vector3.Dot(head, way) / way.LengthSquared();
        return other != this && along is > 0 and < 1 && Vector3.Distance(head, way * along) < HeadWide;
    });
}
