namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// In a race nobody just stands there. With bricks on his back a racer holds them, and on his stairs he reaches out for the next step; with
/// empty hands he runs at what he wants to grab, and below what is still to fall he hops from foot to foot, arms up.
/// </summary>
internal sealed class Efforts : Component
{
    private const float PerSecond = 9, Still = .5f, Hop = 36, HopPace = 10, Sway = 9, ArmLength = 1.35f;

    /// <summary>How far an arm swings forward and stands off to its side, in degrees.</summary>
    private static readonly Vector2 Holds = new(-46, 42), Lays = new(98, 8), Grabs = new(74, 16), Up = new(14, 134), Down = new(0, 17);

    private readonly Transform[] arms = new Transform[2], legs = new Transform[2];
    private readonly Vector2[] poses = [Grabs, Grabs];
    private SceneObject? mouth;
    private Vector3 place;
    private float speed, hops;

    public required BrickDerbyCharacter Racer { get; init; }
    public required SceneObject Figure { get; init; }

    /// <summary>What his face tells of it.</summary>
    public required MeshRecipe Mouth { get; init; }

    public bool IsStill => speed < Still;

    /// <summary>He has made it, and waves to the others.</summary>
    public bool IsAboard { get; set; }

    protected override void OnStarted()
    {
        for (int i = 0; i < 2; i++)
            (arms[i], legs[i]) = (Figure.FindDeep(i == 0 ? "Arm.L" : "Arm.R")!.Transform, Figure.FindDeep(i == 0 ? "Leg.L" : "Leg.R")!.Transform);
        place = Transform.Position;
        Figure.FindDeep("Head")!.Add(mouth = new SceneObject("Mouth", new Vector3(0, Art.Figure.HeadMiddle, 0)) { Mouth.Airy() });
    }

    protected override void OnDisabled()
    {
        if (mouth != null) mouth.SetActive(false);
    }

    protected override void OnLateUpdate()
    {
        speed = speed.Nearing(Vector3.Distance(place, Transform.Position) / MathF.Max(Clock.Delta, .001f), PerSecond);
        place = Transform.Position;
        hops = hops.Nearing(IsStill && !IsAboard ? 1 : 0, PerSecond);
        float step = MathF.Sin(Clock.Time * HopPace);
        for (int i = 0; i < 2; i++)
        {
            int side = FigureParts.Sides[i];
            poses[i] = poses[i].Nearing(Wanted(side), PerSecond);
            arms[i].LocalAngles = new(-poses[i].X, 0, side * poses[i].Y + step * Sway);
            arms[i].LocalScale = new(1, ArmLength, 1);
            legs[i].LocalRotation = Quaternion.Slerp(legs[i].LocalRotation, Angles3.ToRotation(side * step * Hop, 0, 0), hops);
        }
    }

    private Vector2 Wanted(int side)
    {
        if (IsAboard) return side > 0 ? Up : Down;
        if (IsStill) return Up;
        if (Racer.Blocks.Count == 0) return Grabs;
        if (LoadFeel.Balances(Racer)) return Up;
        return side > 0 && place.Y > Moon.Rise / 2 ? Lays : Holds;
    }
}
