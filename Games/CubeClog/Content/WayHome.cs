namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Dots that lead whoever is on his way to his seat. Before the first tap they begin at the one that the finger shows, and somebody just like him
/// leaps ahead.
/// </summary>
internal sealed class WayHome : Component
{
    private const int Dots = 9;
    private const float Arc = 1.5f, Breast = .45f, Size = .2f, Paler = .3f, Pace = 1.6f;

    /// <summary>They begin beside him, not on his face.</summary>
    private const float Begin = .22f;

    /// <summary>Who is so near to his seat needs no way any more, and to a car that has yet to come there is none.</summary>
    private const float Near = 1;

    /// <summary>The leap that shows the way, again and again.</summary>
    private const float LeapSeconds = 1.5f, SetsOut = .12f, Roll = 26, LeansBack = -30, Leaper = 1.15f;

    private MeshRenderer[] dots = [];

    public required CubeClogEngine Engine { get; init; }
    public required Walkers Walkers { get; init; }
    public required RinkFeel Feel { get; init; }
    public required SceneObject Example { get; init; }
    public required MeshRenderer ExampleBody { get; init; }

    public static SceneObject Build(CubeClogEngine engine, Walkers walkers, RinkFeel feel)
    {
        var body = CubeFolk.Person.Drawn();
        var example = new SceneObject("Example", scale: 0) { body, CubeArms.Of(body, waving: 2) };
        var way = new SceneObject("Way Home") { new WayHome { Engine = engine, Walkers = walkers, Feel = feel, Example = example, ExampleBody = body } };
        for (int i = 0; i < Dots; i++) way.Add(new SceneObject("Dot", scale: 0) { Play.PlainBall.Airy() });
        way.Add(example);
        return way;
    }

    protected override void OnCreated() => dots = [.. Object.Children.Take(Dots).Select(static dot => dot.Require<MeshRenderer>())];

    protected override void OnLateUpdate()
    {
        var shown = Engine.IsOver ? null : Feel.Pointed;
        var who = shown == null ? FindRider() : shown;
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

        float leap = float.Lerp(SetsOut, 1, Clock.Time % LeapSeconds / LeapSeconds);
        bool isLeaping = shown != null && goal != null;
        Example.Transform.LocalScale = new(isLeaping ? Leaper : 0);
        if (!isLeaping) return;
        ExampleBody.Colour = who!.GetColor((int)who.Type);
        Example.Transform.Position = On(who, goal!, leap) - Breast * Vector3.UnitY;
        Example.Transform.LocalAngles = new(LeansBack, 180, Roll * MathF.Sin(leap * MathF.Tau));
    }

    private static Vector3 On(Block from, Transform to, float share)
    {
        float arc = 4 * share * (1 - share);
        return Vector3.Lerp(from.Transform.Position, to.Position, share) + (Breast + Arc * arc) * Vector3.UnitY;
    }

    private Block? FindRider()
    {
        var car = Engine.CurrentVehicle;
        if (car == null || Engine.IsOver || car.Transform.LocalPosition.Length() > Near) return null;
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
