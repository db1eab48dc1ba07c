namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using R3;

/// <summary>Swings a part of a thing to and fro while the thing is on or somebody sits there, and takes him along.</summary>
internal sealed class Rocking : Component
{
    /// <summary>Until he has sat down, and how high he hops onto it: he would go through it.</summary>
    private const float Pause = .5f, Hop = .9f;

    private const float PerSecond = 2.5f;

    private Vector3 rest;
    private Transform? rider;
    private float swing, phase, sitsFor;
    private bool sits;

    public required Transform Part { get; init; }
    public required CharacterInterActionPoint Seat { get; init; }

    /// <summary>Knows whether the thing is on.</summary>
    public required Animator Use { get; init; }

    public required float Degrees { get; init; }

    /// <summary>How high it throws whoever sits there.</summary>
    public float Throw { get; init; }

    /// <summary>To and fro.</summary>
    public required float Seconds { get; init; }

    protected override void OnStarted()
    {
        rest = Part.LocalAngles;
        if (Scenes.Find<PlayerCharacterEngine>() is not { } player) return;
        var skin = player._characterVisuals._characterContainer;
        player.CurrentInteractionPoint.Subscribe(point =>
        {
            bool sitsHere = point.Exists(taken => ReferenceEquals(taken, Seat));
            if (sits && !sitsHere) skin.LocalPosition = Vector3.Zero;
            (sits, sitsFor, rider) = (sitsHere, 0, skin);
        }).RegisterTo(DestroyToken);
    }

    protected override void OnLateUpdate()
    {
        if (sits) sitsFor += Clock.Delta;
        if (sits && sitsFor < Pause) rider!.LocalPosition = new(0, Hop * MathF.Sin(sitsFor / Pause * MathF.PI), 0);
        bool isOn = sitsFor > Pause || Use.IsOn(InteractableItemBehavior.ANIM_BOOL_TOGGLE);
        swing += ((isOn ? Degrees : 0) - swing) * Clock.Share(PerSecond);
        if (!isOn && swing < .1f) return;
        phase += Clock.Delta / Seconds;
        float angle = swing * MathF.Sin(phase * MathF.Tau);
        Part.LocalAngles = rest;
        var still = Part.Rotation;
        Part.LocalAngles = rest + new Vector3(angle, 0, 0);
        if (!sits) return;
        var turn = Part.Rotation * Quaternion.Inverse(still);
        float height = Throw * MathF.Abs(MathF.Sin(phase * MathF.Tau));
        rider!.Position = Part.Position + Vector3.Transform(Seat.Position - Part.Position, turn) + new Vector3(0, height, 0);
        rider.Rotation = turn * Seat.Transform.Rotation;
    }
}
