namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Bathers who come down the chute of a <see cref="SeaPark"/> one after the other, and look at whoever flies by.</summary>
internal sealed class ParkRiders : Component
{
    private const int Most = 7;

    /// <summary>Seconds from the top to the pool, the share of the way on which one appears and dives in, and from where on nobody is seen.</summary>
    private const float Seconds = 21, Fades = .03f, Far = 330;

    /// <summary>In a park that is 1 wide: larger than life, or one would not know them from a wing.</summary>
    private const float Size = .1f;

    private static readonly Rgba[] Rings = [Palette.Red, Palette.Blue, Palette.Pink, Palette.Violet, Palette.Orange, Palette.Mint],
        Shirts = [Palette.Mint, Palette.Pink, Palette.Blue, Palette.Orange, Palette.Violet];

    /// <summary>Somebody in a swim ring, arms up, 1 wide. Tint A is the ring, tint B the shirt.</summary>
    private static readonly MeshRecipe[] Riders =
        [Rider(Palette.Skins[0], Palette.OrangeDark), Rider(Palette.Skins[3], Palette.Ink), Rider(Palette.Skins[1], Palette.WoodDark)];

    private readonly List<Transform> riders = new(Most);

    /// <summary>One of them, 1 wide; looks along +z.</summary>
    public static MeshRenderer Look(int number) =>
        Riders[number % Riders.Length].Airy(Rings[number % Rings.Length], Shirts[number * 3 % Shirts.Length]);

    protected override void OnUpdate()
    {
        var eye = Stage.Current.Camera.Position;
        if (Vector3.DistanceSquared(eye, Transform.Position) > Far * Far) return;
        if (riders.Count == 0) Invite();
        for (int i = 0; i < riders.Count; i++)
        {
            float way = (Clock.Time / Seconds + i / (float)Most) % 1;
            riders[i].LocalPosition = SeaPark.Way(way);
            riders[i].LocalScale = new(Size * Math.Clamp(MathF.Min(way, 1 - way) / Fades, 0, 1));
            riders[i].Rotation = Angles3.Look((eye - riders[i].Position) with { Y = 0 });
        }
    }

    /// <summary>There are a hundred parks, and most are never seen: only those near by have guests.</summary>
    private void Invite()
    {
        int first = (int)MathF.Abs(Transform.Position.X + Transform.Position.Z);
        for (int i = first; i < first + Most; i++)
        {
            var rider = new SceneObject("Rider", scale: 0) { Look(i) };
            Object.Add(rider);
            riders.Add(rider.Transform);
        }
    }

    private static MeshRecipe Rider(Rgba skin, Rgba hair) => new("Park Rider", 900, () =>
    {
        const int fields = 6;
        var rider = new Shape(
            Kit.Ball(.2f, 1).Scale(1, 1.3f, 1).At(0, .34f, 0).TintB(), Kit.Ball(.31f, 2).At(0, .8f, 0).Paint(skin),
            Kit.Ball(.335f, 2).Deform(static p => p with { Y = MathF.Max(p.Y, .05f + p.Z * .5f) }).At(0, .81f, -.02f).Paint(hair));
        for (int i = 0; i < fields; i++)
        {
            var part = Kit.Tube([OnRing(i), OnRing(i + .5f), OnRing(i + 1)], .16f, 6, cap: 1).Gloss(.4f);
            rider.Add(i % 2 == 0 ? part.TintA() : part.Paint(Palette.White));
        }

        rider.Add(Kit.Tube([new(-.08f, .7f, .29f), new(0, .66f, .295f), new(.08f, .7f, .29f)], .016f, 4, cap: 1).Paint(Palette.Mouth));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            rider.Add(
                Kit.Tube([new(side * .17f, .45f, 0), new(side * .46f, .78f, .04f)], .065f, 5, cap: 1).Paint(skin),
                Kit.Button(.045f, .07f, .02f, 6).At(side * .12f, .79f, .29f).Paint(Palette.Ink));
        return rider;

        static Vector3 OnRing(float field)
        {
            var (sin, cos) = MathF.SinCos(field * MathF.Tau / fields);
            return new(sin * .34f, .16f, cos * .34f);
        }
    });
}
