/*
 * Keeps twelve slices rising in a band that follows the camera. Build places them at both sides,
 * and OnLateUpdate works out their heights anew from the clock, moving by whole bands those that
 * would leave it. The children must stay in the order in which they were built, because their
 * index gives both height and spin. The victory effect ends it all.
 */
namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Slices of what he has broken tumble up past him, at both sides, also while he waits for a gap, until he is down.</summary>
public sealed class Rubble : Component
{
    private const int Pieces = 12;
    private const float Reach = 11.5f, Below = 6.5f, Rise = 1.1f, Nearest = 1.75f, Spread = .95f, Middle = 1.5f, Goes = .25f;

    private readonly Vector3[] spins = new Vector3[Pieces];

    public required BallBehaviour Ball { get; init; }

    public static SceneObject Build(TowerLook look, RingKind kind, BallBehaviour ball)
    {
        var rubble = new SceneObject("Rubble") { new Rubble { Ball = ball } };
        for (int i = 0; i < Pieces; i++)
        {
            // Even pieces go left, odd ones right, from 1.75 to just under 2.7 away: piece 3 gets
            // 1.11 % .95 = .16 and stands at 1.91.
            float side = (i % 2 * 2 - 1) * (Nearest + i * .37f % Spread);
            rubble.Add(new SceneObject("Slice", new Vector3(side, i * Reach / Pieces, .5f + i * .9f % 2.2f), new(i * 70, i * 130, i * 50),
                .34f + i * .13f % .3f)
            {
                new SceneObject("Look", new Vector3(0, .2f, Middle))
                {
                    // Halving the index lets base and light slices alternate on each side; with i
                    // itself one side would be all base, the other all light.
                    new MeshRenderer { Mesh = RingSets.SliceOf(kind, look.HueOf(i), 8), SharedMaterial = look.Shade(i, i / 2) },
                },
            });
        }

        return rubble;
    }

    protected override void OnCreated()
    {
        for (int i = 0; i < Pieces; i++) spins[i] = new(30 + i * 17 % 50, 20 + i * 29 % 40, i * 23 % 45);
    }

    protected override void OnLateUpdate()
    {
        // Switching itself off leaves the shrinking to the tweens, which would otherwise be
        // started again in the next frame.
        if (Ball._victoryEffect.ActiveSelf)
        {
            foreach (var slice in Object.Children) slice.Transform.TweenScale(0, Goes);
            Enabled = false;
            return;
        }

        // The band reaches from 12.25 below the camera to .75 below it.
        float lowest = Stage.Current.Camera.Position.Y - Below - Reach / 2;
        for (int i = 0; i < Pieces; i++)
        {
            var slice = Object.Children[i].Transform;
            // Counted from the lower edge of the band. A height of 12.5 is past Reach and wraps to
            // 1, while one below 0 comes in again at the top.
            float height = i * Reach / Pieces + Clock.Time * Rise - lowest;
            slice.LocalPosition = slice.LocalPosition with { Y = lowest + height - Reach * MathF.Floor(height / Reach) };
            slice.LocalAngles += spins[i] * Clock.Delta;
        }
    }
}
