namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>An arrow at the eater's feet. Whoever has strayed among things that are too large for him follows it to the nearest one that
/// fits.</summary>
public sealed class WayToFood : Component
{
    private const float Every = .25f, Patience = .8f, PerSecond = 8, Away = 1.3f, PastStorm = 1.7f, Length = 1.1f, RimSize = 1.32f, RimDepth = .12f;

    /// <summary>So much farther away it lies up the picture, where their heads would hide it.</summary>
    private const float PastHead = .8f, PastFunnel = 2.5f;

    /// <summary>What is nearer than this part of his reach needs no arrow.</summary>
    private const float Seen = .75f;

    private readonly List<Eatable> food = [];
    private float next, hungryFor, shown;
    private Vector3 way = Vector3.UnitZ;

    public required MunchSwellCharacter Eater { get; init; }
    public required SceneObject Arrow { get; init; }

    /// <summary>What it leads to; none while there is something to eat around him.</summary>
    public Eatable? Goal { get; private set; }

    public static SceneObject Build(MunchSwellCharacter eater)
    {
        var arrow = new SceneObject("Arrow", active: false)
        {
            new SceneObject("Rim", new Vector3(0, -RimDepth, 0), scale: RimSize) { GuidingArrow.Drawn(Rgba.White) },     // much food is yellow, too
            new SceneObject("Face") { GuidingArrow.Drawn() },
        };
        return new("Way To Food") { new WayToFood { Eater = eater, Arrow = arrow }, arrow };
    }

    protected override void OnUpdate()
    {
        if (Clock.Time >= next) Look();
        shown = shown.Nearing(hungryFor > Patience ? 1 : 0, PerSecond);
        Arrow.SetActive(shown > .02f);
        float size = Eater._head.LocalScale.X;
        var (aside, behind) = Eater._isTornado ? (PastStorm, PastFunnel) : (Away, PastHead);
        Arrow.Transform.Position = Eater.Transform.Position + (way * (aside + behind * MathF.Max(way.Z, 0)) + Vector3.UnitY * .1f) * size;
        Arrow.Transform.Angles = new(0, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, 0);
        Arrow.Transform.LocalScale = new(shown * Length * size);
    }

    private void Look()
    {
        next = Clock.Time + Every;
        if (food.Count == 0) food.AddRange(Scenes.FindAll<Eatable>());
        food.RemoveAll(static one => one == null || !one.IsAlive);
        var here = Eater.Transform.Position;
        float least = float.MaxValue;
        Goal = null;
        foreach (var one in food)
        {
            float distance = Vector3.DistanceSquared(one.Transform.Position, here);
            if (distance < least && one.GrowthValue <= Eater.EatCapacity) (least, Goal) = (distance, one);
        }

        float near = Eater._outlineChecker.Object.Require<SphereCollider>().Radius * Seen;
        if (Goal == null || least < near * near) (Goal, hungryFor) = (null, 0);
        else
        {
            hungryFor += Every;
            way = Vector3.Normalize((Goal.Transform.Position - here) with { Y = 0 });
        }
    }
}
