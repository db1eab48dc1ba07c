namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell;
using Quandrel.Runtime;

/// <summary>
/// What a storm takes up comes down again: once nothing is left, it rains cows and houses around it, some of them on their heads. The cakes it
/// keeps: they whirl around it, and lie at its foot.
/// </summary>
public sealed class Downpour : Component
{
    private const int Things = 64, OnItsHead = 4;
    private const float Pause = .1f, Apart = .03f, Seconds = .9f, Height = 6, Nearest = .75f, Farthest = 3, Tilt = 14;

    /// <summary>Of a thing, from corner to corner, beside the storm.</summary>
    private const float Large = .95f;

    /// <summary>To both sides of its face, where nothing comes down between it and us.</summary>
    private const float Clear = .6f;

    /// <summary>Cakes around the storm and at its foot, and by its size: from corner to corner, and how far before it they lie.</summary>
    private const int Whirled = 18, Lying = 7;
    private const float Cake = .48f, Small = .34f, Foot = .55f;

    /// <summary>So much of its way the camera keeps: nobody has to see the whole world any more.</summary>
    private const float Nearer = .9f;

    private readonly SoundSource source = new() { Volume = .6f };

    public required MunchSwellCharacter Storm { get; init; }

    public void Begin()
    {
        Object.Add(source);
        KeepCakes();
        Rain(DestroyToken).Forget();
    }

    private void KeepCakes()
    {
        float size = Storm._head.LocalScale.X;
        var middle = Storm.Transform.Position;
        for (int i = 0; i < Whirled; i++)
        {
            var cake = CakeAt(middle, i, size * Cake);
            cake.Add(new Orbiting { Storm = Storm, Number = i });
        }

        for (int i = 0; i < Lying; i++)
        {
            var (x, z) = MathF.SinCos((i + .5f) / Lying * MathF.PI - MathF.PI / 2);
            CakeAt(middle + new Vector3(x, 0, -z) * (size * Foot), i, size * Small);
        }
    }

    private SceneObject CakeAt(Vector3 place, int number, float size)
    {
        var look = LaidWorld.Treat(number);
        var cake = new SceneObject("Cake", place, new(0, 180 + number * 47, 0), size / look.Mesh!.Size.Length()) { look };
        Object.Scene!.Add(cake);
        return cake;
    }

    private async Task Rain(CancellationToken ct)
    {
        await Wait.Seconds(Pause, ct);
        float size = Storm._head.LocalScale.X;
        var middle = Storm.Transform.Position;
        Storm._camera.TweenFollowOffset(Storm._camera.FollowOffset * Nearer, Things * Apart).Ease(Ease.InOutSine);
        for (int i = 0; i < Things; i++)
        {
            var (x, z) = MathF.SinCos(i * 2.4f);
            var place = middle + new Vector3(x, 0, z) * (size * float.Lerp(Nearest, Farthest, MathF.Sqrt((i * 31 % Things + .5f) / Things)));
            if (new Vector2(place.X, place.Z).Length() > LaidWorld.Edge - 2) continue;
            if (z < 0 && MathF.Abs(place.X - middle.X) < size * Clear) continue;
            Drop(i, place, size * Large);
            if (i % 3 == 0) source.Play(SoundBook.Land);
            await Wait.Seconds(Apart, ct);
        }
    }

    private void Drop(int number, Vector3 place, float size)
    {
        var look = LaidWorld.Souvenir(number);
        float scale = size / look.Mesh!.Size.Length();
        bool isUpsideDown = number % OnItsHead == 0;
        if (isUpsideDown) place.Y += look.Mesh.Size.Y * scale;
        var thing = new SceneObject("Souvenir", place + new Vector3(0, size * Height, 0),
            new(isUpsideDown ? 180 + Tilt : number % 3 * Tilt - Tilt, number * 67 % 360, 0), scale) { look };
        Object.Scene!.Add(thing);
        thing.Transform.TweenMove(place, Seconds).Ease(Ease.OutBounce);
    }
}
