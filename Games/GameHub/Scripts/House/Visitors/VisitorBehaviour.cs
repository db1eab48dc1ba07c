/*
 * Moves and dresses the figure that stands for a visitor in the scene. A skin is drawn at random
 * when it is created and a hat may follow; after that MoveTo and MoveToAndSit drive the walk agent
 * and the animations together. MoveToAndSit leaves the agent switched off, and the next MoveTo
 * switches it on again.
 */
namespace Quandrel.GameHub.House.Visitors;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <summary>The figure of a visitor.</summary>
public sealed class VisitorBehaviour : Component
{
    private const float TimeToPlace = .3f;

    public required PlayerCharacterVisuals _visuals;
    public required WalkAgent _agent;
    public required CharacterPallette _characterPalette;

    public void SetHat(Option<IHatConfig> hat)
    {
        foreach (var worn in hat) _visuals.InstantiateHat(worn.Template);
    }

    public async Task MoveTo(Vector3 destination, CancellationToken ct)
    {
        _agent.Enabled = true;
        _agent.Destination = destination;
        // The distance is read a frame later, so that the agent can take in the new destination
        // first. If he is then within stopping distance, no animation is touched.
        await Wait.NextFrame(ct);
        if (!IsUnderWay) return;
        _visuals.AnimStopSitting();
        _visuals.AnimMove();
        await Wait.Until(() => !IsUnderWay, ct);
        // The agent counts as arrived up to StoppingDistance short of the goal; the tween covers
        // the rest.
        await Transform.TweenMove(destination, TimeToPlace).Finished(ct);
        _visuals.AnimStopMove();
    }

    public async Task MoveToAndSit(Transform destination, IVisitorSeat seat, CancellationToken ct)
    {
        await MoveTo(destination.Position, ct);
        // Off before the tweens, so that the agent does not steer against them.
        _agent.Enabled = false;
        _visuals.AnimStartSitting();
        var turning = Transform.TweenRotate(destination.Rotation, TimeToPlace).Finished(ct);
        await Wait.All(Transform.TweenMove(destination.Position, TimeToPlace).Finished(ct), turning);
    }

    protected override void OnCreated()
    {
        foreach (var character in Application.Utils.EnumerableExtensions.Shuffle(_characterPalette.Characters).FirstAsOption())
            _visuals.InstantiateSkin(character.model);
    }

    private bool IsUnderWay => _agent.RemainingDistance > _agent.StoppingDistance;
}
