namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Finds the side from which a villager's face is seen before the camera comes near: there may be houses all around.</summary>
internal sealed class ClearView : Component
{
    private const float Distance = 16.5f, Shoulder = .4f, Face = .95f, Low = 36, High = 54, HeadWide = .8f;

    /// <summary>By so much of the way, but no more cells, the picture leans from him who speaks to the middle of the island.</summary>
    private const float Lean = .6f, MostLean = 1.3f;

    private static readonly Vector3 Middle = new(0, .85f, 0);

    /// <summary>The best first: seen as always, nobody has to look around for where he is, and the town stays in the picture.</summary>
    private static readonly (float Pitch, float Aside)[] Sides =
        [(Low, 0), (Low, -30), (Low, 30), (Low, -60), (Low, 60), (High, 0), (High, -30), (High, 30)];

    private List<ClearView> people = [];
    private bool wasNear;

    public required VirtualCamera Camera { get; init; }

    protected override void OnLateUpdate()
    {
        if (Camera.Enabled == wasNear) return;
        wasNear = Camera.Enabled;
        if (wasNear) Choose();
    }

    private void Choose()
    {
        people = Scenes.FindAll<ClearView>();
        int best = -1;
        var inland = -Transform.Position with { Y = 0 };
        var aim = Middle + inland.Direction() * MathF.Min(inland.Length() * Lean, MostLean);
        foreach (var (pitch, aside) in Sides)
        {
            var angles = new Vector3(pitch, BoardScene.Heading + aside, 0);
            var turn = Angles3.ToRotation(angles);
            var offset = aim - Vector3.Transform(Vector3.UnitZ, turn) * Distance;
            int seen = 0;
            for (int side = -1; side <= 1; side++)
                if (IsSeen(Transform.Position + offset, Vector3.Transform(new(side * Shoulder, 0, 0), turn))) seen++;
            if (seen <= best) continue;
            best = seen;
            (Camera.FollowOffset, Camera.Transform.LocalAngles) = (offset, angles);
        }
    }

    private bool IsSeen(Vector3 eye, Vector3 aside)
    {
        var way = Transform.Position + new Vector3(0, Face, 0) + aside - eye;
        if (IsBehindSomebody(eye, way)) return false;
        return !Physics.Raycast(eye, Vector3.Normalize(way), out var hit, way.Length()) || hit.Object == Object;
    }

    /// <summary>Bodies are as low as a finger needs them, and heads as large as a house.</summary>
    private bool IsBehindSomebody(Vector3 eye, Vector3 way) => people.Exists(other =>
    {
        var head = other.Transform.Position + new Vector3(0, Face, 0) - eye;
        float along = Vector3.Dot(head, way) / way.LengthSquared();
        return other != this && along is > 0 and < 1 && Vector3.Distance(head, way * along) < HeadWide;
    });
}
