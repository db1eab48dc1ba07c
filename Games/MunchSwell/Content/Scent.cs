namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell.Level;
using Quandrel.Runtime;

/// <summary>An arrow at the eater's feet that leads to the next mouthful when there has been none around him for a while.</summary>
internal sealed class Scent : Component
{
    private const float Every = .25f, Patience = 1.6f, Near = 2.6f, LeastShare = .2f, Away = .95f, Above = .34f, PerSecond = 8, Length = .5f;

    /// <summary>So much farther away it lies up the table, where he would hide it.</summary>
    private const float PastHead = .85f;

    private float next, hungryFor, shown;
    private Vector3 way = Vector3.UnitZ;

    public required MunchSwellLevelEngine Level { get; init; }

    /// <summary>As large as the food that fits him.</summary>
    public required Transform Eater { get; init; }

    public required SceneObject Arrow { get; init; }

    public static SceneObject Build(MunchSwellLevelEngine level, Transform eater)
    {
        var arrow = new SceneObject("Arrow", active: false) { Play.Arrow.Airy(Palette.Yellow) };
        return new("Scent") { new Scent { Level = level, Eater = eater, Arrow = arrow }, arrow };
    }

    protected override void OnUpdate()
    {
        if (Clock.Time >= next) Sniff();
        shown = shown.Nearing(hungryFor > Patience ? 1 : 0, PerSecond);
        Arrow.SetActive(shown > .02f);
        Arrow.Transform.LocalPosition = way * (Away + PastHead * MathF.Max(way.Z, 0)) + new Vector3(0, Above, 0);
        Arrow.Transform.LocalAngles = new(0, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, 0);
        Arrow.Transform.LocalScale = new(shown * Length);
    }

    private void Sniff()
    {
        next = Clock.Time + Every;
        float size = Eater.LocalScale.X;
        var food = Level.FindFood(Eater.Position, size * LeastShare);
        var there = food == null ? default : (food.Transform.Position - Eater.Position) with { Y = 0 };
        hungryFor = there.Length() > Near * size ? hungryFor + Every : 0;
        if (hungryFor > 0) way = Vector3.Normalize(there);
    }
}
