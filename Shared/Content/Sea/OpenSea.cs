namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The sea of a scene and the land that lies in it: islands, rocks that nobody sails through, and sandbanks that only lighten the water.
/// The water is y = 0 and has no end.
/// </summary>
/// <param name="middle">Of the square in which land can lie (x, z).</param>
/// <param name="reach">Half the side of that square.</param>
public sealed class OpenSea(Vector2 middle, float reach)
{
    private const float BankDepth = .95f, BankSlope = 1.2f, RockRadius = .44f, GlintsPerUnit = .016f;

    private readonly List<Func<Vector2, float>> shores = [];
    private readonly List<SceneObject> things = [];

    /// <summary>The colours of the water, from the beach to the deep.</summary>
    public Rgba Shallow { get; init; } = 0x6FEBE4;

    /// <inheritdoc cref="Shallow"/>
    public Rgba Middle { get; init; } = 0x3FD0EC;

    /// <inheritdoc cref="Shallow"/>
    public Rgba Deep { get; init; } = 0x22B4EC;

    public OpenSea Add(SeaIsland island, Vector2 place)
    {
        shores.Add(point => island.DistanceTo(place, point));
        things.Add(island.Build(place));
        return this;
    }

    public OpenSea AddRock(Vector2 place, float size, float turn = 0)
    {
        float radius = RockRadius * size;
        shores.Add(point => Vector2.Distance(point, place) - radius);
        things.Add(new SceneObject("Rock", new Vector3(place.X, .02f, place.Y), new(0, turn, 0))
        {
            new SceneObject("Look", scale: size) { Nature.Rock.Drawn() }, new CapsuleCollider { Radius = radius, Height = radius * 2 + 2 },
        });
        return this;
    }

    public OpenSea AddBank(Vector2 place, float radius)
    {
        shores.Add(point => BankDepth + MathF.Max(0, Vector2.Distance(point, place) - radius) * BankSlope);
        return this;
    }

    public IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Sea")
        {
            new Water { Shore = DistanceToShore, ShoreCentre = middle, ShoreReach = reach, Middle = Middle, Deep = Deep, Shallow = Shallow },
        };
        foreach (var thing in things) yield return thing;
        var random = new Random(7);
        var glints = new SceneObject("Glints");
        for (int i = (int)(4 * reach * reach * GlintsPerUnit); i > 0; i--)
        {
            var place = middle + (new Vector2(random.NextSingle(), random.NextSingle()) * 2 - Vector2.One) * reach;
            float size = .10f + .12f * random.NextSingle();
            if (DistanceToShore(place) > 1)
                glints.Add(new SceneObject("Glint", position: new(place.X, 0, place.Y))
                {
                    Waves.Glint.Airy(), new Glinting { Size = size, Phase = i * .37f }
                });
        }

        yield return glints;
    }

    private float DistanceToShore(Vector2 point)
    {
        float nearest = float.MaxValue;
        foreach (var shore in shores) nearest = MathF.Min(nearest, shore(point));
        return nearest;
    }
}
