/*
 * Shows a few gulls ahead of the racer while he flies: each late update switches them with his
 * flight and, in the air, moves their parent along the camera's view, so the switch never stops
 * the component itself.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Gulls who fly along with the player: nobody is alone in the sky.</summary>
internal sealed class Flock : Component
{
    private const float Ahead = 8, Size = 2.2f;

    /// <summary>
    /// Places are scaled by Size too: the first gull flies 8 + 4 * 2.2 = 16.8 units ahead, 7.7
    /// below him.
    /// </summary>
    private static readonly (Vector3 Place, float Radius)[] Gulls =
        [(new(-2.1f, -3.5f, 4), .5f), (new(1.9f, -3.4f, 5), .45f), (new(.4f, -3.7f, 7), .7f)];

    public required Slider Racer { get; init; }
    public required SceneObject Birds { get; init; }

    public static SceneObject Build(Slider racer)
    {
        var birds = new SceneObject("Birds", scale: Size, active: false);
        for (int i = 0; i < Gulls.Length; i++) birds.Add(Circling.Gull(Gulls[i].Place, Gulls[i].Radius, i * 2));
        return new("Flock") { birds, new Flock { Racer = racer, Birds = birds } };
    }

    protected override void OnLateUpdate()
    {
        if (Racer.IsFlying != Birds.ActiveSelf) Birds.SetActive(Racer.IsFlying);
        if (!Racer.IsFlying) return;
        var ahead = Vector3.Normalize(Stage.Current.Camera.Forward with { Y = 0 });
        Transform.Position = Racer.CharacterWorldPosition + ahead * Ahead;
        Transform.Rotation = Angles3.Look(ahead);
    }
}
