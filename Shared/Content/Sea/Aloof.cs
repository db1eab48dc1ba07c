namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Whoever swims keeps his distance from rafts that have no room for him, instead of crowding before their crews; and where only half of him would
/// be seen at the edge of the picture he dives. Nobody is seen with only half a face above the water.
/// </summary>
public sealed class Aloof : Component
{
    /// <summary>From the edges of the picture to where he comes up, in units of the canvas.</summary>
    public const float Side = 92, Foot = 110;

    private const float Every = .15f, Pace = 5, Clear = 1.5f, Deep = -2.4f;

    /// <summary>What has no room dips him under; who keeps his distance has no reason to.</summary>
    private const float Dipped = -1.1f;

    /// <summary>Deeper than this his chin is under water; so fast he is there and gone.</summary>
    private const float Chin = -.45f, Haste = 16;

    private readonly List<Vector3> planks = [];
    private Vector3 shift, wanted;
    private float next, lifted;
    private bool isClear;

    /// <summary>More than <see cref="Foot"/> where something else lies at the foot of the picture.</summary>
    public float Lowest { get; init; } = Foot;

    /// <summary>So far below the upper edge he must be, where something lies at the head of the picture.</summary>
    public float Headroom { get; init; }

    public required Func<bool> IsSwimming { get; init; }

    /// <summary>The pieces of all rafts that don't take him.</summary>
    public required Func<IEnumerable<Component>> Planks { get; init; }

    /// <summary>All that is seen of him.</summary>
    public required Transform Look { get; init; }

    protected override void OnLateUpdate()
    {
        if (Clock.Time >= next)
        {
            next = Clock.Time + Every;
            isClear = false;
            wanted = !IsSwimming() ? Vector3.Zero : IsWholeInPicture() ? MakeRoom() : new(0, Deep, 0);
        }

        shift = shift.Nearing(wanted, Pace);
        float depth = Transform.Position.Y;
        lifted = lifted.Nearing(isClear && depth is > Dipped and < 0 ? -depth : 0, Pace);
        var place = Transform.Position + shift + Vector3.UnitY * lifted;
        Look.Position = place;
        Look.LocalScale = new(Look.LocalScale.X.Nearing(place.Y < Chin && IsSwimming() ? 0 : 1, Haste));
    }

    private bool IsWholeInPicture()
    {
        var camera = OutputCamera.Main;
        if (camera == null) return true;
        var place = camera.WorldToScreen(Transform.Position) / GameView.ScaleFactor;
        float beside = GameView.Beside / GameView.ScaleFactor, wide = GameView.Width / GameView.ScaleFactor;
        float high = GameView.Height / GameView.ScaleFactor;
        return place.X > Side - beside && place.X < wide + beside - Side && place.Y > Lowest && place.Y < high - Headroom;
    }

    /// <summary>Away from the nearest planks; where there are others, too, only down.</summary>
    private Vector3 MakeRoom()
    {
        var (way, least) = (Vector3.Zero, Clear);
        planks.Clear();
        foreach (var plank in Planks())
        {
            var from = (Transform.Position - plank.Transform.Position) with { Y = 0 };
            planks.Add(from);
            if (from.Length() < least) (way, least) = (from, from.Length());
        }

        way = way.Direction() * (Clear - least);
        isClear = way != Vector3.Zero && !planks.Exists(plank => (plank + way).Length() < Clear * .8f);
        return isClear || way == Vector3.Zero ? way : new(0, Deep, 0);
    }
}
