/*
 * Hangs a ring of four stars over the head and turns it while IsHit holds, or always if there is
 * none. The stars are built once; each late update then places them anew.
 */
namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Stars circle over the head of whoever has hit it.</summary>
internal sealed class SeesStars : Component
{
    private const int Count = 4;
    private const float Circle = .5f, OverHead = .95f, Size = .3f, DegreesPerSecond = 200;

    /// <summary>None: always.</summary>
    public Func<bool>? IsHit { get; init; }

    private readonly SceneObject stars = new("Stars");
    private Transform head = null!;

    protected override void OnCreated()
    {
        head = Object.FindDeep("Head")!.Transform;
        for (int i = 0; i < Count; i++)
        {
            // Quarter turns: star 1 gets x = 1 and z = 0.
            var (x, z) = MathF.SinCos(i * MathF.Tau / Count);
            stars.Add(new SceneObject("Star", new Vector3(x, 0, z) * Circle, scale: Size) { Treasure.StarShape.Airy(Palette.Yellow) });
        }

        // Not a child of the head, so its nodding does not tip the ring.
        Object.Add(stars);
    }

    protected override void OnLateUpdate()
    {
        stars.SetActive(IsHit == null || IsHit());
        // Height grows with the body: at scale 2, the ring floats 1.9 above the head.
        stars.Transform.Position = head.Position + Vector3.UnitY * (OverHead * Transform.Scale.Y);
        stars.Transform.Angles = new(0, Clock.Time * DegreesPerSecond, 0);
        foreach (var star in stars.Children) star.Transform.Rotation = Stage.Current.Camera.Rotation;      // from its edge nobody knows a star
    }
}
