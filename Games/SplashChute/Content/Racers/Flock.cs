namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Gulls who fly along with the player: nobody is alone in the sky.</summary>
internal sealed class Flock : Component
{
    private const float Ahead = 5, Pace = 3, Size = 2.2f;

    private static readonly (Vector3 Place, float Radius)[] Gulls =
        [(new(-2.6f, .6f, 4), .5f), (new(2.7f, 1, 5), .45f), (new(1.9f, -.4f, 7), .8f)];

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
        bool comes = Racer.IsFlying && !Birds.IsActive;
        if (Racer.IsFlying != Birds.ActiveSelf) Birds.SetActive(Racer.IsFlying);
        if (!Racer.IsFlying) return;
        var heading = Racer.Heading with { Y = 0 };
        var place = Racer.CharacterWorldPosition + heading * Ahead;
        Transform.Position = comes ? place : Transform.Position.Nearing(place, Pace) with { Y = place.Y };
        Transform.Rotation = Angles3.Look(heading);
    }
}
