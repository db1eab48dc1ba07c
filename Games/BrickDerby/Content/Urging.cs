/*
 * Watches from frame to frame whether its object stands still, and then triggers cheering and
 * waving in turns until the race has a winner.
 */
namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets a rival who has to wait during the race hop and wave for more bricks.</summary>
internal sealed class Urging : Component
{
    private const float Patience = .35f, Between = 1.9f, Still = .3f;

    private Animator? moves;
    private Vector3 place;
    private float stillFor, next;
    private bool waves;

    public required Finish Finish { get; init; }

    protected override void OnUpdate()
    {
        // Still is a speed, so the distance allowed shrinks with the frame: at .02 seconds it is
        // .006.
        bool hasMoved = Vector3.Distance(place, Transform.Position) > Still * Clock.Delta;
        place = Transform.Position;
        stillFor = hasMoved ? 0 : stillFor + Clock.Delta;
        if (stillFor < Patience || Clock.Time < next || Finish.Winner != null) return;
        if (moves == null) moves = Object.GetInChildren<Animator>();
        if (moves == null) return;
        // Set only once an animator is found; until then the search is repeated.
        next = Clock.Time + Between;
        moves.Trigger(waves ? "Wave" : "Cheer");
        waves = !waves;
    }
}
