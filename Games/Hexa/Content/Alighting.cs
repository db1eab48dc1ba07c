/*
 * Builds a gull from a standing and a flying figure and shows one of them at a time. A single
 * value, air, runs from 0 on the ground to 1 aloft and decides both the figure and how far the
 * bird is from its resting place.
 */
namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A gull that comes down on new land, and takes to the air for as long as somebody stands beside it.</summary>
public sealed class Alighting : Component
{
    private const float Shy = 1.7f, Height = 2.4f, Wide = 1.3f, Soft = 2.2f, OnGround = .04f, PerSecond = 1.5f, Beats = 17, Wing = 42;

    private Vector3 rest;
    private float air = 1;

    public required SceneObject Standing { get; init; }
    public required SceneObject Flying { get; init; }
    public required Transform[] Wings { get; init; }
    public required int Number { get; init; }

    public static SceneObject Gull(Vector3 place, float turn, int number)
    {
        SceneObject left = new("Left", new Transform { LocalPosition = new(-.08f, .04f, 0), LocalScale = new(-1, 1, 1) }) { Waves.GullWing.Airy() },
            right = new("Right", new Vector3(.08f, .04f, 0)) { Waves.GullWing.Airy() },
            standing = new("Standing", Vector3.Zero, new(0, turn, 0)) { Waves.Gull.Drawn() },
            flying = new("Flying") { Waves.FlyingGull.Drawn(), left, right };
        return new("Gull", place, Vector3.Zero, 1.1f)
        {
            standing, flying, new Alighting { Standing = standing, Flying = flying, Wings = [left.Transform, right.Transform], Number = number },
        };
    }

    /// <summary>
    /// Must be kept before the first update, which overwrites the position.
    /// </summary>
    protected override void OnStarted() => rest = Transform.LocalPosition;

    protected override void OnUpdate()
    {
        // Measured from the parent, as the gull itself circles about. Without a game nobody is
        // near, and it comes down.
        bool isShy = GameManager.Exists(out var game) && game.DistanceFromPlayer(Transform.Parent!.Position) < Shy;
        // A higher number reacts faster: 2 gives 2.2 * 1.5 = 3.3.
        air = air.Nearing(isShy ? 1 : 0, Soft * (1 + Number * .25f));
        bool flies = air > OnGround;
        if (Flying.ActiveSelf != flies)
        {
            Flying.SetActive(flies);
            Standing.SetActive(!flies);
        }

        float angle = Clock.Time * PerSecond + Number * MathF.Tau / 4;
        var (sin, cos) = MathF.SinCos(angle);
        // Circle and height shrink together: at air .5 it flies 1.2 up and .65 out. The last drop
        // to rest is under .1.
        Transform.LocalPosition = rest + (flies ? new Vector3(cos * Wide, Height, sin * Wide) * air : Vector3.Zero);
        if (!flies) return;
        Flying.Transform.LocalAngles = new(0, -angle * (180 / MathF.PI), 14);
        float beat = Wing * MathF.Sin(Clock.Time * Beats + Number);
        (Wings[0].LocalAngles, Wings[1].LocalAngles) = (new(0, 0, -beat), new(0, 0, beat));
    }
}
