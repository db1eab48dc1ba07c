/*
 * Waits a while after the fail screen appears, then swaps the sunken player for a figure riding on
 * a duck. OnUpdate hides Fallen, sets Duck deep below the floor beside the player, and tweens it
 * up with a splash. Duck has to be inactive until then, as Build leaves its figure, since an
 * active Duck also marks the work as done.
 */
namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Nobody stays below: once he has sunk a rubber duck comes up, and on it who has fallen.</summary>
internal sealed class Rescue : Component
{
    private const float Seconds = 1.8f, RiseSeconds = .55f, Nearer = 1.3f, Size = 1.75f, SeatHeight = .56f, DuckAside = 115;
    private const float Depth = 2.6f, Draught = -.12f;

    private float time;

    public required SomerHopPlayer Rules { get; init; }
    public required SceneObject Duck { get; init; }

    /// <summary>What is seen of who has fallen.</summary>
    public required SceneObject Fallen { get; init; }

    public static SceneObject Build()
    {
        var figure = Figure.Create(Outfit.Player);
        figure.Transform.LocalPosition = new(0, SeatHeight, 0);
        figure.Transform.LocalScale = new(.74f);
        figure.Add(new PlayersHat());
        (figure.Find("Rig/Leg.L")!.Transform.LocalAngles, figure.Find("Rig/Leg.R")!.Transform.LocalAngles) = (new(-78, -24, 0), new(-78, 24, 0));
        figure.Find("Rig/Hips/Neck/Head")!.Add(new SceneObject("Mouth", new Vector3(0, Figure.HeadMiddle, 0), scale: 1.1f) { Faces.Gasp.Airy() });
        return new("Rescue", Vector3.Zero, new(0, HopScene.Heading + 180, 0), Size, active: false)
        {
            new SceneObject("Afloat") { new SceneObject("Duck", Vector3.Zero, new(0, DuckAside, 0)) { Nursery.Duck.Drawn() }, figure, new Bobbing { Height = .05f } },
        };
    }

    protected override void OnUpdate()
    {
        // The order of the tests matters: time grows only while the fail screen is up, so the 1.8
        // seconds count from there.
        if (!Rules._failUI.Object.IsActive || Duck.IsActive || (time += Clock.Delta) < Seconds) return;
        Fallen.SetActive(false);
        var nearer = Vector3.Transform(-Vector3.UnitZ, Angles3.ToRotation(0, HopScene.Heading, 0)) * Nearer;
        var place = Duck.Transform.Position = (Rules._player.Position + nearer) with { Y = -Depth };
        Duck.SetActive(true);
        // OutBack shoots past its mark and falls back, so the duck pops out and settles .12 under
        // the surface at 0.
        Duck.Transform.TweenMoveY(Draught, RiseSeconds).Ease(Ease.OutBack);
        SeaEffects.Splash.Create(place with { Y = 0 }, Quaternion.Identity);
    }
}
