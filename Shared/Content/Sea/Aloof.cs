namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Whoever swims keeps his distance from rafts that have no room for him, instead of crowding before their crews; and where only half of him would
/// be seen at the edge of the picture he dives. Nobody is seen with only half a face above the water, or behind another who swims.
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

    /// <summary>Between two who swim, and how far one makes room for the others: he is to be fetched where he is.</summary>
    private const float Apart = 1.25f, MostApart = 1.2f;

    /// <summary>So near one would hide the other.</summary>
    private const float Crowded = .95f;

    /// <summary>Of that room, so much is given back at each look.</summary>
    private const float Closing = .04f;

    /// <summary>Whoever lies in exactly the same place as others goes another way than they.</summary>
    private const float Turn = 2.4f;

    private readonly List<Vector3> planks = [];
    private Vector3 shift, wanted, apart;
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
            if (!IsSwimming()) wanted = apart = Vector3.Zero;
            else if (!IsWholeInPicture()) wanted = new(0, Deep, 0);
            else wanted = MakeRoom();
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
        var place = camera.WorldToScreen(Transform.Position + apart) / GameView.ScaleFactor;
        float beside = GameView.Beside / GameView.ScaleFactor, wide = GameView.Width / GameView.ScaleFactor;
        float high = GameView.Height / GameView.ScaleFactor;
        return place.X > Side - beside && place.X < wide + beside - Side && place.Y > Lowest && place.Y < high - Headroom;
    }

    /// <summary>Away from the nearest planks, and from all others who swim. Who comes too near to somebody all the same waits below.</summary>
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

        bool isCrowded = !KeepApart();
        way = way.Direction() * (Clear - least) + apart;
        bool isFree = !isCrowded && !planks.Exists(plank => (plank + way).Length() < Clear * .8f);
        isClear = isFree && least < Clear;
        return isFree ? way : new(0, Deep, 0);
    }

    /// <returns>Whether nobody who was there before him is in his way any more.</returns>
    private bool KeepApart()
    {
        apart *= 1 - Closing;
        var others = Scenes.FindAll<Aloof>();
        var (own, isAlone) = (others.IndexOf(this), true);
        for (int i = 0; i < others.Count; i++)
        {
            var other = others[i];
            if (other == this || !other.IsSwimming() || other.wanted.Y < 0) continue;
            var way = (Transform.Position + apart - other.Look.Position) with { Y = 0 };
            float near = way.Length();
            if (near >= Apart) continue;
            isAlone &= i > own || near > Crowded;
            var (sin, cos) = MathF.SinCos(own * Turn);
            apart += (near > 0 ? way / near : new(cos, 0, sin)) * ((Apart - near) / 2);
        }

        apart = apart.Direction() * MathF.Min(apart.Length(), MostApart);
        return isAlone || apart.Length() < MostApart * .9f;
    }
}
