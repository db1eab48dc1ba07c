namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Dots that lead whoever is on his way to his seat. Before the first tap they begin at the one that the finger shows.</summary>
internal sealed class WayHome : Component
{
    private const int Dots = 9;
    private const float Arc = 1.5f, Breast = .45f, Size = .2f, Paler = .3f, Pace = 1.6f;

    /// <summary>They begin beside him, not on his face.</summary>
    private const float Begin = .22f;

    /// <summary>Who is so near to his seat needs no way any more, and to a car that has yet to come there is none.</summary>
    private const float Near = 1;

    private MeshRenderer[] dots = [];

    public required CubeClogEngine Engine { get; init; }
    public required Walkers Walkers { get; init; }
    public required RinkFeel Feel { get; init; }

    public static SceneObject Build(CubeClogEngine engine, Walkers walkers, RinkFeel feel)
    {
        var way = new SceneObject("Way Home") { new WayHome { Engine = engine, Walkers = walkers, Feel = feel } };
        for (int i = 0; i < Dots; i++) way.Add(new SceneObject("Dot", scale: 0) { Play.PlainBall.Airy() });
        return way;
    }

    protected override void OnCreated() => dots = [.. Object.Children.Select(static dot => dot.Require<MeshRenderer>())];

    protected override void OnLateUpdate()
    {
        var who = Feel.Pointed == null ? FindRider() : Feel.Pointed;
        var goal = who == null ? null : GoalOf(who);
        if (goal != null && Vector3.Distance(goal.Position, who!.Transform.Position) < Near) goal = null;
        for (int i = 0; i < dots.Length; i++)
        {
            float t = float.Lerp(Begin, 1, (i + Clock.Time * Pace % 1) / dots.Length);
            dots[i].Transform.LocalScale = new(goal == null ? 0 : Size);
            if (goal == null) continue;
            dots[i].Transform.Position = On(who!, goal, t);
            dots[i].Colour = Rgba.Lerp(who!.GetColor((int)who.Type), Rgba.White, Paler);
        }
    }

    private static Vector3 On(Block from, Transform to, float share)
    {
        float arc = 4 * share * (1 - share);
        return Vector3.Lerp(from.Transform.Position, to.Position, share) + (Breast + Arc * arc) * Vector3.UnitY;
    }

    private Block? FindRider()
    {
        var car = Engine.CurrentVehicle;
        if (car == null || car.Transform.LocalPosition.Length() > Near) return null;
        foreach (var walker in Walkers.All)
            if (walker != null && walker.Type == car.Type) return walker;
        return null;
    }

    /// <summary>The seat that he leaps to already, the next one that is free for him, or a place to wait.</summary>
    private Transform? GoalOf(Block who)
    {
        if (who.MyCell == null) return who.Transform.Parent;
        var car = Engine.CurrentVehicle;
        var seat = car != null && car.Type == who.Type ? Engine.GetFreeVehicleSlot() : null;
        if (seat != null) return seat;
        var place = Engine.GetFreeTrayCell();
        return place == null ? null : place.Transform;
    }
}
