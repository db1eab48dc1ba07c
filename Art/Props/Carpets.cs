namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What lies flat on a floor and makes a room of it. All lie on y = 0.</summary>
public static class Carpets
{
    private const float Thin = .003f;

    /// <summary>Round, with a scalloped rim and a ring of flowers, 5.4 across; the first colour is its rim, the second its ground.</summary>
    public static readonly MeshRecipe Round = new("Round Carpet", 3200, static () =>
    {
        const int scallops = 18, flowers = 12;
        var carpet = Ring(2.7f, 2.3f, static t => 1 + .035f * MathF.Abs(MathF.Sin(t * scallops / 2))).TintA()
            .Add(new Shape(
                Ring(2.42f, 2.28f).Paint(Palette.White), Ring(2.28f, 1.36f).TintB(), Ring(1.36f, 1.24f).Paint(Palette.White),
                Ring(1.24f, 0).TintA(.85f)).At(0, Thin, 0));
        for (int i = 0; i < flowers; i++)
        {
            var flower = Petals(.25f, 5).At(0, Thin * 2, 0).Paint(i % 2 == 0 ? Palette.White : Palette.YellowLight)
                .Add(Ring(.08f, 0).At(0, Thin * 3, 0).Paint(Palette.Orange));
            carpet.Add(flower.At(0, 0, 1.82f).TurnY(i * 360f / flowers));
        }

        return carpet.Add(Petals(.95f, 8).At(0, Thin * 2, 0).TintB());
    });

    private static Shape Petals(float radius, int count) =>
        Kit.Lathe([(radius, 0, 0), (0, 0, 0)], count * 6, t => .74f + .26f * MathF.Abs(MathF.Cos(t * count / 2)), 1);

    private static Shape Ring(float outer, float inner, Func<float, float>? edge = null) =>
        Kit.Lathe([(outer, 0, 0), (inner, 0, 0)], 72, edge, 1);
}
